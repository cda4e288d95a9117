using System.Numerics;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Points a picture to where it flies that was drawn looking elsewhere than to the right.</summary>
public class ProjectileRotateToDirectionBehaviour : ProjectileOrientation
{
    /// <summary>Where the picture looks.</summary>
    public Vector2 baseDirection = new(0, -1);

    protected override void Show(ProjectileBehaviour projectile) =>
        Transform.LocalAngle = Utils.DeltaAngle(
            float.RadiansToDegrees(baseDirection.CCPToAngle()),
            float.RadiansToDegrees(projectile.CurrentDirection.CCPToAngle()));
}
