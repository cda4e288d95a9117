namespace Quellmarch.Engine.Storage;

/// <summary>
/// The folder for everything that must last: stored settings, savegames, reports. Until the host program names the
/// player's own, it is an empty one that goes with the process, so tests and headless runs touch nobody's data.
/// </summary>
public static class DataFolder
{
    private static string? path;

    public static string Path => path ??= MakeTemporary();

    /// <summary>From now on data and stored settings lie where this system keeps those of a user's programs.</summary>
    public static void UsePlayersOwn(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        // An account without a home has no such place.
        Use(System.IO.Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, program));
    }

    public static void Use(string folder)
    {
        try { Directory.CreateDirectory(folder); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The folder {folder} can't be used, so nothing of this game will be kept: {e.Message}");
            return;
        }
        path = folder;
        StoredSettings.Open(folder);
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
