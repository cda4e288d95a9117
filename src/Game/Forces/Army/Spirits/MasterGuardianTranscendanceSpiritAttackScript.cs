using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Charges an attack that shatters the ground: a ring contracts around the spirit and then bursts.</summary>
[Setting("attack.cooldown?", Into = "cooldown")]
public sealed partial class MasterGuardianTranscendanceSpiritAttackScript : PhasedAbility, IConfigurationReceiver
{
    private const float BlowDelay = 0.05f;

    /// <summary>Shown on each unit that is hit.</summary>
    public ParticleConfigurationAsset? hitEffect;

    [Setting("attack.chargingTime?")] private readonly Accumulator chargeCooldown = new() { total = 3 };
    [Setting("damage?")] private readonly Damage damage = new();
    [Setting("damage?", Into = "searcherParameters")] private readonly CustomAttack attack = new();
    private readonly List<TargetableBehaviour> tempTargets = [];
    private readonly Action strike;
    private NavMovementBehaviour movement = null!;
    private bool isCharging;

    public MasterGuardianTranscendanceSpiritAttackScript() => strike = Strike;

    public override void RunPassive()
    {
        base.RunPassive();
        attack.Update(Time.Delta);
    }

    public override bool AbilityCondition() => IsActiveAndEnabled && !movement.IsMoving() && attack.TargetsCount > 0;

    public override void OnStartRunning()
    {
        movement.StandStill();
        isCharging = true;
        chargeCooldown.Deplete();
        abilityAnimation.PlayStart(this);
        ShowCharge(chargeCooldown.total + AfterCharge);
    }

    public override bool Run()
    {
        if (!base.Run()) return false;
        if (!isCharging) return true;
        chargeCooldown.Increase(Time.Delta);
        if (!chargeCooldown.IsFull()) return true;
        isCharging = false;
        chargeCooldown.Deplete();
        abilityAnimation.PlayMiddle(this);
        return true;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        isCharging = false;
        HideDecal();
        chargeCooldown.Deplete();
    }

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        attack.range.maxRange = damage.areaDamageRange;
    }

    protected override void AfterStart()
    {
        if (isCharging) abilityAnimation.PlayStart(this);
        else abilityAnimation.PlayMiddle(this);
    }

    protected override void TakeEffect()
    {
        ShowBlow();
        Work.Call(Object, BlowDelay, strike);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        movement = Get<NavMovementBehaviour>()!;
        attack.Init(new ClosestTargetSearcher(), Transform);
        attack.searcherParameters.source = targetable;
        HideDecal();
    }

    private void Strike()
    {
        Utils.DoDamage(Object, targetable!.GetTargetPoint3d(), new DamageParameter
        {
            targetPlayers = attack.searcherParameters.GetTargetPlayers(), damage = damage,
        }, tempTargets);
        if (hitEffect != null)
            foreach (var target in tempTargets)
                ParticleSystem.Instance.Spawn(Object, target.GetTargetPoint3d(), System.Numerics.Vector3.UnitX, hitEffect);
        tempTargets.Clear();
    }
}
