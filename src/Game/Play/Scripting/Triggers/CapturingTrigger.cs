using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>
/// Raises its event when units have been capturing a control point for a certain time in total. The clock stops while no one is
/// capturing it.
/// </summary>
public sealed class CapturingTrigger : Trigger
{
    public float seconds;
    public CapturableScript controlPoint = null!;

    /// <summary>Raises its event again after this many more seconds, for players who have lost time; 0 for never.</summary>
    public float again;

    /// <summary>Waits until the control point's own clock has come so far, too. That one runs back while no one is capturing it.</summary>
    public float clock;

    private float captured, progress;

    public override string TriggerName => $"Capturing({seconds})";

    public override SceneObject? GetActivatorObject() => controlPoint.Object;

    public override void TriggerUpdate()
    {
        var now = controlPoint.captureCooldown.current;
        captured += Math.Max(0, now - progress);
        progress = now;
        if (captured < seconds || now < clock) return;
        RaiseTriggerEvent();
        captured = again > 0 ? seconds - again : float.NegativeInfinity;
    }
}
