using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Scripting;

/// <summary>Lets the battle run faster, slower or not at all. The next stage begins at the usual speed.</summary>
public class TriggerSetTimeSpeedAction : TriggerAction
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
        GamePause.Instance.Resume(); // it would bring the speed back
        Time.Scale = 1;
    }
}
