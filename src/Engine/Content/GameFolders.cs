namespace Quellmarch.Engine.Content;

/// <summary>Where the game's files are: in the project, or next to the program if it was copied elsewhere.</summary>
public static class GameFolders
{
    private static readonly string root = FindRoot();

    /// <summary>Scenes, templates, texts: everything that people write.</summary>
    public static string Content { get; } = Path.Combine(root, "content");

    /// <summary>Sheets, sounds, ground pictures: everything that the workshop makes.</summary>
    public static string Packs { get; } = Path.Combine(root, "artifacts", "packs");

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "scenes"))) return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
