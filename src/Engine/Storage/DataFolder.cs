namespace Quellmarch.Engine.Storage;

public enum FolderClaim { Ours, UsedByAnotherGame, Unusable }

/// <summary>
/// The folder for everything that must last: stored settings, savegames, reports. Until the host program names the
/// player's own, it is an empty one that goes with the process, so tests and headless runs touch nobody's data.
/// </summary>
public static class DataFolder
{
    private static readonly int[] SharingViolations = [unchecked((int)0x80070020), 11, 35]; // Windows, Linux, macOS

    private static string? path;
    private static FileStream? claim;

    public static string Path => path ??= MakeTemporary();

    /// <summary>Where this system keeps the data of a user's programs.</summary>
    public static string PlayersOwn(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        // An account without a home has no such place.
        return System.IO.Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, program);
    }

    /// <summary>
    /// From now on data and stored settings lie there. Only one running game can have a folder: two would each write all they
    /// know over what the other has stored. Keys of stored settings begin with the owner's name.
    /// </summary>
    public static FolderClaim Use(string folder, string owner = "")
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The folder {folder} can't be used, so nothing of this game will be kept: {e.Message}");
            StoredSettings.Tell(StorageNews.CannotKeep);
            return FolderClaim.Unusable;
        }
        if (!TryClaim(System.IO.Path.Combine(folder, "in-use"))) return FolderClaim.UsedByAnotherGame;
        path = folder;
        StoredSettings.Open(folder, owner);
        return FolderClaim.Ours;
    }

    // The system frees the file when the process ends, however it ends. That the file exists means nothing.
    private static bool TryClaim(string file)
    {
        claim?.Dispose();
        claim = null;
        try
        {
            claim = new FileStream(file, FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException e) when (SharingViolations.Contains(e.HResult))
        {
            return false;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // Nobody can write here: what lies in the folder is still read, and the first change tells the player.
        }
        return true;
    }

    private static string MakeTemporary()
    {
        var folder = Directory.CreateTempSubdirectory("quellmarch-").FullName;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            try { Directory.Delete(folder, recursive: true); }
            catch (IOException) { /* somebody still looks at it; the system clears its temporary files */ }
        };
        return folder;
    }
}
