using Quellmarch.Battlefield;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Combat;

/// <summary>Launches a projectile, which carries the damage. Positions contain the point on the ground and the height above it.</summary>
public partial class RangeAttackBehaviourWithReloadAndProjectile : RangeAttackBehaviour
{
    public Template projectileTemplate = null!;

    /// <summary>The position of the muzzle: in the unit's direction, and up.</summary>
    public Vector2 offset;

    /// <summary>Aims at the feet of the target.</summary>
    public bool targetGround = true;

    /// <summary>Aims at the ground even if the target is flying.</summary>
    public bool forceTargetGroundOnAirTarget;

    // For projectiles that fly in an arc.
    public int gravity = -45;
    public float t1 = 0.35f;

    /// <summary>The flight time applies to the full range, so nearer targets are reached sooner.</summary>
    public bool useDistanceToTargetForT1;

    /// <summary>A random distance by which the starting point is moved toward the target.</summary>
    public readonly Range offsetInDirection = new();

    /// <summary>The maximum random deviation of the shots.</summary>
    public float randomDestinationOffset;

    /// <summary>Aims at the expected position of a moving target. Only works for the player's units.</summary>
    public bool useEstimatedPosition = true;

    protected Sprite? sprite;
    protected RangeAttackOffsetScript? rangeAttackOffset;
    protected RangeAttackOffsetScript? projectileTemplateRangeAttackOffset;

    /// <summary>Passes the projectile, its origin and its destination.</summary>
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

    /// <summary>Lets subclasses change the destination of the projectile.</summary>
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
