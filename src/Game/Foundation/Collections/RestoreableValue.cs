using Quellmarch.Engine;

namespace Quellmarch.Foundation;

/// <summary>Changes a value for a while and puts the earlier one back.</summary>
public interface RestoreableValue<T>
{
    void Set(T value);
    void RestorePrevious();
}

/// <summary>Restores the value it was made with, whatever was set since.</summary>
public class RestoreableValueDelegate<T> : RestoreableValue<T>
{
    private readonly T t;
    private readonly Action<T> setter;

    public RestoreableValueDelegate(T t, Action<T> setter)
    {
        this.t = t;
        this.setter = setter;
        setter(t);
    }

    public virtual void Set(T other) => setter(other);
    public virtual void RestorePrevious() => setter(t);
}

/// <summary>Restores step by step what each <see cref="Set"/> replaced.</summary>
public class RestoreableStackValueDelegate<T>(Func<T> getter, Action<T> setter) : RestoreableValue<T>
{
    private readonly Stack<T> stackedValue = [];

    public virtual void Set(T other)
    {
        stackedValue.Push(getter());
        setter(other);
    }

    public virtual void RestorePrevious()
    {
        if (stackedValue.TryPop(out var previous)) setter(previous);
    }
}

/// <summary>Switches a component and later back to what it was before the last switch.</summary>
public class ComponentState
{
    private bool previousValue;

    /// <summary>To be set before use.</summary>
    public Component Component { get; set; } = null!;

    public void SetEnabled(bool enabled)
    {
        previousValue = Component.Enabled;
        Component.Enabled = enabled;
    }

    public void RestoreValue() => Component.Enabled = previousValue;
}
