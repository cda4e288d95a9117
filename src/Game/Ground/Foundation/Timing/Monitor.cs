namespace Quellmarch.Foundation;

/// <summary>
/// Checks a value in every frame and reports when it has changed enough. Smaller changes don't update the reference value, so a slow
/// drift is eventually reported too.
/// </summary>
public abstract class Monitor<T>(T initial)
{
    private T t = initial;
    private bool wasChanged;

    public void Update(T value)
    {
        wasChanged = Changed(value, t);
        if (wasChanged) t = value;
    }

    /// <summary>The result of the last update.</summary>
    public bool WasChanged() => wasChanged;

    public T GetCurrentValue() => t;

    /// <summary>Sets the value without reporting a change.</summary>
    public void SetCurrentValue(T value)
    {
        t = value;
        wasChanged = false;
    }

    protected abstract bool Changed(T a, T b);
}

public sealed class IntMonitor(int initial) : Monitor<int>(initial)
{
    protected override bool Changed(int a, int b) => a != b;
}

public sealed class BoolMonitor(bool initial) : Monitor<bool>(initial)
{
    protected override bool Changed(bool a, bool b) => a != b;
}

public sealed class FloatMonitor(float initial, float epsilon = 0.01f) : Monitor<float>(initial)
{
    protected override bool Changed(float a, float b) => Math.Abs(a - b) > epsilon;
}

public sealed class Vector2Monitor(Vector2 initial, float epsilon = 1) : Monitor<Vector2>(initial)
{
    protected override bool Changed(Vector2 a, Vector2 b) => Vector2.DistanceSquared(a, b) > epsilon * epsilon;
}
