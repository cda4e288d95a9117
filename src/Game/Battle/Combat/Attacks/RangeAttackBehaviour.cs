using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>
/// The attack of almost every unit, tower and hero. It finds a target and fires shot by shot; when the magazine is empty,
/// <see cref="ReloadAttackBehaviour"/> takes over. This class hits immediately; subclasses launch projectiles.
/// </summary>
public partial class RangeAttackBehaviour : ReloadableActionBehaviour, RangeAttack, RangeProvider, CanAttackValidator, HeroEvents, Poolable
{
    /// <summary>The attack's own range. Members of a squad use that of the squad.</summary>
    public readonly Range range = new();
    public readonly Damage damage = new();

    /// <summary>The duration of one shot.</summary>
    public readonly Cooldown damageCooldown = new();

    /// <summary>The time from the start of a shot until it is fired. If this is longer than the shot itself, nothing is ever fired.</summary>
    public readonly Accumulator fireTimeCooldown = new();

    public RangeAttackAnimationDelegate? animationDelegate;
    public TargetableBehaviour? targetable;

    /// <summary>The number of shots in a magazine.</summary>
    public int bulletsToFire = 1;

    /// <summary>Prefers targets that have hit the unit.</summary>
    public bool smartTarget;
    public bool prioritizeStructures;

    /// <summary>The center of the range. The default is the unit or its squad.</summary>
    public Transform? rangeCenterTransform;

    public bool useCooldownForLoseTargetOnLeaveRange;
    public bool targetBleed = true;

    /// <summary>Cancels a shot when its target is gone.</summary>
    public bool validateTargetBeforePlayAnimation;
    [NameOf("sound")] public string soundName = "";

    [NotAuthored] public int remainingBullets;

    /// <summary>The shots since the last <see cref="ResetFireCount"/>.</summary>
    [NotAuthored] public int fireCount;

    protected readonly Accumulator findTargetCooldown = new() { total = Utils.RATE_FIND_TARGETS_TIME };
    protected readonly AttackTarget attackTarget = new();
    protected DamageModifierBehaviour? damageModifier;
    protected RangeMultiplier? rangeMultiplier;
    protected SquadMemberBehaviour? squadMemberBehaviour;
    protected RotationTrackingBehaviour? rotationTracking;
    protected World? world;
    protected IAudiable? sound;

    /// <summary>Whether the current shot has been fired.</summary>
    protected bool firePerformed;

    /// <summary>Raised for each shot; passes its target.</summary>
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

    /// <summary>Also reloads a partly used magazine when there is no target left.</summary>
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

    /// <summary>Continues the current shot or starts the next one.</summary>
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

    /// <summary>Returns false when the shot has ended.</summary>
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
        // This must not be reset earlier, because the excess time of the last shot belongs to this one.
        damageCooldown.Reset();
        fireTimeCooldown.Reset();
        return true;
    }
}
