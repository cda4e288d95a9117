using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Launches a projectile, which carries the damage. Points are those on the ground with the height above it.</summary>
public partial class RangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviour
{
    public Template projectileTemplate = null!;

    /// <summary>The muzzle: to the side where the unit looks, and up.</summary>
    public Vector2 offset;

    /// <summary>Aims at the feet of the target.</summary>
    public bool targetGround = true;

    /// <summary>Even if it flies.</summary>
    public bool forceTargetGroundOnAirTarget;

    // Of arcs.
    public int gravity = -45;
    public float t1 = 0.35f;

    /// <summary>The time of flight is for the whole range; nearer targets are reached sooner.</summary>
    public bool useDistanceToTargetForT1;

    /// <summary>How far the launch is moved toward the target, by chance.</summary>
    public readonly Range offsetInDirection = new();

    /// <summary>How far the shots scatter.</summary>
    public float randomDestinationOffset;

    /// <summary>Aims where a walking target will be. Only the player's units can.</summary>
    public bool useEstimatedPosition = true;

    protected Sprite? sprite;
    protected RangeAttackOffsetScript? rangeAttackOffset;
    protected RangeAttackOffsetScript? projectileTemplateRangeAttackOffset;

    /// <summary>With the projectile, its origin and its destination.</summary>
    public Event<SceneObject, Vector3, Vector3> EventProjectileFired { get; } = new();

    public override bool Fire()
    {
        fireCount++;
        FireProjectile();
        return true;
    }

    protected virtual void FireProjectile() => FireProjectile(offset);

    protected virtual void FireProjectile(Vector2 offset)
    {
        offset = SetFlip(offset);
        var origin = GetOrigin();
        var launch = ApplyRangeAttackOffset(origin, GetDestination(), new Vector3(offset, 0));
        var damageAtGround = targetGround && (forceTargetGroundOnAirTarget || !IsTargetFlying());

        var shot = PoolManager.Spawn(projectileTemplate);
        if (shot == null) return;
        shot.Transform.Place(launch with { Z = 0 });
        ConfigureProjectileDamage(shot, damageAtGround);

        switch (shot.Get<ProjectileBaseScript>())
        {
            case ParabolaBehaviour parabola:
                parabola.g = gravity;
                parabola.t1 = GetFlightTime(origin);
                var landing = PreprocessDestination(AimArc(parabola.t1, damageAtGround));
                parabola.Fire(launch, landing, attackTarget);
                OnProjectileFired(shot, launch, landing);
                break;
            case BaseRayScript ray:
                var end = PreprocessDestination(AimStraight() + Rng.InUnitSphere() * randomDestinationOffset);
                ray.Fire(launch, end, attackTarget);
                OnProjectileFired(shot, launch, end);
                break;
            case BulletProjectileScript bullet:
                var hit = PreprocessDestination(AimStraight());
                bullet.Fire(launch, hit, attackTarget, 0, 0);
                OnProjectileFired(shot, launch, hit);
                break;
        }
    }

    /// <summary>The last chance to send the projectile elsewhere.</summary>
    protected virtual Vector3 PreprocessDestination(Vector3 destination) => destination;

    protected virtual void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination) =>
        EventProjectileFired.Raise(projectile, origin, destination);

    protected virtual void ConfigureProjectileDamage(SceneObject projectile) => ConfigureProjectileDamage(projectile, targetGround);

    protected virtual void ConfigureProjectileDamage(SceneObject projectile, bool targetGround)
    {
        var payload = projectile.Get<ProjectileDamageScript>();
        if (payload == null) return;
        payload.Configure(Object, damage, searcherParams.GetTargetPlayers(), damageModifier);
        if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = targetGround;
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sprite = GetInChildren<Sprite>();
        rangeAttackOffset = Get<RangeAttackOffsetScript>();
        projectileTemplateRangeAttackOffset = projectileTemplate.Get<RangeAttackOffsetScript>();
        if (targetable != null && targetable.playerName != Players.PLAYER_0) useEstimatedPosition = false;
    }

    private bool IsTargetFlying()
    {
        var target = GetTarget();
        return target != null && target.movementSpaceType == MovementSpaceType.Air;
    }
}
