namespace Quellmarch.Meta;

/// <summary>The player's results in one stage.</summary>
public sealed class StageProgress
{
    public string? stageId;
    public int playedCount;
    public int completedCount;
    public int failedCount;
    /// <summary>The highest difficulty at which it was won.</summary>
    public GameDifficulty difficulty;
    public bool completedAnimationShown;
    public bool unlockedAnimationShown;
    public bool locked = true;
    /// <summary>Shown on the map although it is still locked.</summary>
    public bool visible;
    public int briefingOpenTimes;

    public string? GetStageId() => stageId;

    public void Complete(GameDifficulty wonAt)
    {
        completedCount++;
        if (wonAt > difficulty) difficulty = wonAt;
    }

    public bool IsCompleted() => completedCount > 0;

    public void Failed() => failedCount++;

    public bool IsLocked() => locked;

    public void Unlock() => locked = false;

    public bool IsVisible() => visible || !locked;

    public void SetVisible(bool shown) => visible = shown;
}
