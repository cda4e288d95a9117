using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Combines two units in one: on the ground, an overseer walks and strikes, and in the air he flies and shoots. If he is badly hurt on the
/// ground, he escapes into the air. Each life begins on the ground.
/// </summary>
public partial class PeripheralOverseerControllerScript : Component, Poolable, IConfigurationReceiver
{
    public FlyActionScript flyAction = null!;
    public PeripheralOverseerMeleeAttackScript meleeAttack = null!;
    public ReloadAttackBehaviour meleeReload = null!;
    public PeripheralOverseerMissileAttackScript missileAttack = null!;
    public ReloadAttackBehaviour missilesReload = null!;
    public PeripheralOverseerSpawnBehaviour spawnBehaviour = null!;
    public PeripheralOverseerFleeBehaviour fleeScript = null!;
    public PeripheralOverseerChangeGroundAiScript changeGroundScript = null!;
    public ChaseTargetActionScript chaseTarget = null!;
    public ShadowOwnerBehaviour shadowOwner = null!;

    public OverseerMode ground = new(), air = new();

    // Found in OnCreate. The components that all enemies have are already there.
    private ActionsBehaviour arbiter = null!;
    private IdleBehaviour idleBehaviour = null!;
    private MovementBehaviour movement = null!;
    private MovementMultipleAnimationDelegate movementAnimationDelegate = null!;
    private SimpleAnimationDeathHandlerBehaviour death = null!;
    private TargetableBehaviour targetable = null!;
    private HealthBarOwnerScript healthBarOwner = null!;
    private PriorityTargetBoundsProviderScript priorityTargetBounds = null!;
    private EngageTargetWithinPatrolZoneAIActionBehaviour? engage;
    private PeripheralMovementEffectScript? electricity;
    private BleedBehaviour? bleedBehaviour;
    private Vector2[] groundBlood = []; // where blood appears while he is on the ground

    [Setting("movement?.speed")] private float groundSpeed;
    [Setting("movement?.airSpeed")] private float airSpeed;
    [Setting("chase.maxRangeGround")] private float chaseTargetMaxRangeGround;
    [Setting("chase.maxRangeAir")] private float chaseTargetMaxRangeAir;
    private float healthToFlee = 200;
    private float currentDamageTaken; // since his last change
    private bool enableFlee;

    public void OnSpawned() => EnterGroundMode();

    public virtual void OnConfiguration(Configuration configuration)
    {
        healthToFlee = float.PositiveInfinity; // if a number is missing, he never flees
        ReadSettings(configuration);
        healthToFlee = configuration.GetConfiguration("flee").GetFloat("damageToMove");
    }

    protected override void OnCreate()
    {
        arbiter = Get<ActionsBehaviour>()!;
        idleBehaviour = Get<IdleBehaviour>()!;
        movement = Get<MovementBehaviour>()!;
        movementAnimationDelegate = Get<MovementMultipleAnimationDelegate>()!;
        death = Get<SimpleAnimationDeathHandlerBehaviour>()!;
        targetable = Get<TargetableBehaviour>()!;
        healthBarOwner = Get<HealthBarOwnerScript>()!;
        priorityTargetBounds = GetInChildren<PriorityTargetBoundsProviderScript>()!;
        engage = Get<EngageTargetWithinPatrolZoneAIActionBehaviour>();
        electricity = Get<PeripheralUnitScript>()!.GetMovementEffect();
        bleedBehaviour = Get<BleedBehaviour>();
        if (bleedBehaviour != null) groundBlood = [.. bleedBehaviour.bloodConfigurations.Select(static blood => blood.offset)];

        flyAction.EventOnStartedFlight.Add(() => Leave(air));
        flyAction.EventOnStartedLanding.Add(() => Leave(ground));
        flyAction.EventOnFlight.Add(EnterAirMode);
        flyAction.EventOnLanded.Add(EnterGroundMode);
        flyAction.EventOnActionAborted.Add(Stay);
        fleeScript.EventOnFleeEnded.Add(() => changeGroundScript.Enabled = true);
        Get<HealthBehaviour>()!.EventDamageReceived.Add(OnDamageReceived);
        animator.FrameEvent.Add(OnFrameEvent);
    }

    protected override void OnStart() => EnterGroundMode();

    protected override void OnDestroy() => animator.FrameEvent.Remove(OnFrameEvent);

    private void EnterGroundMode()
    {
        enableFlee = fleeScript.Enabled = false;
        changeGroundScript.Enabled = true;
        SetShadow(ground.shadowScale);
        Enter(ground, MovementSpaceType.Ground, groundSpeed);
        Arm(meleeAttack, chaseTargetMaxRangeGround);
    }

    private void EnterAirMode()
    {
        if (enableFlee)
        {
            (enableFlee, fleeScript.Enabled) = (false, true);
            changeGroundScript.Enabled = false;
        }
        SetShadow(air.shadowScale);
        Enter(air, MovementSpaceType.Air, airSpeed);
        Arm(missileAttack, chaseTargetMaxRangeAir);
        idleBehaviour.PlayIdleAnimation();
    }

    private void Enter(OverseerMode mode, MovementSpaceType space, float speed)
    {
        currentDamageTaken = 0;
        mode.Show(idleBehaviour, movementAnimationDelegate, death);
        (targetable.movementSpaceType, targetable.canAttack) = (space, true);
        (targetable.targetPoint, targetable.bounds.Center) = (mode.targetPoint, mode.boundsPosition);
        for (var i = 0; i < groundBlood.Length; i++)
            bleedBehaviour!.bloodConfigurations[i].offset = groundBlood[i] + mode.targetPoint - ground.targetPoint;
        if (electricity != null) electricity.Object.SetActive(mode == ground);
        movement.Speed = speed;
        healthBarOwner.lifebarOffset = mode.lifebarOffset;
        healthBarOwner.Enabled = true;
        priorityTargetBounds.MoveTo(mode.priorityBoundPosition);
    }

    /// <summary>Switches on one of his attacks with everything that belongs to it, and switches the other one off.</summary>
    private void Arm(RangeAttackBehaviour attack, float chaseRange)
    {
        meleeAttack.Enabled = meleeReload.Enabled = attack == meleeAttack;
        missileAttack.Enabled = missilesReload.Enabled = spawnBehaviour.Enabled = attack == missileAttack;
        arbiter.ReloadActions();
        chaseTarget.RangeAttack = attack;
        if (engage != null) engage.RangeAttack = attack;
        (chaseTarget.range.minRange, chaseTarget.range.maxRange) = (attack.range.maxRange - 1, chaseRange);
    }

    /// <summary>When he changes modes, he loses all modifiers.</summary>
    private void Leave(OverseerMode next)
    {
        healthBarOwner.lifebarOffset = next.lifebarOffset;
        healthBarOwner.Enabled = false;
        if (electricity != null) electricity.Object.SetActive(false);
        if (targetable.modifiers != null) targetable.modifiers.RemoveAllModifiers();
        ChangeShadow(next.shadowScale);
    }

    /// <summary>Something has prevented the change.</summary>
    private void Stay()
    {
        if (!targetable.IsAlive()) return;
        if (flyAction.IsOnGround) EnterGroundMode();
        else EnterAirMode();
    }

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (!flyAction.IsOnGround || flyAction.isActive) return;
        currentDamageTaken += damage.damage;
        if (currentDamageTaken < healthToFlee) return;
        currentDamageTaken = 0;
        flyAction.readyToChange = enableFlee = true;
    }
}
