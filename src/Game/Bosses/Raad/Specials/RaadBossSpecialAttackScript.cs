using Quellmarch.Combat;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>What the boss of the Raad does himself between his powers. He doesn't prepare for it while he is disabled.</summary>
public abstract class RaadBossSpecialAttackScript : GenericAbilityBase, IConfigurationReceiver
{
    /// <summary>The key of its block in his settings.</summary>
    public string specialConfigurationKey = "";

    public DisableActionScript? disableAction;

    /// <summary>Called when the fight begins.</summary>
    public virtual void Init() { }

    public abstract void DoSpecialAttack();

    /// <summary>Called when he leaves this place permanently.</summary>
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

    /// <summary>For callbacks from his view, which can still come after he has been stopped.</summary>
    protected void Finish()
    {
        if (isActive) StopRunning();
    }
}
