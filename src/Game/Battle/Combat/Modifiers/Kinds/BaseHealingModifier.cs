using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Restores health evenly over its duration. Any excess at full health is lost.</summary>
public sealed class BaseHealingModifier : BaseDurationModifier
{
    // Not reset between units.
    private readonly Accumulator healTime = new() { total = Utils.RATE_HEAL_TIME };

    private float healthToHeal;
    private float healPerTick;
    private TargetableBehaviour? targetTargetable;

    public void Configure(Template? effectControllerTemplate, float duration, float totalHealth)
    {
        Configure(effectControllerTemplate, duration);
        healthToHeal = totalHealth;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        targetTargetable = modifiers.Get<TargetableBehaviour>();
        healPerTick = Duration.total > 0 ? healthToHeal * healTime.total / Duration.total : 0;
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        healTime.Increase(Time.Delta);
        if (healTime.IsFull())
        {
            Heal();
            healTime.Reset();
        }
        base.OnUpdated(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        targetTargetable = null;
        base.OnRemoved(modifiers);
    }

    private void Heal()
    {
        var health = targetTargetable == null ? null : targetTargetable.health;
        if (health != null && health.IsAlive() && !health.IsFull()) health.Heal(healPerTick);
    }
}
