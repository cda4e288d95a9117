using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Program;

/// <summary>Pictures and sounds aren't part of the repository: the program makes those that are missing or older than their source.</summary>
internal static class GamePacks
{
    /// <summary>Whatever can't be made is logged, and the game runs without it.</summary>
    public static void BringUpToDate()
    {
        var builder = new PackBuilder(GameFolders.Packs, PackMakers.All)
        {
            Starting = () => Console.WriteLine("Making pictures and sounds. Later only what has changed is made again."),
            Waiting = () => Console.WriteLine("Another copy of the game is making pictures and sounds: waiting for it."),
        };
        try
        {
            builder.Build();
        }
        catch (AggregateException e)
        {
            foreach (var failure in e.InnerExceptions) Log.Error(failure.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The packs can't be written: {e.Message}");
        }
    }
}
