namespace Quellmarch.Foundation;

/// <summary>
/// The game's standard timer and charge. Any excess of an increase is kept as the remnant, and the next period starts from it. So a
/// timer keeps its pace no matter how long the steps are.
/// </summary>
public sealed class Accumulator
{
    public float total;
    public float current;
    [PerUse] private float remnant;

    public void Increase(float value)
    {
        if (current >= total)
        {
            current = total;
            return;
        }
        current += value;
        if (current <= total) return;
        remnant = current - total;
        current = total;
    }

    public void Decrease(float value)
    {
        current -= value;
        if (current > 0) return;
        current = 0;
        remnant = 0;
    }

    public bool IsFull() => current >= total;

    /// <summary>Whether it is at the start of its period. After an overflow, that isn't 0.</summary>
    public bool IsEmpty() => total > 0 && current == remnant;

    /// <summary>
    /// Starts the next period with the excess of the last overflow, which isn't cleared. For a clean start use <see cref="Deplete"/>.
    /// </summary>
    public void Reset() => current = Math.Min(remnant, total);

    public void Reset(float value) => current = value;

    public void Fill() => current = total;

    public void Deplete() => current = 0;

    public float GetAlpha() => total > 0 ? current / total : 1;

    public int GetPercentage() => total > 0 ? (int)MathF.Round(current / total * 100) : 100;
}

public static class AccumulatorExtensionMethods
{
    /// <summary>Advances the timer. When it is full, it runs the action and starts the next period.</summary>
    public static bool CallOnFull(this Accumulator accumulator, float dt, Action action) => accumulator.CallOnFull(dt, reset: true, action);

    /// <summary>Advances the timer. When it is full, returns true and starts the next period.</summary>
    public static bool IsDue(this Accumulator accumulator, float dt)
    {
        accumulator.Increase(dt);
        if (!accumulator.IsFull()) return false;
        accumulator.Reset();
        return true;
    }

    public static bool CallOnFull(this Accumulator accumulator, float dt, bool reset, Action action)
    {
        accumulator.Increase(dt);
        if (!accumulator.IsFull()) return false;
        action();
        if (reset) accumulator.Reset();
        return true;
    }

    public static void Randomize(this Accumulator accumulator) => accumulator.current = Rng.Range(0f, accumulator.total);
}
