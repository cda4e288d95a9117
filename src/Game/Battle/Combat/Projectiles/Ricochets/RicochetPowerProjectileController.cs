using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

/// <summary>Fires a projectile for each jump and waits for its arrival.</summary>
public class RicochetPowerProjectileController : RicochetAttackController
{
    /// <summary>A bullet or a missile.</summary>
    public Template projectileTemplate = null!;

    /// <summary>Seconds before a bullet jumps on.</summary>
    public float delayToNextJump;

    /// <summary>Used for each jump.</summary>
    [NotAuthored] public Damage projectileDamage = new();

    // The projectile in flight. Those of an earlier chain can still arrive after this controller has been reused.
    private ProjectileBaseScript? currentProjectile;
    private readonly Action<ProjectileBaseScript, TargetableBehaviour?> onArrived;
    private bool arrivedEarly;

    public RicochetPowerProjectileController() => onArrived = OnProjectileArrived;

    /// <summary>Passes the projectile, its origin and its destination.</summary>
    public Event<SceneObject, Vector3, Vector3> EventProjectileFired { get; } = new();

    public override void Init(AttackTarget attackTarget, TargetableBehaviour? heroTargetable, Configuration? configuration, TargetSearcherParams searcherParams)
    {
        base.Init(attackTarget, heroTargetable, configuration, searcherParams);
        lastTarget = attackTarget.GetTarget();
        targetSearcher.Init();
        Configure(configuration);
        this.attackTarget.CopyFromAttackTarget(attackTarget);
        if (CheckEndRicochet()) return;
        DoInitialDamage();
        FindNextTarget();
        PrepareNextAttack();
    }

    protected override void OnPooled()
    {
        base.OnPooled();
        currentProjectile = null;
        arrivedEarly = false;
        EventProjectileFired.Clear();
    }

    protected override void OnPhysicsStep()
    {
        if (!arrivedEarly || !isWaitingToJump) return;
        arrivedEarly = false;
        PrepareNextAttack();
    }

    protected virtual void Configure(Configuration? configuration)
    {
        if (configuration == null) return;
        (range.minRange, range.maxRange) = (0, configuration.GetFloat("jumpRange"));
        configuration.GetFloatArray("chances", jumpChances);
        Array.Fill(jumpChances, 100, 0, Math.Clamp(configuration.GetInt("guaranteedRicochets", 0), 0, jumpChances.Length));
    }

    protected virtual void ConfigureProjectileDamage(SceneObject projectile)
    {
        var payload = projectile.Get<ProjectileDamageScript>()!;
        payload.Configure(Object, projectileDamage, targetPlayers, null);
        if (payload is ProjectilePerformDamageScript delivery) delivery.targetGround = false;
    }

    protected virtual void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination) =>
        EventProjectileFired.Raise(projectile, origin, destination);

    protected override void CreateRicochet(AttackTarget attackTarget, Vector3 origin)
    {
        currentJumps++;
        var target = attackTarget.GetTarget();
        if (target != null) targetsHit.Add(target);
        var shot = PoolManager.Spawn(projectileTemplate);
        if (shot == null) return;
        shot.Transform.Place(origin with { Z = 0 });
        ConfigureProjectileDamage(shot);
        var destination = GetPlace(attackTarget);
        var projectile = shot.Get<ProjectileBaseScript>()!;
        currentProjectile = projectile;
        projectile.EventDestinationReached.Add(onArrived);
        if (projectile is BulletProjectileScript bullet) bullet.Fire(origin, destination, attackTarget, delayToNextJump, 0);
        else if (projectile is MissileBehaviour missile)
        {
            shot.Get<ProjectileDamageScript>()!.Configure(Object, projectileDamage, searcherParams.GetTargetPlayers(), null);
            missile.Fire(origin, attackTarget);
        }
        OnProjectileFired(shot, origin, destination);
    }

    private void OnProjectileArrived(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        projectile.EventDestinationReached.Remove(onArrived);
        if (projectile != currentProjectile) return;
        currentProjectile = null;
        if (isWaitingToJump) PrepareNextAttack();
        else arrivedEarly = true; // a shot can start at its target, in which case the next jump isn't decided yet
    }
}
