using System.IO;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Services;

/// <summary>
/// Passes a link from a second start of the program to the running game, through a file in the shared data folder that only this user
/// can write to. If the first game has just ended, the next start finds the file.
/// </summary>
public static class PassedLink
{
    private const string FileName = "link";

    /// <summary>Leaves a link for the game that uses this folder.</summary>
    public static void Leave(string folder, string link)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            File.WriteAllText(file + ".new", link);
            File.Move(file + ".new", file, overwrite: true); // so the file is never incomplete
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The link can't be passed on to the running game: {e.Message}");
        }
    }

    /// <summary>Null if there is none.</summary>
    public static string? TryTake()
    {
        var file = Path.Combine(DataFolder.Path, FileName);
        if (!File.Exists(file)) return null;
        try
        {
            var link = File.ReadAllText(file);
            File.Delete(file);
            return link;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return null; // the next attempt will find it
        }
    }
}
