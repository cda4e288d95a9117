using Quellmarch.Battlefield;
using Quellmarch.Engine;

namespace Quellmarch.Squads;

/// <summary>A small thing that the player's units take by standing beside it.</summary>
public class PickupScript : Component
{
    protected CapturableScript capturable = null!;

    public Event<PickupScript> EventOnPickupCaptured { get; } = new();

    /// <summary>Can be taken, again if need be.</summary>
    public virtual void Init()
    {
        capturable.ReleaseCapture();
        capturable.SetCapturable(true);
    }

    protected virtual void OnCaptured(CapturableScript captured) => EventOnPickupCaptured.Raise(this);

    protected override void OnCreate() => capturable = Get<CapturableScript>()!;

    protected override void OnEnable() => capturable.EventOnCaptured.Add(OnCaptured);

    protected override void OnDisable() => capturable.EventOnCaptured.Remove(OnCaptured);
}
