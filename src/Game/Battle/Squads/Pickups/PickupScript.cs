using Quellmarch.Battlefield;

namespace Quellmarch.Squads;

/// <summary>A small object that the player's units collect by standing next to it.</summary>
public class PickupScript : Component
{
    protected CapturableScript capturable = null!;

    public Event<PickupScript> EventOnPickupCaptured { get; } = new();

    /// <summary>Makes it available, even for a second time.</summary>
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
