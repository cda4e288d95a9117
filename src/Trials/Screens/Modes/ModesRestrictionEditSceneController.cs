using Quellmarch.Menus;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>A random rule of a mode. If it doesn't restrict anything, it isn't shown as a rule.</summary>
internal sealed class ModesRestrictionEditSceneController : Component
{
    [Authored] private AlternativeModeRestriction _modeRestriction = null!;

    protected override void OnStart()
    {
        RandomizeHeroRestriction();
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "another rule for the hero", RandomizeHeroRestriction);
        keys.Released(Key.Alpha2, "another rule for the upgrades", RandomizeUpgradeRestriction);
    }

    private void RandomizeHeroRestriction()
    {
        var mode = ModesBriefingEditSceneController.CreateRandomModeConfiguration();
        if (mode.hero != StageModeConfiguration.Hero.Selected || mode.fixedHeroLevelEnabled) _modeRestriction.SetHeroRestriction(mode);
    }

    private void RandomizeUpgradeRestriction()
    {
        var mode = ModesBriefingEditSceneController.CreateRandomModeConfiguration();
        if (mode.upgrades != StageModeConfiguration.Upgrades.Selected) _modeRestriction.SetUpgradesRestriction(mode);
    }
}
