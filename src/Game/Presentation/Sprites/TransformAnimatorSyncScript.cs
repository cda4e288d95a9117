using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Puts its object where an animation says. While that says nothing new, others may move it.</summary>
public class TransformAnimatorSyncScript : Component
{
    /// <summary>Animated; z stays as it is.</summary>
    public Vector3 position;

    private Vector2 previousPosition;

    protected override void OnCreate() => previousPosition = new Vector2(position.X, position.Y);

    protected override void OnLateFrame()
    {
        var place = new Vector2(position.X, position.Y);
        if (place == previousPosition) return;
        previousPosition = place;
        Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
    }
}
