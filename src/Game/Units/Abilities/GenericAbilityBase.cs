using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Units;

/// <summary>
/// Something special that a unit can do now and then. It starts by itself when it is ready, the unit stands still and its own
/// condition holds; that one is asked a few times a second only.
/// </summary>
public abstract class GenericAbilityBase : ActionBehaviour, Poolable
{
    public TargetableBehaviour? targetable;
    public Range range = new();
    public bool abilityEnabled = true;

    /// <summary>Off, it starts on the walk too.</summary>
    public bool checkMovementCondition = true;

    /// <summary>From the end of one use to the next.</summary>
    public readonly Accumulator cooldown = new() { total = 3 };
    public readonly Accumulator abilityConditionCooldown = new() { total = 0.2f };

    public HealthBehaviour? health => targetable == null ? null : targetable.health;

    /// <summary>Off, it doesn't get ready either.</summary>
    public void SetEnabled(bool enabled) => abilityEnabled = enabled;

    /// <summary>At once, or not before its whole time has passed again.</summary>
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

    public virtual void OnSpawned() { }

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
