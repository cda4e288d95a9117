using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Squads;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Makes the last member of a squad invulnerable for some seconds after losing half of his health.</summary>
public sealed partial class ArmyLastManStandingUpgradeScript : Component, IConfigurationReceiver, Poolable
{
    /// <summary>A fraction of his initial health.</summary>
    private const float Half = 0.5f;

    /// <summary>If content sets none, the one on the same object is used.</summary>
    public TargetableBehaviour? targetable;
    public Template? modifierEffectControllerTemplate;

    private readonly Action<UnitShieldModifier> configureShield;
    private readonly List<UnitScript> squadUnits = [];
    private SquadMemberBehaviour? squadMember;
    private HealthBehaviour? health;
    [Setting("upgradeLastStand.duration")] private float lastStandDuration;

    public ArmyLastManStandingUpgradeScript() => configureShield = shield => shield.Configure(new UnitShieldModifierConfiguration
    {
        effectTemplate = modifierEffectControllerTemplate,
        shieldHitpoints = 1,
        invulnerableTime = lastStandDuration,
        shieldDuration = lastStandDuration,
    });

    [Setting("upgradeLastStand.enabled?")] public bool EnabledLastStand { get; private set; }

    [Setting("upgradeLastStand.cooldown")] public Accumulator ActivationCooldown { get; } = new();

    /// <summary>Keeps the effect from starting right after his arrival.</summary>
    [Setting("upgradeLastStand.minTimeForActivation")] public Accumulator FirstTimeActivationCooldown { get; } = new();

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        GetReady();
    }

    public void OnPooled() => GetReady();

    protected override void OnCreate()
    {
        squadMember = Get<SquadMemberBehaviour>();
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    protected override void OnStart()
    {
        health = targetable!.health;
        if (health != null) health.EventDamageReceived.Add(OnDamageReceived);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDamageReceived.Remove(OnDamageReceived);
    }

    protected override void OnPhysicsStep()
    {
        ActivationCooldown.Increase(Time.Delta);
        FirstTimeActivationCooldown.Increase(Time.Delta);
    }

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (!EnabledLastStand || !ActivationCooldown.IsFull() || !FirstTimeActivationCooldown.IsFull()) return;
        if (!health.IsAlive() || !health.IsLessThan(Half) || !IsLast()) return;
        ModifierUtils.AddModifier(targetable!.modifiers, ModifierIdentifiers.MarineLastStandModifier, configureShield);
        ActivationCooldown.Reset();
    }

    private bool IsLast()
    {
        var squad = squadMember == null ? null : squadMember.squad;
        if (squad == null) return false;
        squadUnits.Clear();
        squad.CollectUnits(squadUnits);
        foreach (var unit in squadUnits)
            if (unit.Object != Object && unit.Get<HealthBehaviour>() is var other && (other == null || other.IsAlive())) return false;
        return true;
    }

    private void GetReady()
    {
        ActivationCooldown.Fill();
        FirstTimeActivationCooldown.Reset();
    }
}
