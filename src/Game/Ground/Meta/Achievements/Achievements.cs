namespace Quellmarch.Meta;

/// <summary>The player's achievements, completed or not.</summary>
public interface Achievements
{
    AchievementDefinition? GetAchievementDefinition(string id);

    /// <summary>
    /// Null for an unknown id. Ask once when a stage, a component or a service is set up, and keep the result: it always uses the
    /// current savegame.
    /// </summary>
    IAchievement? GetAchievement(string id);

    /// <summary>In the order in which the window lists them.</summary>
    List<AchievementDefinition> GetDefinitions();

    void AddObserver(IAchievementObserver observer);
    void RemoveObserver(IAchievementObserver observer);

    /// <summary>Reports all completed achievements that are to be announced at this point.</summary>
    void CheckAllLocationAchievements(AchievementLocation location);

    /// <summary>The number of rewards that the player can collect.</summary>
    int GetAchievementsToCollectCount();

    void ResetProgress();

    /// <summary>Resets achievements that have to happen within one stage. Called when a stage begins.</summary>
    void ResetNoAccumulables();

    /// <summary>Sends all progress to the games platform, if the player has signed in there.</summary>
    void SynchronizeAchievementsProgress();

    /// <summary>Calculates the rewards again, because a server can change the configuration at any time.</summary>
    void Refresh();
}

/// <summary>One achievement with the player's progress. A completed one doesn't change anymore.</summary>
public interface IAchievement
{
    AchievementDefinition AchievementDefinition { get; }

    /// <summary>From 0 to 1.</summary>
    float Progress { get; }
    int Current { get; }
    AchievementState State { get; }

    /// <summary>Marks the achievement as announced to the player.</summary>
    void Notified();

    /// <summary>Marks the reward as collected. The caller has to pay it.</summary>
    void Collect();

    void IncrementProgress(int progress);

    /// <summary>Adds progress to one part. If the achievement has fewer parts, the last one is used.</summary>
    void IncrementProgress(int index, int progress);
    void SetProgress(int progress);
    void Complete();
    bool IsCompleted();
    bool IsNotified();
    void Reset();
}

public interface IAchievementObserver
{
    /// <summary>
    /// Called for a completed achievement that the player doesn't know of yet. After announcing it, call
    /// <see cref="IAchievement.Notified"/>.
    /// </summary>
    void NotifyAchievement(IAchievement achievement);
}
