namespace Quellmarch.Combat;

/// <summary>An angle that follows a different one the shorter way round, at a limited speed. In degrees from −180 to 180.</summary>
public sealed class RotationTracker
{
    private float rotationSpeed;
    private float currentAngle;

    /// <summary>In degrees per second.</summary>
    public float RotationSpeed { get => rotationSpeed; set => rotationSpeed = value; }

    public float CurrentAngle { get => currentAngle; set => currentAngle = value; }

    public bool IsLookingLeft => currentAngle is > 90 or < -90;

    public void Configure(RotationTrackerConfig config) => rotationSpeed = config.rotationSpeed;

    public void Update(float desiredAngle, float dt)
    {
        var way = Utils.MinimumAngle(currentAngle, desiredAngle);
        var step = MathF.CopySign(Math.Min(rotationSpeed * dt, MathF.Abs(way)), way);
        currentAngle = Utils.RoundRealAngle(currentAngle + step);
    }
}

public sealed class RotationTrackerConfig
{
    /// <summary>In degrees per second.</summary>
    public float rotationSpeed;
}
