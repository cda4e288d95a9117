using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Gives the player what would otherwise have to be earned, and takes it away. All changes are saved immediately.</summary>
internal static class DebugStaticGeneralUtils
{
    public const int AllStages = 99;

    private static GameManager Game => GameManager.GetInstance();
    private static Savegame Savegame => Game.GetCurrentSavegame();

    public static void UnlockAllStages() => UnlockStages(static _ => true);

    public static void UnlockPlanetStages()
    {
        var planet = Savegame.GetSelectedPlanet();
        UnlockStages(stage => stage.planet == planet);
    }

    /// <summary>Resets the stages of the selected planet and all later ones.</summary>
    public static void ResetCurrentPlanetStages()
    {
        var first = Game.GetStagesManager().GetFirstStageNumber(Savegame.GetSelectedPlanet());
        if (first > 0) ClearStagesProgress(first, Savegame);
        GameManager.SaveProgress();
    }

    public static void ClearStagesProgress(int firstStage, Savegame savegame)
    {
        var campaign = Game.GetStagesManager().GetCampaignDefinition();
        var stages = savegame.GetStagesProgress().GetStages();
        for (var number = firstStage; number <= campaign.GetStagesCount(); number++) stages.Remove(campaign.GetStageDefinitionByNumber(number).stageId);
    }

    public static void UnlockAllHeroes()
    {
        foreach (var key in Game.GetHeroesManager().GetHeroes()) GiveHero(key, Savegame);
        GameManager.SaveProgress();
    }

    /// <summary>False if the player already has the hero.</summary>
    public static bool GiveHero(string heroKey, Savegame savegame)
    {
        var known = savegame.GetHeroData(heroKey);
        if (known is { owned: true }) return false;
        var hero = known ?? new HeroData { heroKey = heroKey };
        (hero.owned, hero.isNew) = (true, false);
        if (known == null) savegame.AddHeroData(hero);
        return true;
    }

    public static void UnlockAllUpgradesForDebug(int stage)
    {
        UnlockAllStages();
        UnlockUpgradesToStage(stage);
    }

    /// <summary>Unlocks the first level of all upgrades that are available before a stage.</summary>
    public static void UnlockUpgradesToStage(int stage)
    {
        var upgrades = Game.GetUpgradesManager();
        foreach (var upgrade in upgrades.GetUpgradesSortedByDependencies())
        {
            if (upgrade.unlockStage >= stage || upgrades.AreUpgradeDependenciesLocked(upgrade)) continue;
            Savegame.GetPlayerUpgrades().SetUpgradeLevel(upgrade.key, 1);
            upgrades.RefreshUpgrades(); // so that later upgrades take it into account
        }
        GameManager.SaveProgress();
    }

    private static void UnlockStages(Predicate<StageDefinition> isMeant)
    {
        foreach (var stage in Game.GetStagesManager().GetStageDefinitions().Values)
            if (isMeant(stage))
                Game.GetStagesManager().UpdateStageProgress(new StageProgress
                {
                    stageId = stage.stageId, completedCount = 1, difficulty = GameQuality.GameDifficulty, completedAnimationShown = true,
                    unlockedAnimationShown = true, locked = false, visible = true,
                });
        GameManager.SaveProgress();
    }
}
