using Quellmarch.Meta;

namespace Quellmarch.Stages;

/// <summary>The award logics of one stage, or of one visit to the map.</summary>
public sealed class AchievementLogics
{
    private readonly List<AchievementLogic> logics = [];

    /// <summary>Awards that are already completed aren't watched.</summary>
    public void Add(string id, AchievementLogic logic)
    {
        var achievement = GameManager.GetInstance().GetAchievements().GetAchievement(id)
            ?? throw new ArgumentException($"Failed to create achievement logic for achievement: {id}", nameof(id));
        if (achievement.IsCompleted()) return;
        if (!achievement.AchievementDefinition.accumulable) achievement.Reset();
        logic.Init(achievement);
        logics.Add(logic);
    }

    public void Release()
    {
        foreach (var logic in logics) logic.Release();
        logics.Clear();
    }
}
