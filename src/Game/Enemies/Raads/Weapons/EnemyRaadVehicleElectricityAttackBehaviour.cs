using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// Charges for seconds, standing still, and then shoots once. Each hit in the meantime discharges it; whoever keeps hitting it never
/// lets it shoot.
/// </summary>
[Requires(typeof(EnemyRaadVehicleElectricityShot))]
public sealed class EnemyRaadVehicleElectricityAttackBehaviour : GenericAbilityBase, IConfigurationReceiver
{
    public readonly Accumulator chargingCooldown = new() { total = 3 };

    /// <summary>Since the last hit.</summary>
    public readonly Accumulator disabledCooldown = new() { total = 1 };

    public EnemyRaadVehicleElectricityCharge attackCharge = null!;

    /// <summary>Where the charge is seen when the vehicle looks to the right.</summary>
    public Vector2 chargeOffset;

    /// <summary>The vehicle.</summary>
    public Sprite sprite = null!;
    [NameOf("sound")] public string chargeSoundName = "", shootSoundName = "";

    private RangeAttackBehaviourWithReloadAndProjectile rangeAttack = null!; // these from its creation on
    private IAudiable chargeSound = null!, shootSound = null!;
    private bool charging;

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_0;

    public override bool AbilityCondition() => disabledCooldown.IsFull() && FindTarget();

    /// <summary>Interrupts a walk, but only when it could begin at once: a search costs something.</summary>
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

    public void OnConfiguration(Configuration configuration)
    {
        chargingCooldown.total = configuration.GetFloat("charge", chargingCooldown.total);
        if (configuration.GetConfiguration("range", null) is { } block) cooldown.total = block.GetFloat("reload", cooldown.total);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        checkMovementCondition = false; // it stops by itself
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

    /// <summary>At whoever is there now; his first target may have gone.</summary>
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
