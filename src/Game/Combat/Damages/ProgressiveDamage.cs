using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Damage that grows while its dealer holds on to a target: from the minimum to the maximum, in steps.</summary>
public class ProgressiveDamage
{
    private readonly Damage m_Damage = new();
    private readonly Accumulator increment = new();
    private float t;
    private float tIncrement;

    /// <summary>Grows over the total time, once every increment time.</summary>
    public void Configure(float totalTime, float incrementTime, Damage damage)
    {
        t = 0;
        tIncrement = incrementTime / totalTime;
        increment.total = incrementTime;
        increment.Reset();
        m_Damage.SetDamage(damage);
    }

    /// <summary>Back to the minimum.</summary>
    public void Reset(Damage damage)
    {
        t = 0;
        damage.minDamage = damage.maxDamage = m_Damage.minDamage;
    }

    /// <summary>True when the damage was set anew.</summary>
    public bool UpdateDamage(float dt, Damage damage)
    {
        increment.Increase(dt);
        if (!increment.IsFull()) return false;
        increment.Reset();
        t += tIncrement;
        damage.minDamage = damage.maxDamage = float.Lerp(m_Damage.minDamage, m_Damage.maxDamage, Math.Min(t, 1));
        return true;
    }

    public float GetCurrentTime() => increment.current;
}
