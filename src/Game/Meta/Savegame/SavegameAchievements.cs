namespace Quellmarch.Meta;

/// <summary>The player's progress with each achievement.</summary>
public interface SavegameAchievements
{
    /// <summary>The live state; null if the savegame doesn't know the achievement.</summary>
    AchievementState? GetAchievementState(string id);
    void SetAchievementState(string id, AchievementState state);
    AchievementsData GetAchievements();
    void SetAchievementsData(AchievementsData data);
    void ResetProgress();
}

public sealed class SavegameAchievementsImpl : SavegameAchievements
{
    private readonly Dictionary<string, AchievementState?> achievementStates = [];
    private readonly AchievementsData achievementsData;

    public SavegameAchievementsImpl(AchievementsData achievementsData)
    {
        this.achievementsData = achievementsData;
        ReadStates();
    }

    public AchievementState? GetAchievementState(string id) => achievementStates.GetValueOrDefault(id);

    public void SetAchievementState(string id, AchievementState state)
    {
        if (!achievementStates.ContainsKey(id)) achievementsData.achievements.Add(new AchievementSaveGameData { id = id, state = state });
        achievementStates[id] = state;
    }

    public AchievementsData GetAchievements()
    {
        foreach (var achievement in achievementsData.achievements) achievement.state = achievementStates[achievement.id!];
        return achievementsData;
    }

    public void SetAchievementsData(AchievementsData data)
    {
        achievementsData.achievements = [.. data.achievements.Select(theirs => new AchievementSaveGameData { id = theirs.id, state = theirs.state })];
        ReadStates();
    }

    public void ResetProgress()
    {
        foreach (var achievement in GetAchievements().achievements) achievement.state?.Reset();
    }

    private void ReadStates()
    {
        achievementStates.Clear();
        foreach (var achievement in achievementsData.achievements) achievementStates[achievement.id!] = achievement.state;
    }
}
