using Quellmarch.Battlefield;

namespace Quellmarch.Units;

/// <summary>
/// A special ability that a unit uses occasionally. It starts automatically when it is ready, the unit isn't moving, and its own
/// condition is true. That condition is only checked a few times per second.
/// </summary>
public abstract class GenericAbilityBase : ActionBehaviour, Poolable
{
    public TargetableBehaviour? targetable;
    public Range range = new();
    public bool abilityEnabled = true;

    /// <summary>If false, it can also start while the unit is moving.</summary>
    public bool checkMovementCondition = true;

    /// <summary>The time from the end of one use to the next.</summary>
    public readonly Accumulator cooldown = new() { total = 3 };
    public readonly Accumulator abilityConditionCooldown = new() { total = 0.2f };

    public HealthBehaviour? health => targetable == null ? null : targetable.health;

    /// <summary>While the ability is disabled, its cooldown doesn't advance either.</summary>
    public void SetEnabled(bool enabled) => abilityEnabled = enabled;

    /// <summary>Makes the ability ready immediately, or restarts its whole cooldown.</summary>
    public void SetReady(bool ready)
    {
        if (ready)
        {
            cooldown.Fill();
            abilityConditionCooldown.Fill();
            return;
        }
        cooldown.Reset();
        abilityConditionCooldown.Reset();
    }

    /// <summary>For abilities that start themselves.</summary>
    public void SetActiveAbility() => isActive = true;

    public abstract bool AbilityCondition();

    public abstract void OnStartRunning();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_ATTACK_1;

    public override void RunPassive()
    {
        base.RunPassive();
        if (!abilityEnabled || isActive) return;
        cooldown.Increase(Time.Delta);
        abilityConditionCooldown.Increase(Time.Delta);
    }

    public override bool Run()
    {
        if (!abilityEnabled || health == null || !health.IsAlive()) return false;
        if (isActive) return true;
        if (!cooldown.IsFull() || !abilityConditionCooldown.IsFull()) return false;
        if (checkMovementCondition && IsWalking()) return false;
        abilityConditionCooldown.Reset();
        if (!AbilityCondition()) return false;
        isActive = true;
        OnStartRunning();
        cooldown.Reset();
        return true;
    }

    public virtual void OnPooled() => SetReady(false);

    protected override void OnCreate()
    {
        if (targetable == null) targetable = Get<TargetableBehaviour>();
    }

    private bool IsWalking()
    {
        var movement = targetable!.NavMovementBehaviour;
        return movement != null && movement.IsMoving();
    }
}
