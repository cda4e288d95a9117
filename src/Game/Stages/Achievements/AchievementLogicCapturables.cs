using Quellmarch.Battlefield;

namespace Quellmarch.Stages;

/// <summary>Counts one when all of these areas have been captured.</summary>
public sealed class AchievementLogicCapturables(List<CapturableScript> capturables) : AchievementIngameLogic
{
    private readonly List<CapturableScript> left = [.. capturables];

    protected override void Configure()
    {
        foreach (var capturable in left) capturable.EventOnCaptured.Add(OnCaptured);
    }

    private void OnCaptured(CapturableScript capturable)
    {
        if (achievement.IsCompleted()) return;
        capturable.EventOnCaptured.Remove(OnCaptured);
        left.Remove(capturable);
        if (left.Count == 0) achievement.IncrementProgress(1);
    }
}
