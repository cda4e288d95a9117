using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Rolls the picture in the direction of its flight, for grenades, barrels and rocks.</summary>
public sealed class ProjectileConstantRotationBehaviour : ProjectileOrientation
{
    /// <summary>In degrees per second at speed 1; a random value for each object.</summary>
    public readonly Range randomInitialRotation = new();
    public float speed = 1;

    private float rotationAngle, currentAngle;

    protected override void OnStart()
    {
        rotationAngle = randomInitialRotation.Random();
        base.OnStart();
    }

    protected override void Show(ProjectileBehaviour projectile)
    {
        currentAngle += speed * (projectile.CurrentDirection.X < 0 ? -1 : 1) * Time.Delta * rotationAngle;
        Transform.LocalAngle = currentAngle;
    }
}
