using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Heals its unit when it hasn't been damaged for a while.</summary>
public sealed partial class UnitPassiveRegenerationBehaviour : ActionBehaviour, IConfigurationReceiver
{
    [Setting("passiveRegeneration?.idleTime?")] public readonly Accumulator idleTimeToStart = new() { total = 3 };
    [Setting("passiveRegeneration?.regenPerSecond?")] public float regenPerSecond = 150;

    private HealthBehaviour? health;

    public override void RunPassive()
    {
        if (health == null || !health.IsAlive()) return;
        idleTimeToStart.Increase(Time.Delta);
        if (idleTimeToStart.IsFull() && !health.IsFull()) health.Heal(regenPerSecond * Time.Delta);
    }

    public override bool ShouldContinueActionsExecution() => true;

    public void OnConfiguration(Configuration configuration)
    {
        ReadSettings(configuration);
        var block = configuration.GetConfiguration("passiveRegeneration", null);
        if (block == null) return;
        idleTimeToStart.Reset();
    }

    protected override void OnEnable() => health = Get<HealthBehaviour>();

    protected override void OnStart()
    {
        if (health != null) health.EventDamageReceived.Add(OnDamageReceived);
        else if (EngineLog.IsLogEnabled) Log.Error("Passive regeneration needs a health configured", this);
    }

    protected override void OnDestroy()
    {
        if (health != null) health.EventDamageReceived.Remove(OnDamageReceived);
    }

    private void OnDamageReceived(HealthBehaviour health, DamageData damage)
    {
        if (damage.damage > 0) idleTimeToStart.Reset();
    }
}
