using Quellmarch.Battlefield;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// Raises its event when units have been capturing a control point for a certain time in total. The clock stops while no one is
/// capturing it.
/// </summary>
public sealed class HeldTrigger : Trigger
{
    public float seconds;
    public CapturableScript controlPoint = null!;

    /// <summary>Raises its event again after this many more seconds, for players who have lost time; 0 for never.</summary>
    public float again;

    private float held, progress;

    public override string TriggerName => $"Held({seconds})";

    public override SceneObject? GetActivatorObject() => controlPoint.Object;

    public override void TriggerUpdate()
    {
        var now = controlPoint.captureCooldown.current;
        held += Math.Max(0, now - progress);
        progress = now;
        if (held < seconds) return;
        RaiseTriggerEvent();
        held = again > 0 ? seconds - again : float.NegativeInfinity;
    }
}
