namespace Quellmarch.Toolbox;

/// <summary>Applies an animated position to its object. While the animation doesn't change it, others can move the object.</summary>
public sealed class TransformAnimatorSyncScript : Component
{
    /// <summary>Animated; z doesn't change.</summary>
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
