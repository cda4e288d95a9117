namespace Quellmarch.Meta;

/// <summary>What the player has achieved and what he may still achieve.</summary>
public interface Achievements
{
    AchievementDefinition? GetAchievementDefinition(string id);

    /// <summary>
    /// Null for an unknown identifier. Ask once, when a stage, a component or a service is set up, and keep it: it follows the
    /// current savegame by itself.
    /// </summary>
    IAchievement? GetAchievement(string id);

    /// <summary>In the order of their window.</summary>
    List<AchievementDefinition> GetDefinitions();

    void AddObserver(IAchievementObserver observer);
    void RemoveObserver(IAchievementObserver observer);

    /// <summary>Tells of all that was completed and waits for this place to be told.</summary>
    void CheckAllLocationAchievements(AchievementLocation location);

    /// <summary>How many rewards wait for the player.</summary>
    int GetAchievementsToCollectCount();

    void ResetProgress();

    /// <summary>A new stage begins: what has to happen in one stage begins anew.</summary>
    void ResetNoAccumulables();

    /// <summary>Tells the games platform of everything, if the player has signed in there.</summary>
    void SynchronizeAchievementsProgress();
}

/// <summary>One achievement with the player's progress. Whatever happens to a completed one changes nothing.</summary>
public interface IAchievement
{
    AchievementDefinition AchievementDefinition { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
    int Current { get; }
    AchievementState State { get; }

    /// <summary>The player was told.</summary>
    void Notified();

    /// <summary>The player took the reward. Who calls this pays it.</summary>
    void Collect();

    void IncrementProgress(int progress);

    /// <summary>Counts one part. An achievement with fewer parts counts it with its last one.</summary>
    void IncrementProgress(int index, int progress);
    void SetProgress(int progress);
    void Complete();
    bool IsCompleted();
    bool IsNotified();
    void Reset();
}

public interface IAchievementObserver
{
    /// <summary>Completed, and the player doesn't know yet. Who tells him calls <see cref="IAchievement.Notified"/>.</summary>
    void NotifyAchievement(IAchievement achievement);
}
