namespace Quellmarch.Engine;

/// <summary>An action together with its argument, so that callers can cache the action and don't need a closure.</summary>
internal readonly struct Callback
{
    private readonly Delegate? action;
    private readonly object? argument;
    private readonly Action<Delegate, object?>? invoke;

    private Callback(Delegate action, object? argument, Action<Delegate, object?> invoke) =>
        (this.action, this.argument, this.invoke) = (action, argument, invoke);

    public static Callback Of(Action action) => new(action, null, static (a, _) => ((Action)a)());

    public static Callback Of<T>(Action<T> action, T argument) => new(action, argument, static (a, x) => ((Action<T>)a)((T)x!));

    public void Invoke(EngineObject? where)
    {
        if (invoke == null) return;
        try { invoke(action!, argument); }
        catch (Exception e) { Log.Exception(e, where); }
    }
}
