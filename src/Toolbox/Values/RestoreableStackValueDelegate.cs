namespace Quellmarch.Toolbox;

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
