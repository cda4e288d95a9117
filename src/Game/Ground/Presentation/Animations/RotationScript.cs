namespace Quellmarch.Presentation;

/// <summary>Rotates its object continuously.</summary>
public sealed class RotationScript : Component
{
    /// <summary>Degrees per second.</summary>
    public float rotationSpeed = 20;
    public bool clockwise;

    protected override void OnLateFrame() => Transform.LocalAngle += (clockwise ? -rotationSpeed : rotationSpeed) * Time.Delta;
}
