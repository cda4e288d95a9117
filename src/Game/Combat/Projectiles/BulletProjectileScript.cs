using System.Numerics;
using Quellmarch.Battlefield.Targeting;

namespace Quellmarch.Combat.Projectiles;

/// <summary>Flies straight, at one speed.</summary>
public class BulletProjectileScript : ProjectileBaseScript
{
    public override Vector3 GetOrigin() => throw new NotImplementedException();

    /// <summary>The delay is in seconds; the extra offset is a distance by which the shot starts ahead of its origin.</summary>
    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget, float delayToStart, float extraStartOffset) =>
        throw new NotImplementedException();
}
