using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// Follows its target as closely as its steering allows; optionally, it first climbs to a point. If the time is over or it hits the
/// ground, it explodes there. Content lets the missile return to the pool by itself.
/// </summary>
public partial class MissileBehaviour : ProjectileBaseScript
{
    private const float MaxHackVelocityReduction = 0.175f;

    /// <summary>The visible child, which is moved up by the height.</summary>
    public Transform missileTransform = null!;

    /// <summary>The speed and the agility of the missile.</summary>
    public Particle3dBehaviour particle3D = null!;

    /// <summary>The speed at the launch, in world units per second.</summary>
    [PerUse] public float initialSpeed;

    /// <summary>In world units per s².</summary>
    public float chaseForce;

    /// <summary>Aims at the feet of the target instead of its center.</summary>
    [PerUse] public bool targetGround = true;

    /// <summary>The offset of the destination from the target.</summary>
    [PerUse] public Vector3 targetDestinationOffset;

    /// <summary>Shows the explosion on the target instead of the missile's position.</summary>
    [PerUse] public bool explodeOnTarget;

    public bool explodeOnGroundHit = true;

    /// <summary>Hits flying units in the air and all others at their feet.</summary>
    public bool autoconfigureAirTarget = true;

    [NameOf("sound")] public string soundLaunchName = "";
    [NameOf("sound")] public string soundTravelName = "";

    /// <summary>Steers sideways; otherwise it is pulled straight to its target.</summary>
    public bool shouldTurnToRotate = true;

    /// <summary>If false, the attacker has to return it.</summary>
    [PerUse] public bool destroyOnDestinationReached = true;

    /// <summary>At this distance from its target, it explodes. In squared world units.</summary>
    public float minSqrDistanceToTarget;

    /// <summary>The maximum time in seconds for following the target.</summary>
    public Accumulator timeToLive = new() { total = 10 };

    /// <summary>If content sets none, the first one on or below its object is used.</summary>
    public ProjectileHitConfigurationScript? explosionConfiguration;

    /// <summary>Slows down late in the flight, so that it doesn't circle around its target forever.</summary>
    public bool hackLoops = true;

    private IAudiable sound = null!, soundTravel = null!;
    private MissileState state;
    private Vector3 origin, targetPosition, launchingDestination;
    private bool flying;

    public bool DestroyOnDestinationReached { get => destroyOnDestinationReached; set => destroyOnDestinationReached = value; }

    private bool IsTimeOver => timeToLive.total > 0 && timeToLive.IsFull();

    public bool IsChasing() => state == MissileState.Chasing;

    public void StartChasing() => state = MissileState.Chasing;

    public bool ShouldTurnToTarget() => shouldTurnToRotate;

    public override Vector3 GetOrigin() => origin;

    public override Vector3 GetPosition() => particle3D.position;

    public override Vector3 GetGroundPosition() => particle3D.position with { Z = 0 };

    public override void OnSpawned()
    {
        base.OnSpawned();
        timeToLive.Deplete();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        flying = false;
        soundTravel.Stop();
    }

    /// <summary>Climbs to a point before it follows the target.</summary>
    public virtual void Fire(Vector3 startPosition, Vector3 initialTargetPosition, AttackTarget attackTarget, Vector3 targetDestinationOffset)
    {
        this.targetDestinationOffset = targetDestinationOffset;
        launchingDestination = initialTargetPosition;
        Launch(startPosition, attackTarget, MissileState.Launching);
        HeadFor(initialTargetPosition);
    }

    /// <summary>Follows the target immediately.</summary>
    public void Fire(Vector3 startPosition, AttackTarget attackTarget)
    {
        Launch(startPosition, attackTarget, MissileState.Chasing);
        var aim = AttackTarget.GetTargetPosition();
        HeadFor(targetGround ? aim with { Z = 0 } : aim);
    }

    /// <summary>Advances the flight by some seconds right after the launch.</summary>
    public void StartUpdate(float dt)
    {
        for (; dt > 0 && flying; dt -= Time.PhysicsStep) Advance(Math.Min(dt, Time.PhysicsStep));
    }

    public void SetPosition(Vector3 position)
    {
        particle3D.position = position;
        Transform.Place(position with { Z = 0 });
        ShowMissile();
    }

    public void Explode()
    {
        flying = false;
        if (IsTimeOver) AttackTarget.LoseTarget();
        OnDestinationReached();
        if (explosionConfiguration != null)
        {
            var target = AttackTarget.GetTarget();
            AdaptToTarget();
            explosionConfiguration.PerformHit(this, target, targetGround, explodeOnTarget);
        }
        if (destroyOnDestinationReached) PerformDestroy();
    }

    public void PerformDestroy() => PoolManager.ReturnToPoolOrDestroy(Object);

    public virtual void OnDestinationReached()
    {
        soundTravel.Stop();
        OnDestinationReached(AttackTarget.GetTarget());
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundLaunchName);
        soundTravel = new AudioHandlerSoundGroup(soundTravelName);
        if (explosionConfiguration == null) explosionConfiguration = GetInChildren<ProjectileHitConfigurationScript>();
    }

    protected override void OnPhysicsStep()
    {
        if (flying) Advance(Time.Delta);
    }

    protected void PlaySounds()
    {
        sound.Play(Transform);
        soundTravel.Play(Transform);
    }

    private void Launch(Vector3 startPosition, AttackTarget attackTarget, MissileState state)
    {
        origin = startPosition;
        AttackTarget.CopyFromAttackTarget(attackTarget);
        AdaptToTarget();
        (this.state, flying) = (state, true);
        SetPosition(startPosition);
    }

    private void HeadFor(Vector3 point)
    {
        particle3D.velocity = (point - particle3D.position).Normalized() * initialSpeed;
        projectileBehaviour!.CurrentDirection = point.ProjectFrom3d() - particle3D.position.ProjectFrom3d();
        FindTargetPosition();
        PlaySounds();
        OnFired();
    }

    private void AdaptToTarget()
    {
        var target = AttackTarget.GetTarget();
        if (target == null || !autoconfigureAirTarget) return;
        explodeOnTarget = target.movementSpaceType == MovementSpaceType.Air;
        targetGround = !explodeOnTarget;
        if (explodeOnTarget) targetDestinationOffset = Vector3.Zero;
    }
}
