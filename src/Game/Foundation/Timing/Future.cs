namespace Quellmarch.Foundation;

public enum FutureState
{
    Processing = 0,
    Success = 1,
    Failure = 2,
}

/// <summary>The result of a service call that takes a while. Callers check its state.</summary>
public interface IFuture<out T>
{
    FutureState State { get; }

    /// <summary>Only valid when the state is success, although a failed service can leave a result too.</summary>
    T? GetResult();
}

/// <summary>The side of the service, which returns this immediately and completes it later.</summary>
public class Future<T> : IFuture<T>
{
    public T? result;
    public FutureState state;

    public virtual FutureState State => state;
    public virtual T? GetResult() => result;
}
