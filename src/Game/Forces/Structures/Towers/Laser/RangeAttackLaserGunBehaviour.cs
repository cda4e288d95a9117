using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Structures;

/// <summary>
/// The attack of the laser tower. It selects a target, turns toward it and moves a beam across it. Its specials can replace the beam
/// for one shot: with three beams, or with a single deadly ray.
/// </summary>
public sealed partial class RangeAttackLaserGunBehaviour : ActionBehaviour, RangeProvider, Poolable, IConfigurationReceiver
{
    public const int SPECIAL_MULTIPLE_RAY = 0, SPECIAL_INSTAKILL = 1;

    private const int NoSpecial = -1;

    private enum InternalState
    {
        SearchingTarget = 0,
        AimingTarget = 1,
        Firing = 2,
    }

    [Carries(typeof(LaserGunScript))] public Template gunTemplate = null!;

    /// <summary>Has a <see cref="LaserInstakillScript"/>. Without it, the tower has no deadly ray.</summary>
    public Template? instakillGunTemplate;

    /// <summary>The object where the rays start. It turns around the axis.</summary>
    public SceneObject gun = null!;

    /// <summary>A child of the gun.</summary>
    public SceneObject axis = null!;

    /// <summary>The offset from the axis to the muzzle if the gun points straight down.</summary>
    public Vector2 axisOffset = new(0, -17);

    [Setting("areaDamage?.range", Into = "areaDamageRange")] public Damage damage = new();
    [Setting("range?.minRange?", Into = "minRange"), Setting("range?.maxRange?", Into = "maxRange")] public Range range = new();

    /// <summary>Seconds between two hits of a beam.</summary>
    public float damageCooldown = Utils.RATE_DAMAGE_TIME;
    public bool ignoreBarriers;
    public TargetType targetType = TargetType.All;
    [NameOf("sound")] public string attackSoundName = "";
    [NameOf("sound")] public string attackAirSoundName = "";
    [NameOf("sound")] public string instakillSoundName = "";

    private readonly Cooldown cooldown = new();
    private readonly Damage authoredDamage = new();
    private readonly AttackTarget attackTarget = new();
    private HealthBehaviour? health;
    private TargetableBehaviour targetable = null!;
    private RotationTrackingBehaviour rotationTracking = null!;
    private TowerSpecialsController? specialsController;
    private IAudiable attackSound = null!, attackAirSound = null!, instakillSound = null!;
    private DamageModifierBehaviour? damageModifier;
    private InternalState state;
    private int nextSpecial = NoSpecial;

    private bool IsAlive => health == null || health.IsAlive();

    public bool IsFiring() => state == InternalState.Firing;

    public bool HasTargetPosition() => IsFiring();

    public AttackTarget GetAttackTarget() => attackTarget;

    public Vector2 GetPosition() => targetable.GetPosition();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override void RunPassive()
    {
        if (IsAlive) cooldown.Update(Time.Delta);
        else isActive = false;
    }

    public override bool Run()
    {
        if (IsAlive) return state switch
        {
            InternalState.SearchingTarget => Search(),
            InternalState.AimingTarget => Aim(),
            _ => KeepFiring(),
        };
        StopRunning();
        return false;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        StartSearching();
    }

    /// <summary>Sets the minimum value of enemies that are worth the deadly ray.</summary>
    public void UpgradeSpecialInstakill(Configuration special, int level) => instakillMinArmyValue = special.GetFloatFromArray("minArmyValue", level);

    public void OnSpawned() => TakeInstakillGun();

    public void OnPooled()
    {
        StartSearching();
        ReturnInstakillGun();
        cooldown.Reset(0);
        traceDuration.Deplete();
    }

    /// <summary>The damage in the settings is the total for a beam with the normal duration.</summary>
    public void OnConfiguration(Configuration configuration)
    {
        damage.SetDamage(authoredDamage);
        ConfigurationUtils.ConfigureDamage(configuration, damage, searcherParams);
        ReadSettings(configuration);
        if (configuration.GetConfiguration("range", null) is not { } block) return;
        if (!block.HasValue("reload")) return;
        damage.minDamage *= damageCooldown / DefaultTraceDuration;
        damage.maxDamage *= damageCooldown / DefaultTraceDuration;
        var pause = block.GetFloat("reload") - DefaultTraceDuration;
        if (pause > 0) cooldown.cooldown = pause;
        else Log.Error("Cooldown configured to 0, could lead to errors", Object);
    }

    protected override void OnCreate()
    {
        health = Get<HealthBehaviour>();
        targetable = Get<TargetableBehaviour>()!;
        rotationTracking = Get<RotationTrackingBehaviour>()!;
        specialsController = Get<TowerSpecialsController>();
        rangeMultiplier = Get<RangeMultiplier>();
        authoredDamage.SetDamage(damage);
        MakeGuns();
        TakeInstakillGun();
        targetSearcher.Init();
        searcherParams.source = targetable;
        searcherParams.transform = Transform;
        attackSound = new AudioHandlerSoundGroup(attackSoundName);
        attackAirSound = new AudioHandlerSoundGroup(attackAirSoundName);
        instakillSound = new AudioHandlerSoundGroup(instakillSoundName);
    }

    protected override void OnEnable() => StartSearching();

    protected override void OnStart() => damageModifier = Get<DamageModifierBehaviour>();

    protected override void OnDestroy() => ReturnInstakillGun();

    private void StartSearching()
    {
        SetState(InternalState.SearchingTarget);
        rotationTracking.Targetable = null;
        isActive = false;
    }

    private void SetState(InternalState next)
    {
        if (state == InternalState.Firing) EndShot();
        state = next;
    }

    private bool Search()
    {
        if (!cooldown.IsReady() || !FindTarget()) return false;
        isActive = true;
        SetState(InternalState.AimingTarget);
        traceDirection = Rng.Range(0, 2) == 0 ? -1 : 1;
        return true;
    }

    private bool Aim()
    {
        if (!IsTargetValid())
        {
            StartSearching();
            return false;
        }
        attackTarget.Update();
        beamTracer.RecalculateTrace(GetPosition(), attackTarget, traceDirection);
        rotationTracking.SetPointToPosition(beamTracer.Middle);
        if (rotationTracking.IsInAngle(GetPosition(), beamTracer.Middle)) StartFiringTarget();
        return true;
    }
}
