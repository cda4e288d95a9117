using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Charges for some seconds without moving, and then shoots once. Each hit during that time discharges it, so it never shoots if it keeps
/// getting hit.
/// </summary>
[Requires(typeof(EnemyRaadVehicleElectricityShot))]
[Setting("range?.reload?", Into = "cooldown")]
public sealed partial class EnemyRaadVehicleElectricityAttackBehaviour : GenericAbilityBase
{
    [Setting("charge?")] public readonly Accumulator chargingCooldown = new() { total = 3 };

    /// <summary>The time since the last hit.</summary>
    public readonly Accumulator disabledCooldown = new() { total = 1 };

    public EnemyRaadVehicleElectricityCharge attackCharge = null!;

    /// <summary>Where the charge is visible when the vehicle looks to the right.</summary>
    public Vector2 chargeOffset;

    /// <summary>The vehicle's sprite.</summary>
    public Sprite sprite = null!;
    [NameOf("sound")] public string chargeSoundName = "", shootSoundName = "";

    private RangeAttackBehaviourWithReloadAndProjectile rangeAttack = null!;
    private IAudiable chargeSound = null!, shootSound = null!;
    private bool charging;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public override bool AbilityCondition() => disabledCooldown.IsFull() && FindTarget();

    /// <summary>Interrupts a movement, but only if the attack could begin immediately, because looking for targets is expensive.</summary>
    public override void RunPassive()
    {
        base.RunPassive();
        disabledCooldown.Increase(Time.Delta);
        if (isActive || !abilityEnabled || !cooldown.IsFull() || !abilityConditionCooldown.IsFull()) return;
        if (Exists(actions) && actions.CanStopRunningAction(this) && AbilityCondition()) actions.StopRunningAction(this);
    }

    public override void OnStartRunning()
    {
        StartCharging();
        var target = rangeAttack.GetTarget();
        if (target != null) sprite.FlipX = target.GetPosition().X < Transform.Position.X;
        var place = attackCharge.Transform;
        place.LocalPosition = new Vector3(sprite.FlipX ? -chargeOffset.X : chargeOffset.X, chargeOffset.Y, place.LocalPosition.Z);
        var movement = targetable!.NavMovementBehaviour;
        if (movement != null) movement.StandStill();
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (!charging) return true;
        chargingCooldown.Increase(Time.Delta);
        if (chargingCooldown.IsFull()) Fire();
        return isActive;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        if (charging) attackCharge.Fire();
        StopCharging();
        rangeAttack.LoseTarget();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        StopRunning();
        cooldown.Fill();
        attackCharge.TurnOff();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        checkMovementCondition = false; // this class stops the movement itself
        cooldown.Fill();
        rangeAttack = Get<RangeAttackBehaviourWithReloadAndProjectile>()!;
        chargeSound = new AudioHandlerSoundGroup(chargeSoundName);
        shootSound = new AudioHandlerSoundGroup(shootSoundName);
        attackCharge.TurnOff();
        if (health != null) health.EventDamageReceived.Add(OnDamageReceived);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDamageReceived.Remove(OnDamageReceived);
    }

    private void OnDamageReceived(HealthBehaviour hit, DamageData damage)
    {
        disabledCooldown.Deplete();
        if (charging) StopRunning();
    }

    private bool FindTarget()
    {
        rangeAttack.FindClosestTarget();
        return rangeAttack.HasTarget();
    }

    private void StartCharging()
    {
        if (charging) return;
        charging = true;
        chargingCooldown.Deplete();
        attackCharge.Charge();
        chargeSound.Play(Transform);
    }

    private void StopCharging()
    {
        charging = false;
        chargingCooldown.Deplete();
        chargeSound.Stop();
    }

    /// <summary>Fires at the current target, because the first one may be gone.</summary>
    private void Fire()
    {
        attackCharge.Fire();
        if (FindTarget())
        {
            rangeAttack.FireTarget();
            rangeAttack.remainingBullets = 0;
        }
        StopCharging();
        shootSound.Play(Transform);
        StopRunning();
    }
}
