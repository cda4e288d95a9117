using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>Controls a unit during its arrival. It can't be damaged until it has reached the battlefield.</summary>
public class UnitSpawnBaseScript : ActionBehaviour, Poolable
{
    protected HealthBehaviour? health;

    /// <summary>The component that moves the unit. It may be added after this one.</summary>
    protected NavMovement? NavMovement => Get<NavMovement>();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public virtual void Spawn() => OnStartRunning();

    public override bool Run() => isActive;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        SetOnBattlefield(true);
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        if (isActive) StopRunning();
    }

    protected override void OnCreate() => health = Get<HealthBehaviour>();

    protected virtual void OnStartRunning()
    {
        SetOnBattlefield(false);
        isActive = true;
    }

    private void SetOnBattlefield(bool on)
    {
        if (health != null) health.Enabled = health.LifebarVisible = on;
        if (NavMovement is { Exists: true } walker) walker.RelocateEnabled = on;
    }
}
