using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>Turns its object steadily.</summary>
public sealed class ConstantRotationBehaviour : Component
{
    private const float FULLCIRCLE = 360;

    /// <summary>Seconds for a whole turn; 0 stands still, below 0 turns the other way.</summary>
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
