namespace Quellmarch.Engine.Storage;

/// <summary>
/// The folder for everything that must last: stored settings, savegames, reports. Until the host program sets the player's own
/// folder, it is an empty one that disappears with the process, so that tests and runs without a window touch nobody's data.
/// </summary>
public static class DataFolder
{
    private static string? path;
    private static FolderLock? folderLock;

    public static string Path => path ??= MakeTemporary();

    /// <summary>Where this system keeps a user's program data.</summary>
    public static string PlayersOwn(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
        // An account without a home folder has no such place.
        return System.IO.Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, program);
    }

    /// <summary>
    /// Keeps data and stored settings in this folder from now on, as soon as it can be written to. False when another running
    /// game uses the folder: then its settings are read, because they have the player's language. Keys of stored settings begin
    /// with the owner's name.
    /// </summary>
    public static bool Use(string folder, string owner = "")
    {
        folderLock?.Dispose();
        folderLock = new FolderLock(folder);
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // the first write tells the player, and is tried again
        }
        if (!folderLock.TryTake())
        {
            StoredSettings.Peek(folder, owner);
            return false;
        }
        path = folder;
        StoredSettings.Open(folder, owner, folderLock);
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
