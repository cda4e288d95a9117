using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// The attack of nearly every unit, tower and hero: it finds a target, shoots at it shot by shot, and lets
/// <see cref="ReloadAttackBehaviour"/> take over when the magazine is empty. The base strikes at once; others launch something.
/// </summary>
public partial class RangeAttackBehaviour : ReloadableActionBehaviour, RangeAttack, RangeProvider, CanAttackValidator, HeroEvents, Poolable
{
    /// <summary>Its own; members of a squad shoot as far as their squad.</summary>
    public readonly Range range = new();
    public readonly Damage damage = new();

    /// <summary>How long one shot takes.</summary>
    public readonly Cooldown damageCooldown = new();

    /// <summary>How long after its beginning a shot leaves the gun. Longer than the shot, it never does.</summary>
    public readonly Accumulator fireTimeCooldown = new();

    public RangeAttackAnimationDelegate? animationDelegate;
    public TargetableBehaviour? targetable;

    /// <summary>Shots in a magazine.</summary>
    public int bulletsToFire = 1;

    /// <summary>Prefers those who hit the unit.</summary>
    public bool smartTarget;
    public bool prioritizeStructures;

    /// <summary>From where the range counts, if not from the unit or its squad.</summary>
    public Transform? rangeCenterTransform;

    public bool useCooldownForLoseTargetOnLeaveRange;
    public bool targetBleed = true;

    /// <summary>Breaks a shot off when its target is gone.</summary>
    public bool validateTargetBeforePlayAnimation;
    [NameOf("sound")] public string soundName = "";

    [NotAuthored] public int remainingBullets;
    [NotAuthored] public int fireCount;

    protected readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    protected readonly AttackTarget attackTarget = new();
    protected DamageModifierBehaviour? damageModifier;
    protected RangeMultiplier? rangeMultiplier;
    protected SquadMemberBehaviour? squadMemberBehaviour;
    protected RotationTrackingBehaviour? rotationTracking;
    protected World? world;
    protected IAudiable? sound;

    /// <summary>The current shot has left the gun.</summary>
    protected bool firePerformed;

    /// <summary>Each shot as it is fired, and at whom.</summary>
    public Event<RangeAttackBehaviour, AttackTarget> RaiseFireEvent { get; } = new();

    public bool IsActive => isActive;
    public Range Range => range;
    public Damage Damage => damage;
    public override float AttackDuration => damageCooldown.cooldown;

    protected bool IsAlive => targetable == null || targetable.IsAlive();
    protected bool CanAttack => targetable == null || targetable.CanAttack;

    public override void Reload()
    {
        remainingBullets = bulletsToFire;
        LoseTarget();
    }

    /// <summary>Also refills a used magazine once the target is gone.</summary>
    public override bool ShouldReload() => remainingBullets == 0 || !HasTarget() && remainingBullets < bulletsToFire;

    public override void RunPassive()
    {
        if (!IsAlive) return;
        if (!CanAttack)
        {
            LoseTarget();
            return;
        }
        if (rotationTracking != null) rotationTracking.Targetable = GetTarget();
        attackTarget.Update();
        loseTargetCooldown.Increase(Time.Delta);
        if (ShouldLoseTargetIfCantAttackOnRunPassive()) CheckTargetNowAndThen();
    }

    /// <summary>Goes on with the shot under way, or begins the next one.</summary>
    public override bool Run()
    {
        if (!IsAlive) return false;
        if (isActive)
        {
            if (!IsTargetInFireAngle() || ShouldReload())
            {
                StopRunning();
                return false;
            }
            if (!IsShotWorthwhile()) return false;
            if (ContinueShot()) return true;
        }
        return !ShouldReload() && AcquireTarget() && IsTargetInFireAngle() && StartShot();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        findTargetCooldown.Fill();
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        remainingBullets = 0;
        findTargetCooldown.Reset();
        fireTimeCooldown.Reset();
        damageCooldown.Reset();
        LoseTarget();
    }

    public virtual void OnHeroDeploy() => OnPooled();

    public virtual void OnHeroDeployCompleted() { }

    public virtual void OnHeroRecall() { }

    protected override void OnCreate()
    {
        world = UniqueGameObjects.GetWorld();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
        damageModifier = Get<DamageModifierBehaviour>();
        rangeMultiplier = Get<RangeMultiplier>();
        findTargetCooldown.Reset();
        targetSearcher.Init();
        targetSearcher.IsBetterTargetThanPreviousFn = null;
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        Reload();
    }

    protected override void OnStart() => sound = new AudioHandlerSoundGroup(soundName);

    protected override void OnEnable()
    {
        if (squadMemberBehaviour == null) squadMemberBehaviour = Get<SquadMemberBehaviour>();
        if (rotationTracking == null) rotationTracking = Get<RotationTrackingBehaviour>();
        Reload();
    }

    protected override void OnDisable() => LoseTarget();

    /// <summary>False when the shot is over.</summary>
    private bool ContinueShot()
    {
        damageCooldown.Update(Time.Delta);
        UpdateAnimation();
        fireTimeCooldown.Increase(Time.Delta);
        if (fireTimeCooldown.IsFull() && !firePerformed)
        {
            FireTarget();
            firePerformed = true;
            fireTimeCooldown.Reset();
        }
        if (!damageCooldown.IsReady()) return true;
        remainingBullets--;
        return false;
    }

    private bool StartShot()
    {
        isActive = true;
        firePerformed = false;
        // Only here: the time that the last shot had too much belongs to this one.
        damageCooldown.Reset();
        fireTimeCooldown.Reset();
        return true;
    }
}
