namespace Quellmarch.Effects;

/// <summary>Rotates its object at a constant speed.</summary>
public sealed class ConstantRotationBehaviour : Component
{
    private const float FULLCIRCLE = 360;

    /// <summary>Seconds for a full turn; 0 stops it, and a negative value reverses the direction.</summary>
    public float rotationTime;

    private float currentRotation;

    protected override void OnPhysicsStep()
    {
        if (rotationTime != 0) currentRotation += FULLCIRCLE / rotationTime * Time.Delta;
        if (currentRotation > FULLCIRCLE) currentRotation -= FULLCIRCLE;
        if (currentRotation < -FULLCIRCLE) currentRotation += FULLCIRCLE;
        Transform.LocalAngle = currentRotation;
    }
}
