using System.Numerics;
using Quellmarch.Battlefield.Targeting;
using Quellmarch.Engine;

namespace Quellmarch.Combat.Projectiles;

/// <summary>Flies in an arc that takes a given time: shells, grenades, bombs.</summary>
public class ParabolaBehaviour : ProjectileBaseScript
{
    public const float BULLET_PARABOLA_DEFAULT_T1 = 0.73f;
    public const float BULLET_PARABOLA_DEFAULT_G = -900;

    /// <summary>Seconds from launch to landing; launchers set it for each shot.</summary>
    [NotAuthored] public float t1 = BULLET_PARABOLA_DEFAULT_T1;

    /// <summary>World units per s²; launchers set it for each shot.</summary>
    [NotAuthored] public float g = BULLET_PARABOLA_DEFAULT_G;

    public override Vector3 GetOrigin() => throw new NotImplementedException();

    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget) => throw new NotImplementedException();
}
