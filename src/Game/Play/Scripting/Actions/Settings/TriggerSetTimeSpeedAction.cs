namespace Quellmarch.Scripting;

/// <summary>Lets the battle run faster, slower or not at all. The next stage begins at the usual speed.</summary>
public sealed class TriggerSetTimeSpeedAction : TriggerAction
{
    [Authored] private float timeScale = 1;

    private bool hasChanged;

    public override string ActionName => $"SetTimeScale({timeScale})";

    public override bool Perform()
    {
        Time.Scale = timeScale;
        hasChanged = true;
        return true;
    }

    protected override void OnDestroy()
    {
        if (!hasChanged) return;
        GamePause.Instance.Resume(); // Resume restores the speed from before the pause, so it comes first
        Time.Scale = 1;
    }
}
