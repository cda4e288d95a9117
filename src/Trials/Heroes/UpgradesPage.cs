using Quellmarch.Engine.Interface;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>
/// Turns upgrades on and off for the powers in the bar and for a hero without skills: every block in their settings that can be enabled.
/// </summary>
internal sealed class UpgradesPage : TrialPage
{
    private const string SwitchKey = "enabled";

    public override string Title => "Upgrades";

    private static Configuration Settings => GameSettings.currentGameSettings;

    public override IEnumerable<Trial> GetTrials()
    {
        var page = Get<HeroPage>()!;
        foreach (var key in page.guests.Contains(page.hero) ? Get<PowersPage>()!.powers.Prepend(page.hero) : Get<PowersPage>()!.powers)
            if (Settings.GetConfiguration(key, null) is { } block)
                foreach (var path in FindSwitches(block, key))
                {
                    var isOn = IsOn(path);
                    yield return new Trial(Shorten(path), isOn ? Tone.Green : Tone.Grey, () => Switch(path, !isOn));
                }
    }

    private static IEnumerable<string> FindSwitches(Configuration block, string path)
    {
        foreach (var key in block.GetKeys() ?? [])
        {
            if (block.GetValueType(key) == ConfigurationValueType.Configuration)
                foreach (var found in FindSwitches(block.GetConfiguration(key), $"{path}.{key}")) yield return found;
            else if (key == SwitchKey || key.EndsWith("Enabled", StringComparison.Ordinal)) yield return $"{path}.{key}";
        }
    }

    private static bool IsOn(string path)
    {
        var end = path.LastIndexOf('.');
        return Settings.GetConfigurationFromPath(path[..end], null)!.GetBool(path[(end + 1)..], false);
    }

    /// <summary>"hero_marine.special_shield.power1SpecialReturnDamage.enabled" becomes "ReturnDamage".</summary>
    private static string Shorten(string path)
    {
        var name = path.Split('.')[^(path.EndsWith($".{SwitchKey}", StringComparison.Ordinal) ? 2 : 1)];
        foreach (var part in (string[])["power1", "power2", "special", "Special", SwitchKey, "Enabled"]) name = name.Replace(part, "");
        return name.Length > 2 ? name : path.Split('.')[1];
    }

    /// <summary>Units only read their settings when they are created, so the hero is created again.</summary>
    private void Switch(string path, bool on)
    {
        Settings.SetValue(path, on);
        Get<HeroPage>()!.Choose(Get<HeroPage>()!.hero);
    }
}
