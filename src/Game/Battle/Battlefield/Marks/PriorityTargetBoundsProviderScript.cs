namespace Quellmarch.Battlefield;

/// <summary>Defines which part of a big target is marked when the player gives it priority.</summary>
public sealed class PriorityTargetBoundsProviderScript : Component, PriorityTargetBoundsProvider
{
    /// <summary>Relative to the object's position.</summary>
    public Bounds targetViewIndicatorBounds;

    public Event EventBoundsChanged { get; } = new();

    public Bounds GetBounds() => targetViewIndicatorBounds;

    public Vector3 GetPosition() => Transform.Shown;

    /// <summary>For a target that stands up or lies down.</summary>
    public void MoveTo(Vector3 centre)
    {
        targetViewIndicatorBounds.Center = centre;
        EventBoundsChanged.Raise();
    }
}
