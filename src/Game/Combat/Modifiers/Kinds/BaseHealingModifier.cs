using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Gives health back, spread evenly over its time. What a unit at full health doesn't need is lost.</summary>
public class BaseHealingModifier : BaseDurationModifier
{
    // Its phase carries over from one unit to the next.
    private readonly Accumulator _healTime = new() { total = Utils.RATE_HEAL_TIME };

    private float _healthToHeal;
    private float _healPerTick;
    private TargetableBehaviour? _targetTargetable;

    public void Configure(Template? effectControllerTemplate, float duration, float totalHealth)
    {
        Configure(effectControllerTemplate, duration);
        _healthToHeal = totalHealth;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        _targetTargetable = modifiers.Get<TargetableBehaviour>();
        _healPerTick = Duration.total > 0 ? _healthToHeal * _healTime.total / Duration.total : 0;
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        _healTime.Increase(Time.Delta);
        if (_healTime.IsFull())
        {
            Heal();
            _healTime.Reset();
        }
        base.OnUpdated(modifiers);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        _targetTargetable = null;
        base.OnRemoved(modifiers);
    }

    private void Heal()
    {
        var health = _targetTargetable == null ? null : _targetTargetable.health;
        if (health != null && health.IsAlive() && !health.IsFull()) health.Heal(_healPerTick);
    }
}
