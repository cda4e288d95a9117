using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

/// <summary>Switches each upgrade that is for sale on, with all its levels, and off.</summary>
internal sealed class ArmyUpgradesPage : TrialPage
{
    private readonly List<UpgradeDefinition> definitions = UpgradeDefinition.LoadUpgradesFromJson("Settings/UpgradesDefinitions");
    private readonly HashSet<string> bought = [];

    public override string Title => "Upgrades";

    public override IEnumerable<Trial> GetTrials()
    {
        foreach (var upgrade in definitions)
        {
            var name = Localization.GetLocalizedString($"UPGRADE_NAME_{upgrade.name}");
            yield return new Trial(name, bought.Contains(upgrade.name) ? Tone.Green : Tone.Grey, () => Switch(upgrade.name));
        }
        yield return new Trial("All", Tone.Gold, () => SwitchAll(true));
        yield return new Trial("None", Tone.Gold, () => SwitchAll(false));
    }

    public void SwitchAll(bool on)
    {
        bought.Clear();
        if (on) bought.UnionWith(definitions.Select(static upgrade => upgrade.name));
        Apply();
    }

    public void Switch(string upgrade)
    {
        if (!bought.Remove(upgrade)) bought.Add(upgrade);
        Apply();
    }

    /// <summary>Everybody reads his settings when he comes, so all squads come anew.</summary>
    private void Apply()
    {
        var settings = GameSettings.CreateGameSettings();
        foreach (var upgrade in definitions)
            if (bought.Contains(upgrade.name)) ConfigurationUtils.OverrideConfiguration(settings, upgrade.settingsOverrides, upgrade.maxLevel);
        GameSettings.currentGameSettings = settings;
        Get<SquadsPage>()!.DeployAll();
    }
}
