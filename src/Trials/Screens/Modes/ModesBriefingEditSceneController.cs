using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Developer;

/// <summary>The briefing of an imaginary mode with random rules.</summary>
internal sealed class ModesBriefingEditSceneController : Component
{
    private static readonly string[] names = ["MODE01", "MODE02", "MODE03", "MODE04"];
    private static readonly string[] heroes = ["hero_marine", "hero_shatra", "hero_mercenary"];

    [Authored] private AlternativeModeBriefing _modesBriefing = null!;

    public static StageModeConfiguration CreateRandomModeConfiguration() => new()
    {
        hero = Enum.GetValues<StageModeConfiguration.Hero>().Random(),
        heroCustom = heroes.Random()!,
        fixedHeroLevelEnabled = Rng.Value < 0.5f,
        fixedHeroLevel = Rng.Range(0, 10),
        fixedUpgradesLevel = Rng.Range(0, 3),
        upgrades = Enum.GetValues<StageModeConfiguration.Upgrades>().Random(),
        threatLevel = Rng.Range(0, 5),
    };

    /// <summary>A stage that is only for display.</summary>
    public static StageDefinition CreateStage(string localizationKey, Planet planet = Planet.Fellwright) => new()
    {
        stageId = "stages_modo_01", localizationKey = localizationKey, planet = planet, specialMission = false, dependencyStageId = "", hidden = false,
        xp = 0, techpoints = 0, credits = 0,
    };

    protected override void OnStart()
    {
        _modesBriefing.StartDisabled();
        RegenerateRandomMode();
        TrialKeys.Of(this).Released(Key.Alpha1, "other rules", RegenerateRandomMode);
    }

    private void RegenerateRandomMode()
    {
        _modesBriefing.HideWindow();
        _modesBriefing.Show(CreateRandomModeConfiguration(), CreateStage(names.Random()!));
    }
}
