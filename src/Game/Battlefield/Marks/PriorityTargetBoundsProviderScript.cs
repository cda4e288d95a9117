using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>Says which part of a big target is marked when the player wants it attacked first.</summary>
public class PriorityTargetBoundsProviderScript : Component, PriorityTargetBoundsProvider
{
    /// <summary>From the object's place.</summary>
    public Bounds targetViewIndicatorBounds;

    public Event EventBoundsChanged { get; } = new();

    public Bounds GetBounds() => targetViewIndicatorBounds;

    public Vector3 GetPosition() => Transform.Shown;

    /// <summary>For a target that rises or lies down.</summary>
    public void MoveTo(Vector3 centre)
    {
        targetViewIndicatorBounds.Center = centre;
        EventBoundsChanged.Raise();
    }
}
