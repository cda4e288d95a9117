using System.IO;
using Quellmarch.Engine;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Services;

/// <summary>
/// The way of a link from a second start to the running game: a file in the folder that both know, and that only this user can
/// write to. If the first game has just ended, the next start finds it.
/// </summary>
public static class PassedLink
{
    private const string FileName = "link";

    /// <summary>For the game that is using that folder.</summary>
    public static void Leave(string folder, string link)
    {
        var file = Path.Combine(folder, FileName);
        try
        {
            File.WriteAllText(file + ".new", link);
            File.Move(file + ".new", file, overwrite: true); // whole or not at all
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The link can't be passed on to the running game: {e.Message}");
        }
    }

    /// <summary>Null when there is none.</summary>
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
            return null; // the next look finds it
        }
    }
}
