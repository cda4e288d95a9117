using System.Threading.Tasks;

namespace Quellmarch.Services;

/// <summary>Sends requests to servers. The answers are processed between two frames of the game.</summary>
public static class ServerRequests
{
    /// <summary>
    /// Starts in the next frame. The request succeeds only if the whole answer can be read; otherwise the last argument receives the
    /// reason.
    /// </summary>
    public static Future<T> Send<T>(Component runner, Func<Task<ServerAnswer>> ask, Func<ServerAnswer, T> read, Action<string> failed)
    {
        var future = new Future<T> { state = FutureState.Processing };
        Work.Start(runner, Follow(future, ask, read, failed));
        return future;
    }

    private static IEnumerator<Wait> Follow<T>(Future<T> future, Func<Task<ServerAnswer>> ask, Func<ServerAnswer, T> read, Action<string> failed)
    {
        yield return Wait.Frame;
        var asking = Guarded();
        while (!asking.IsCompleted) yield return Wait.Frame;
        try
        {
            future.result = read(asking.GetAwaiter().GetResult());
            future.state = FutureState.Success;
        }
        catch (Exception e)
        {
            future.state = FutureState.Failure;
            failed(e.Message);
        }

        async Task<ServerAnswer> Guarded() => await ask().ConfigureAwait(false); // an exception thrown before the first await counts as a result too
    }
}
