using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>The shield of a wounded Raad. It stops shots and explosions, but not melee attacks.</summary>
[Setting("shield?.cooldown?", Into = "cooldown")]
public abstract partial class EnemyRaadShieldBehaviour : GenericAbilityBase, IConfigurationReceiver
{
    /// <summary>The shield's look.</summary>
    public Template? shieldModifierFxTemplate;

    private readonly Action<AbsorbRangeTypeDamageModifier> configureShield;
    [Setting("shield?.duration?", Into = "shieldDuration")]
    [Setting("shield?.health?", Into = "shieldHitpoints")]
    [Setting("shield?.invulnerableTime?", Into = "invulnerableTime")]
    private UnitShieldModifierConfiguration shieldConfiguration;
    [Setting("shield?.healthPercentageToActivate?")] private float healthPercentageToActivate = 75;
    private bool shieldOn;

    protected EnemyRaadShieldBehaviour() => configureShield = shield =>
    {
        shield.ignoredRangeType = RangeType.Melee;
        shield.Configure(shieldConfiguration with { effectTemplate = shieldModifierFxTemplate });
    };

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    /// <summary>True if he is wounded enough and has no shield from any source.</summary>
    public override bool AbilityCondition() => cooldown.IsFull() && !shieldOn && !HasShield() && IsWounded();

    public override void RunPassive()
    {
        base.RunPassive();
        if (abilityEnabled && !isActive && abilityConditionCooldown.IsFull() && Exists(actions) && AbilityCondition()) actions.StopRunningAction(this);
        if (!shieldOn || HasShield()) return;
        shieldOn = false;
        cooldown.Reset();
        OnShieldFallen();
    }

    public override void OnPooled()
    {
        base.OnPooled();
        StopRunning();
        cooldown.Fill();
        shieldOn = false;
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        if (configuration.HasValue("shield")) cooldown.Fill();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        cooldown.Fill();
    }

    protected void RaiseShield()
    {
        ModifierUtils.AddModifier(targetable!.modifiers, ModifierIdentifiers.RaadIonTrooperShieldModifier, configureShield);
        shieldOn = true;
    }

    protected virtual void OnShieldFallen() { }

    private bool HasShield() => targetable!.modifiers != null && targetable.modifiers.GetModifier(ModifierIdentifiers.RaadIonTrooperShieldModifier) != null;

    private bool IsWounded() => health != null && health.IsAlive() && healthPercentageToActivate >= health.GetFactor() * 100;
}
