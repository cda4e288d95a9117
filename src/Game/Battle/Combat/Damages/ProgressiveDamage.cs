namespace Quellmarch.Combat;

/// <summary>
/// Damage that increases while the attacker stays on one target: from the minimum to the maximum, in steps. If the time is 0, it is
/// at the maximum immediately.
/// </summary>
public sealed class ProgressiveDamage
{
    private readonly Damage m_Damage = new();
    private readonly Accumulator increment = new();
    private float totalTime;
    private float elapsed;

    /// <summary>Increases over the total time, with one step per increment time.</summary>
    public void Configure(float totalTime, float incrementTime, Damage damage)
    {
        elapsed = 0;
        this.totalTime = totalTime;
        increment.total = incrementTime;
        increment.Reset();
        m_Damage.SetDamage(damage);
    }

    /// <summary>Returns to the minimum.</summary>
    public void Reset(Damage damage)
    {
        elapsed = 0;
        increment.Deplete();
        SetTo(damage);
    }

    /// <summary>Returns true if the damage has changed.</summary>
    public bool UpdateDamage(float dt, Damage damage)
    {
        increment.Increase(dt);
        if (!increment.IsFull()) return false;
        increment.Reset();
        elapsed += Math.Max(increment.total, dt);
        SetTo(damage);
        return true;
    }

    public float GetCurrentTime() => increment.current;

    private void SetTo(Damage damage)
    {
        var grown = totalTime > 0 ? Math.Min(elapsed / totalTime, 1) : 1;
        damage.minDamage = damage.maxDamage = float.Lerp(m_Damage.minDamage, m_Damage.maxDamage, grown);
    }
}
