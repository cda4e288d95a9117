namespace Quellmarch.Foundation;

/// <summary>Changes a value for a while and then restores the earlier one.</summary>
public interface RestoreableValue<T>
{
    void Set(T value);
    void RestorePrevious();
}

/// <summary>Restores the original value, no matter how often it was set in between.</summary>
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

/// <summary>Undoes the calls of <see cref="Set"/> one by one, the last one first.</summary>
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

/// <summary>Enables or disables a component, and can undo the last switch.</summary>
public class ComponentState
{
    private bool previousValue;

    /// <summary>Has to be set before use.</summary>
    public Component Component { get; set; } = null!;

    public void SetEnabled(bool enabled)
    {
        previousValue = Component.Enabled;
        Component.Enabled = enabled;
    }

    public void RestoreValue() => Component.Enabled = previousValue;
}
