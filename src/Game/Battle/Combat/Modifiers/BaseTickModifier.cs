namespace Quellmarch.Combat;

/// <summary>A modifier that acts at regular intervals.</summary>
public abstract class BaseTickModifier : BaseDurationModifier
{
    /// <summary>In seconds; has to be greater than 0.</summary>
    protected float _tickTime = Utils.RATE_MODIFIER_TIME;

    private float currentTickTime;

    /// <summary>The number of ticks since it was added or refreshed.</summary>
    protected int _currentTick;

    /// <summary>Returning false ends the modifier.</summary>
    public abstract bool OnTick();

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        currentTickTime = 0;
        _currentTick = 0;
    }

    public override void OnRefresh(ModifiersBehaviour modifiers)
    {
        base.OnRefresh(modifiers);
        _currentTick = 0;
    }

    public override void OnUpdated(ModifiersBehaviour modifiers)
    {
        if (Duration.total > 0) Tick(modifiers);
        if (IsOn(modifiers)) base.OnUpdated(modifiers);
    }

    private void Tick(ModifiersBehaviour modifiers)
    {
        currentTickTime += Time.Delta;
        while (currentTickTime >= _tickTime && IsOn(modifiers))
        {
            if (!OnTick())
            {
                Duration.Fill();
                return;
            }
            _currentTick++;
            currentTickTime -= _tickTime;
        }
    }
}
