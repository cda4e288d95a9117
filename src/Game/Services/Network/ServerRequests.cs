using System.Threading.Tasks;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Services;

/// <summary>Questions to servers whose answers arrive between two frames of the game.</summary>
public static class ServerRequests
{
    /// <summary>Begins with the next frame. The answer counts only when all of it could be read; why it couldn't is told to the last argument.</summary>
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

        async Task<ServerAnswer> Guarded() => await ask().ConfigureAwait(false); // what it throws at once counts as its end, too
    }
}
