using System.Numerics;
using Quellmarch.Battlefield.Targeting;

namespace Quellmarch.Combat.Projectiles;

/// <summary>A beam that reaches its target at once.</summary>
public class BaseRayScript : ProjectileBaseScript
{
    public override Vector3 GetOrigin() => throw new NotImplementedException();

    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget) => throw new NotImplementedException();
}
