using Quellmarch.Combat;

namespace Quellmarch.Toolbox;

/// <summary>Rotates the picture to the direction of the flight if it isn't drawn facing right.</summary>
public sealed class ProjectileRotateToDirectionBehaviour : ProjectileOrientation
{
    /// <summary>The direction in which the picture is drawn.</summary>
    public Vector2 baseDirection = new(0, -1);

    protected override void Show(ProjectileBehaviour projectile) =>
        Transform.LocalAngle = Utils.DeltaAngle(
            float.RadiansToDegrees(baseDirection.CCPToAngle()),
            float.RadiansToDegrees(projectile.CurrentDirection.CCPToAngle()));
}
