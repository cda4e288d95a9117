using Quellmarch.Settings;

namespace Quellmarch.Meta;

/// <summary>
/// Pays the rewards of a stage: experience for the hero that took part, techpoints and credits. Everything is rounded up, in single
/// precision, so that 1.2 times 125 is 150.
/// </summary>
/// <param name="selectedHeroKey">Null if none of the player's heroes took part.</param>
public sealed class ProgressionSystemScript(MissionInfoProvider missionInfoProvider, string? selectedHeroKey) : ProgressionSystem
{
    private readonly StagesProgressionConfiguration general = new();
    private readonly ProgressionSystemCommonConfiguration levels = new();
    private readonly GameManager gameManager = GameManager.GetInstance();
    private float extraHiddenCredits, extraHiddenXpMultiplier = 1;

    public void AddExtraHiddenCredits(float credits) => extraHiddenCredits += credits;

    public void SetExtraHiddenXpMultiplier(float multiplier) => extraHiddenXpMultiplier = multiplier;

    public MissionStatus CalculateProgression(string stageId, float playedTime)
    {
        var stage = gameManager.GetStagesManager().GetStageDefinitions().GetValueOrDefault(stageId);
        if (stage == null) Log.Error($"Progression settings: no configuration for stage {stageId}");

        var xp = GetReward(stage?.xp ?? 0, general.DefeatXpPercentage, playedTime);
        var techpoints = GetReward(stage?.techpoints ?? 0, general.DefeatTechpointsPercentage, playedTime);
        var credits = GetReward(stage?.credits ?? 0, general.DefeatCreditsPercentage, playedTime);
        xp = Ceiling(extraHiddenXpMultiplier * xp);
        VictoryRewards.AddExtras(GameSettings.currentGameSettings, ref techpoints, ref credits);
        credits += Ceiling(extraHiddenCredits);
        RewardMultipliersUtils.ApplyStagesRewardMultipliers(gameManager.GameConfiguration, ref xp, ref techpoints, ref credits);

        var hero = selectedHeroKey == null ? null : gameManager.GetHeroesManager().GetHeroData(selectedHeroKey);
        if (hero == null) xp = 0;
        var steps = hero == null ? [] : LevelUp(hero, xp);
        gameManager.GetCurrency().AddTechpoints(techpoints, gained: true);
        gameManager.GetCurrency().AddCredits(credits);
        return new MissionStatusImplementation
        {
            heroXP = hero?.xp ?? 0,
            heroXPGained = xp,
            heroXpGainedInfo = steps,
            techPoints = techpoints,
            credits = credits,
            successful = missionInfoProvider.IsMainMissionCompleted(),
            selectedHero = hero?.heroKey,
            completedForFirstTime = StoreResult(stageId),
        };
    }

    private static int Ceiling(float value) => (int)MathF.Ceiling(value);

    private int GetReward(int ofVictory, float defeatPercentage, float playedTime)
    {
        var reward = missionInfoProvider.IsMainMissionCompleted()
            ? ofVictory
            : Ceiling(missionInfoProvider.GetMainMissionFactorCompleted() * (defeatPercentage * ofVictory) / 100);
        return reward > 0 || playedTime < general.RewardsMinTimeInSeconds ? reward : Ceiling(general.RewardsMinTimePercentage * ofVictory / 100);
    }

    /// <summary>A hero at the highest level continues to collect experience.</summary>
    private List<HeroXpGainedInfo> LevelUp(HeroData hero, int gained)
    {
        var steps = new List<HeroXpGainedInfo>();
        var (from, wasHighest) = (hero.xp, hero.level >= levels.MaxHeroLevel);
        hero.xp += gained;
        while (hero.level < levels.MaxHeroLevel && hero.xp >= levels.GetXpPerHeroLevel(hero.level))
        {
            var needed = levels.GetXpPerHeroLevel(hero.level);
            steps.Add(new HeroXpGainedInfo { level = hero.level, initialXP = from, finalXP = needed, maxLevelXP = needed });
            hero.xp -= needed;
            hero.level++;
            from = 0;
        }
        steps.Add(new HeroXpGainedInfo { level = hero.level, initialXP = from, finalXP = hero.xp, maxLevelXP = levels.GetXpPerHeroLevel(hero.level) });
        if (!wasHighest && hero.level >= levels.MaxHeroLevel) CountMasters();
        return steps;
    }

    private void CountMasters()
    {
        var achievements = gameManager.GetAchievements();
        achievements.GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_HERO_MAX_LEVEL)?.IncrementProgress(1);
        achievements.GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_HERO_MAX_LEVEL_3)?.IncrementProgress(1);
    }

    /// <summary>Saves the result and all payments. Returns true for the first victory.</summary>
    private bool StoreResult(string stageId)
    {
        var stages = gameManager.GetStagesManager();
        var progress = stages.GetStageProgress(stageId, createIfNotExists: true)!;
        var (won, wasCompleted) = (missionInfoProvider.IsMainMissionCompleted(), progress.IsCompleted());
        progress.Unlock();
        if (won) progress.Complete(gameManager.GetCurrentSavegame().GetSelectedDifficulty());
        else progress.Failed();
        if (stageId.Length > 0) stages.UpdateStageProgress(progress);
        else gameManager.GetSavegames().SaveSavegame(); // the battle isn't a stage
        return won && !wasCompleted;
    }
}
