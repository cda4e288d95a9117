namespace Quellmarch.Meta;

public sealed class AchievementsData
{
    public List<AchievementSaveGameData> achievements = [];
}

public sealed class AchievementSaveGameData
{
    public string? id;
    public AchievementState? state;
}

public sealed class AchievementState
{
    public AchievementStateType stateType;
    /// <summary>One number for each part of the achievement.</summary>
    public int[]? currents;

    public int GetCurrent() => currents?.Sum() ?? 0;

    public void Reset()
    {
        stateType = AchievementStateType.Uncompleted;
        if (currents != null) Array.Clear(currents);
    }
}

/// <summary>The numbers are stored.</summary>
public enum AchievementStateType
{
    Uncompleted = 0,
    Completed = 1,
    CompletedAndNotified = 2,
    Collected = 3,
}
