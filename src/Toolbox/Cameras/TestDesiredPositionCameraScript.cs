namespace Quellmarch.Toolbox;

/// <summary>Pulls its object, such as a camera, to a place or back to the center: with more force the farther away it is.</summary>
public sealed class TestDesiredPositionCameraScript : Component
{
    /// <summary>A heavier object takes longer to start, and to arrive.</summary>
    public float mass = 0.2f;

    /// <summary>Closer than the first distance the force decreases; at the second one, the object has arrived.</summary>
    public float distanceToInterpolate = 50, distanceToStop = 1;

    /// <summary>How much the object is slowed down on its way back, and on its way to a place.</summary>
    public float recoverCenterDrag = 20, centerOnPointDrag = 50;

    private float forceScaleMin = 1, forceScaleMax = 10, drag;
    private Vector2 desiredPosition, speed;

    public void CenterOnPoint(Vector2 point, Vector2 offset) =>
        (forceScaleMin, forceScaleMax, drag, desiredPosition) = (1, 70, centerOnPointDrag, point + offset);

    public void RecoverCenter() => (forceScaleMin, forceScaleMax, drag, desiredPosition) = (10, 30, recoverCenterDrag, Vector2.Zero);

    protected override void OnFrame()
    {
        var place = Transform.Position.ToVector2();
        var way = desiredPosition - place;
        var distance = way.Length();
        if (distance <= distanceToStop)
        {
            speed = Vector2.Zero;
            Transform.Place(new Vector3(MathF.Round(desiredPosition.X), MathF.Round(desiredPosition.Y), Transform.Position.Z));
            return;
        }

        var force = float.Lerp(forceScaleMin, forceScaleMax, Math.Min(distance / distanceToInterpolate, 1));
        speed = (speed + way * (force / mass * Time.Delta)) / (1 + drag * Time.Delta);
        Transform.Place(new Vector3(place + speed * Time.Delta, Transform.Position.Z));
    }
}
