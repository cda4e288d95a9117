namespace Quellmarch.Meta;

public sealed partial class AchievementsImpl(
    ISavegamesManager savegames, AchievementsDefinitionsDataAsset achievementsDefinitions, GameManager gameManager) : Achievements
{
    private readonly List<IAchievementObserver> observers = [];

    private SavegameAchievements Stored => savegames.GetCurrentSavegame().GetSavegameAchievements();

    public AchievementDefinition? GetAchievementDefinition(string id) => achievementsDefinitions.GetAchievementDefinition(id);

    public IAchievement? GetAchievement(string id) => GetAchievementDefinition(id) is { } definition ? new AchievementImpl(this, definition) : null;

    public List<AchievementDefinition> GetDefinitions() => achievementsDefinitions.achievements;

    public void AddObserver(IAchievementObserver observer)
    {
        if (!observers.Contains(observer)) observers.Add(observer);
    }

    public void RemoveObserver(IAchievementObserver observer) => observers.Remove(observer);

    public void CheckAllLocationAchievements(AchievementLocation location)
    {
        foreach (var definition in GetDefinitions())
        {
            if (definition.location != location) continue;
            var achievement = new AchievementImpl(this, definition);
            if (achievement.State.stateType == AchievementStateType.Completed) NotifyAchievement(achievement);
        }
    }

    public int GetAchievementsToCollectCount() => GetDefinitions().Count(definition =>
        Stored.GetAchievementState(definition.id)?.stateType is AchievementStateType.Completed or AchievementStateType.CompletedAndNotified);

    public void ResetProgress()
    {
        Stored.ResetProgress();
        savegames.SaveSavegame();
    }

    public void ResetNoAccumulables()
    {
        foreach (var definition in GetDefinitions())
            if (!definition.accumulable && Stored.GetAchievementState(definition.id) is { stateType: AchievementStateType.Uncompleted } state) state.Reset();
    }

    public void SynchronizeAchievementsProgress()
    {
        if (!gameManager.GetSocialManager().IsAuthenticated()) return;
        foreach (var definition in GetDefinitions()) ReportProgress(new AchievementImpl(this, definition));
    }

    public void Refresh() => RewardMultipliersUtils.ApplyAchievementsRewardMultipliers(gameManager.GameConfiguration, achievementsDefinitions);

    /// <summary>Achievements that have to happen within one stage are only reported when they are complete.</summary>
    private void ReportProgress(AchievementImpl achievement)
    {
        var platform = gameManager.GetSocialManager();
        if (!platform.IsAuthenticated()) return;
        var definition = achievement.AchievementDefinition;
        var progress = definition.accumulable ? achievement.Progress * 100 : achievement.IsCompleted() ? 100 : 0;
        if (progress > 0) platform.ReportAchievementProgress(definition.id, progress);
    }

    private void SaveAndNotify(AchievementImpl achievement)
    {
        savegames.SaveSavegame();
        NotifyAchievement(achievement);
    }

    private void NotifyAchievement(AchievementImpl achievement)
    {
        if (achievement.IsNotified() || savegames.IsStoringEarned) return;
        foreach (var observer in observers) observer.NotifyAchievement(achievement);
    }
}
