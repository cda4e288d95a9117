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
