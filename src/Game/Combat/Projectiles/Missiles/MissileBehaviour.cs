using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>
/// Hunts its target, turning as hard as it can. It may climb to a point first. Too late, or in the ground, it explodes
/// where it is. Content leaves its return to the pool to it.
/// </summary>
public partial class MissileBehaviour : ProjectileBaseScript
{
    private const float maxHackVelocityReduction = 0.175f;

    /// <summary>The child that is seen; it is raised by the height.</summary>
    public Transform missileTransform = null!;

    /// <summary>How fast it flies and how hard it turns.</summary>
    public Particle3dBehaviour particle3D = null!;

    /// <summary>World units per second, at firing.</summary>
    [PerUse] public float initialSpeed;

    /// <summary>World units per s².</summary>
    public float chaseForce;

    /// <summary>At the feet of the target, not at its middle.</summary>
    [PerUse] public bool targetGround = true;

    /// <summary>From the target to where it flies.</summary>
    [PerUse] public Vector3 targetDestinationOffset;

    /// <summary>Shows the explosion on the target instead of where the missile is.</summary>
    [PerUse] public bool explodeOnTarget;

    public bool explodeOnGroundHit = true;

    /// <summary>Hits flyers in the air and all others at their feet.</summary>
    public bool autoconfigureAirTarget = true;

    [NameOf("sound")] public string soundLaunchName = "";
    [NameOf("sound")] public string soundTravelName = "";

    /// <summary>Steers sideways; otherwise it is drawn to its target.</summary>
    public bool shouldTurnToRotate = true;

    /// <summary>Otherwise who fired it takes it back.</summary>
    [PerUse] public bool destroyOnDestinationReached = true;

    /// <summary>Explodes a little before it is there. Squared world units.</summary>
    public float minSqrDistanceToTarget;

    /// <summary>Seconds of the hunt.</summary>
    public Accumulator timeToLive = new() { total = 10 };

    /// <summary>The first on or below its object, if content names none.</summary>
    public ProjectileHitConfigurationScript? explosionConfiguration;

    /// <summary>Late in its flight it slows down, so that it doesn't circle around its target for ever.</summary>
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

    /// <summary>Climbs to a point before it hunts.</summary>
    public virtual void Fire(Vector3 startPosition, Vector3 initialTargetPosition, AttackTarget attackTarget, Vector3 targetDestinationOffset)
    {
        this.targetDestinationOffset = targetDestinationOffset;
        launchingDestination = initialTargetPosition;
        Launch(startPosition, attackTarget, MissileState.Launching);
        HeadFor(initialTargetPosition);
    }

    /// <summary>Hunts at once.</summary>
    public void Fire(Vector3 startPosition, AttackTarget attackTarget)
    {
        Launch(startPosition, attackTarget, MissileState.Chasing);
        var aim = AttackTarget.GetTargetPosition();
        HeadFor(targetGround ? aim with { Z = 0 } : aim);
    }

    /// <summary>Gives it a head start of some seconds, right after firing.</summary>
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
