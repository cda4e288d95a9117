using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>Tells how the body of a missile flies, so that it is turned and hits as it is seen.</summary>
[Order(-1)] // before it is turned
public class OrbitalStrikeMissileProjectileScript : Component
{
    public Transform projectile = null!;

    private ProjectileBehaviour projectileBehaviour = null!; // from its creation on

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
