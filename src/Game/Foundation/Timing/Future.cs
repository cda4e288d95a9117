namespace Quellmarch.Foundation;

public enum FutureState
{
    Processing = 0,
    Success = 1,
    Failure = 2,
}

/// <summary>The result of a service call that takes a while. Whoever waits asks for its state.</summary>
public interface IFuture<out T>
{
    FutureState State { get; }

    /// <summary>Has a meaning once the state is success; a failed service may leave something too.</summary>
    T? GetResult();
}

/// <summary>The service's side: it returns this at once and fills it in later.</summary>
public class Future<T> : IFuture<T>
{
    public T? result;
    public FutureState state;

    public virtual FutureState State => state;
    public virtual T? GetResult() => result;
}
