namespace Quellmarch.Engine.Storage;

/// <summary>
/// The folder for everything that must last: stored settings, savegames, reports. Until the host program names the
/// player's own, it is an empty one that goes with the process, so tests and headless runs touch nobody's data.
/// </summary>
public static class DataFolder
{
    private static string? path;

    public static string Path
    {
        get => path ??= MakeTemporary();
        set
        {
            Directory.CreateDirectory(value);
            path = value;
        }
    }

    /// <summary>Where this system keeps the data of a user's programs.</summary>
    public static string OfPlayer(string program)
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create);
        // An account without a home has no such place.
        return System.IO.Path.Combine(home.Length > 0 ? home : AppContext.BaseDirectory, program);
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
