using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>
/// Gives a scripted player what somebody owns after some victories in the campaign. Each stage pays once, and so does each special mission
/// that was open before the last of them. Tech points are spent immediately, always on the cheapest upgrade. The first hero plays the stages,
/// and learns all skills evenly; the missions are for the others to try.
/// </summary>
internal static class OwnedByThen
{
    private const string FirstHero = HeroesConstants.HeroMarineKey;

    private static GameManager Game => GameManager.GetInstance();
    private static CampaignDefinition Campaign => Game.GetStagesManager().GetCampaignDefinition();

    /// <summary>
    /// The stage counts as reached for the first time on Veteran. Impossible opens when the campaign is won, and on Easy and Normal everything can
    /// be won without upgrades.
    /// </summary>
    public static int GetVictories(string scene, GameDifficulty difficulty) => difficulty switch
    {
        GameDifficulty.Veteran => GetVictoriesBefore(scene),
        GameDifficulty.Impossible => Campaign.GetStagesCount(),
        _ => 0,
    };

    /// <summary>Begins a new campaign with these victories. Returns a description of what they brought.</summary>
    public static string Give(int victories)
    {
        Game.GetCurrentSavegame().ClearProgress();
        Game.GetUpgradesManager().RefreshUpgrades();
        if (victories == 0) return "without upgrades";
        for (var number = 1; number <= victories; number++)
        {
            var stage = Campaign.GetStageDefinitionByNumber(number);
            Win(stage.stageId, FirstHero);
            if (number == victories) break;
            foreach (var mission in Game.GetStagesManager().GetStageDefinitions().Values)
                if (mission.specialMission && mission.dependencyStageId == stage.stageId) Win(mission.stageId, Game.GetHeroesManager().GetHeroes()[^1]);
        }
        var hero = Game.GetHeroesManager().GetHeroData(FirstHero);
        Game.GetHeroesManager().ResetHeroToLevel(hero, hero.level);
        var upgrades = Game.GetUpgradesManager().GetUpgrades().Values;
        var (bought, levels) = (upgrades.Count(static upgrade => upgrade.level > 0), upgrades.Sum(static upgrade => upgrade.level));
        return $"{bought} upgrades ({levels} levels), hero at level {hero.level}";
    }

    /// <summary>Special missions can be played after the stage that opens them.</summary>
    public static int GetVictoriesBefore(string scene)
    {
        var stage = Game.GetStagesManager().FindStage(scene);
        if (stage == null) return 0;
        return stage.specialMission ? Campaign.GetStageNumberById(stage.dependencyStageId) : Campaign.GetStageNumber(stage) - 1;
    }

    private static void Win(string stageId, string hero)
    {
        new ProgressionSystemScript(new Victory(), hero).CalculateProgression(stageId, playedTime: 0);
        var upgrades = Game.GetUpgradesManager();
        while (upgrades.GetUpgradesSortedByDependencies().Where(upgrades.CanLevelUp).MinBy(static upgrade => upgrade.cost) is { } next
            && upgrades.LevelUp(next)) { }
    }

    private sealed class Victory : MissionInfoProvider
    {
        public bool IsMainMissionCompleted() => true;

        public float GetMainMissionFactorCompleted() => 1;
    }
}
