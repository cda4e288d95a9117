using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>
/// Applies a hero's learned skills to the settings of a stage. The progression mirrors the structure of the settings. Its values are
/// lists with one element per level, starting at 1. If a list has none for a level, the setting stays the same.
/// </summary>
public static class HeroProgression
{
    private const string PercentageSuffix = "_Percentage";

    /// <summary>In the order of a hero's skills.</summary>
    public static readonly string[] SkillSections = ["power_1", "power_2", "stats"];

    /// <summary>The change at the first level, in percent, of the values that grow with each level; 0 if there are none.</summary>
    public static float GetStep(Configuration? progression)
    {
        foreach (var key in progression?.GetKeys() ?? [])
        {
            var step = progression!.GetConfiguration(key) is var block && block.GetKeys() != null ? GetStep(block)
                : IsPercentage(key) ? Math.Abs(progression.GetFloatFromArray(key, 0) - 100) : 0;
            if (step > 0) return step;
        }
        return 0;
    }

    public static void Configure(Configuration stageSettings, HeroData hero, Configuration heroesProgression)
    {
        if (heroesProgression.GetConfiguration(hero.heroKey!, null) is not { } progression)
        {
            Log.Error($"There is no progression of the hero \"{hero.heroKey}\"");
            return;
        }
        for (var skill = 0; skill < SkillSections.Length; skill++) Apply(SkillSections[skill], hero.skillsLevel[skill]);
        Apply("level", hero.level - 1); // the first level changes nothing

        void Apply(string section, int level) => ApplyProgressionSettings(stageSettings, progression.GetConfiguration(section, null), level);
    }

    /// <summary>A list with the name of a setting plus "_Percentage" scales the current value of the setting; any other list replaces it.</summary>
    public static void ApplyProgressionSettings(Configuration settings, Configuration? progression, int level)
    {
        if (progression == null || level < 1) return;
        foreach (var key in progression.GetKeys() ?? [])
        {
            if (progression.GetConfiguration(key) is var block && block.GetKeys() != null)
            {
                // The settings of a faction that isn't in the battle are missing.
                if (settings.GetConfiguration(key, null) is { } target) ApplyProgressionSettings(target, block, level);
                else Log.Info($"The settings have no \"{key}\" that could grow");
            }
            else if (progression.GetItemsCount<object>(key) >= level)
            {
                ApplyValue(settings, progression, key, level - 1);
            }
        }
    }

    public static bool IsPercentage(string member) => member.EndsWith(PercentageSuffix, StringComparison.Ordinal);

    /// <summary>The name of the setting that it scales.</summary>
    public static string GetPercentagePrefix(string member) => IsPercentage(member) ? member[..^PercentageSuffix.Length] : member;

    private static void ApplyValue(Configuration settings, Configuration progression, string key, int index)
    {
        var type = progression.GetValueType(key);
        if (IsPercentage(key))
        {
            var name = GetPercentagePrefix(key);
            if (type == ConfigurationValueType.Bool) Log.Error($"Bool values can't be percentages: {key}");
            else if (!settings.HasValue(name)) Log.Error($"The settings have no \"{name}\" that could grow");
            else settings.SetFloat(name, settings.GetFloat(name) * progression.GetFloatFromArray(key, index) / 100);
        }
        else if (type == ConfigurationValueType.Float)
        {
            settings.SetFloat(key, progression.GetFloatFromArray(key, index));
        }
        else if (type == ConfigurationValueType.Int)
        {
            settings.SetInt(key, progression.GetIntFromArray(key, index));
        }
        else if (type == ConfigurationValueType.Bool)
        {
            var values = new bool[progression.GetItemsCount<bool>(key)];
            progression.GetBoolArray(key, values);
            settings.SetBool(key, values[index]);
        }
    }
}

/// <summary>Makes the player's powers as strong as the enemies of the planet.</summary>
public static class PowersProgression
{
    public const string File = "Settings/PowersProgressionSettings";

    public static void Configure(Configuration stageSettings, Planet planet, Configuration powersProgression) =>
        HeroProgression.ApplyProgressionSettings(stageSettings, powersProgression.GetConfiguration(planet.ToString(), null), level: 1);
}
