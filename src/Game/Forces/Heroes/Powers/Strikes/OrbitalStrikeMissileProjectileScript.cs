using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>Provides the flight direction of a missile's body, so that its rotation and its hit match its picture.</summary>
[Order(-1)] // runs before the missile is turned
public sealed class OrbitalStrikeMissileProjectileScript : Component
{
    public Transform projectile = null!;

    private ProjectileBehaviour projectileBehaviour = null!;

    protected override void OnCreate() => projectileBehaviour = Get<ProjectileBehaviour>()!;

    protected override void OnLateFrame()
    {
        var place = projectile.Position.ToVector2();
        if (place == projectileBehaviour.CurrentPosition) return;
        projectileBehaviour.CurrentPosition = place;
        projectileBehaviour.CurrentHeight = projectile.LocalPosition.Y;
        projectileBehaviour.CurrentDirection = place - projectileBehaviour.PreviousPosition;
    }
}
