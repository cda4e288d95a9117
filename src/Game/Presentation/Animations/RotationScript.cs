using Quellmarch.Engine;

namespace Quellmarch.Presentation;

/// <summary>Turns its object on and on.</summary>
public class RotationScript : Component
{
    /// <summary>Degrees a second.</summary>
    public float rotationSpeed = 20;
    public bool clockwise;

    protected override void OnLateFrame() => Transform.LocalAngle += (clockwise ? -rotationSpeed : rotationSpeed) * Time.Delta;
}
