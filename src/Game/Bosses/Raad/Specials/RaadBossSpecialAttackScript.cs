using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>What the boss of the Raad does himself, between his powers. While he is disabled he doesn't get ready for it.</summary>
public abstract class RaadBossSpecialAttackScript : GenericAbilityBase, IConfigurationReceiver
{
    /// <summary>Of its block in his settings.</summary>
    public string specialConfigurationKey = "";

    public DisableActionScript? disableAction;

    /// <summary>The fight begins.</summary>
    public virtual void Init() { }

    public abstract void DoSpecialAttack();

    /// <summary>He leaves this place for good.</summary>
    public virtual void DestroySpecialAttack() => Finish();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool AbilityCondition() => true;

    public override void OnStartRunning() => DoSpecialAttack();

    public override void RunPassive()
    {
        if (disableAction == null || !disableAction.IsDisabled) base.RunPassive();
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        cooldown.Reset();
    }

    public void OnConfiguration(Configuration configuration)
    {
        if (configuration.GetConfiguration(specialConfigurationKey, null) is { } block) Configure(block);
    }

    protected virtual void Configure(Configuration block)
    {
        SetEnabled(block.GetBool("enabled", abilityEnabled));
        cooldown.total = block.GetFloat("cooldown", cooldown.total);
        cooldown.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        if (disableAction == null) disableAction = Get<DisableActionScript>();
    }

    /// <summary>For what his view reports: it may come when he has been stopped.</summary>
    protected void Finish()
    {
        if (isActive) StopRunning();
    }
}
