using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>Raises when somebody has been taking a control point for so long. While nobody stands there, it waits.</summary>
public sealed class HeldTrigger : Trigger
{
    public float seconds;
    public CapturableScript controlPoint = null!;

    /// <summary>After so many seconds more it raises again, for those who have lost time; 0 for never.</summary>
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
