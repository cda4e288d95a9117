namespace Quellmarch.Hud;

/// <summary>Turns an arrow toward a place.</summary>
public sealed class DirectionIndicatorScript : Component
{
    public Transform waveDirectionAxis = null!;

    /// <summary>Also turned with the arrow.</summary>
    public List<SceneObject> extraGameObjects = [];

    public Vector2 targetPosition;

    /// <summary>If true, the target is relative to this object's original position.</summary>
    public bool isTargetRelative;

    private Vector2 originalPosition;

    public void SetPositionAndTarget(Vector2 position, Vector2 target)
    {
        Transform.Position = new Vector3(position, 0);
        (originalPosition, targetPosition, isTargetRelative) = (position, target, false);
    }

    protected override void OnCreate() => originalPosition = Transform.Position.ToVector2();

    protected override void OnLateFrame()
    {
        var way = (isTargetRelative ? originalPosition + targetPosition : targetPosition) - Transform.LocalPosition.ToVector2();
        var angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        foreach (var extra in extraGameObjects) extra.Transform.Angle = angle;
        waveDirectionAxis.LocalAngle = angle;
    }
}
