using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>
/// Damage that grows while its dealer holds on to a target: from the minimum to the maximum, in steps. Without a time it is the
/// maximum at once.
/// </summary>
public class ProgressiveDamage
{
    private readonly Damage m_Damage = new();
    private readonly Accumulator increment = new();
    private float totalTime;
    private float elapsed;

    /// <summary>Grows over the total time, once every increment time.</summary>
    public void Configure(float totalTime, float incrementTime, Damage damage)
    {
        elapsed = 0;
        this.totalTime = totalTime;
        increment.total = incrementTime;
        increment.Reset();
        m_Damage.SetDamage(damage);
    }

    /// <summary>Back to the minimum.</summary>
    public void Reset(Damage damage)
    {
        elapsed = 0;
        increment.Deplete();
        SetTo(damage);
    }

    /// <summary>True when the damage was set anew.</summary>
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
