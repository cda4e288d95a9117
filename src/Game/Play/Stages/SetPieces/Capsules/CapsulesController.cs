namespace Quellmarch.Stages;

/// <summary>Makes the jars below this object sink and rise one after the other.</summary>
public sealed class CapsulesController : Component
{
    private const float Pause = 0.2f; // seconds

    private readonly List<Capsule> capsules = [];

    /// <summary>Raised when the first prisoner is on his way home.</summary>
    public Event EventTeleportOut { get; } = new();

    public void SetVisibleCapsules(bool hide)
    {
        for (var i = 0; i < capsules.Count; i++) Work.Call(Object, (i + 1) * Pause, hide ? capsules[i].Hide : capsules[i].Show);
    }

    protected override void OnStart()
    {
        Object.GetAllInChildren(capsules);
        if (capsules.Count > 0) capsules[0].EventTeleportOut.Add(_ => EventTeleportOut.Raise());
    }
}
