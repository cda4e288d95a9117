using Quellmarch.Engine;
using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>
/// Writes what a hero has learned into the settings of a stage. The progression mirrors the settings; its values are lists with one
/// element for each level, counted from 1. Where a list has none for a level, the setting stays.
/// </summary>
public static class HeroProgression
{
    private const string PercentageSuffix = "_Percentage";

    /// <summary>In the order of a hero's skills.</summary>
    public static readonly string[] SkillSections = ["power_1", "power_2", "stats"];

    /// <summary>By how many percent the first level changes what grows with each; 0 if nothing does.</summary>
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
        Apply("level", hero.level - 1); // the first brings nothing

        void Apply(string section, int level) => ApplyProgressionSettings(stageSettings, progression.GetConfiguration(section, null), level);
    }

    /// <summary>A list named after a setting and "_Percentage" scales what stands there by then; any other takes its place.</summary>
    public static void ApplyProgressionSettings(Configuration settings, Configuration? progression, int level)
    {
        if (progression == null || level < 1) return;
        foreach (var key in progression.GetKeys() ?? [])
        {
            if (progression.GetConfiguration(key) is var block && block.GetKeys() != null)
            {
                // Those of a faction that is not in the battle are missing.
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

/// <summary>The player's powers are as strong as the enemies of the planet.</summary>
public static class PowersProgression
{
    public const string File = "Settings/PowersProgressionSettings";

    public static void Configure(Configuration stageSettings, Planet planet, Configuration powersProgression) =>
        HeroProgression.ApplyProgressionSettings(stageSettings, powersProgression.GetConfiguration(planet.ToString(), null), level: 1);
}
