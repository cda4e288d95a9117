namespace Quellmarch.Menus;

/// <summary>
/// The animation on the map after a victory: the marker changes to completed, the road is extended, and the next marker appears. It
/// starts immediately.
/// </summary>
public sealed class StageCompletedAnimation
{
    private readonly ProgressionRoad? progressionRoad;
    private readonly StageIndicatorScript? nextStage;
    private readonly Action? callback;

    public StageCompletedAnimation(StageIndicatorScript current, StageIndicatorScript? next, ProgressionRoad? road, Action? completed)
    {
        (nextStage, progressionRoad, callback) = (next, road, completed);
        current.PlayCompleted(_ => ShowRoad());
    }

    private void ShowRoad()
    {
        if (progressionRoad == null) callback?.Invoke();
        else progressionRoad.Show(_ => ShowNext());
    }

    private void ShowNext()
    {
        if (nextStage == null)
        {
            callback?.Invoke();
            return;
        }

        nextStage.Show();
        nextStage.PlayIncomplete(_ => callback?.Invoke());
    }
}
