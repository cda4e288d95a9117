namespace Quellmarch.Engine.Content;

/// <summary>Where the game's files lie: in the project, or beside the program when it was copied elsewhere.</summary>
public static class GameFolders
{
    private static readonly string Root = FindRoot();

    /// <summary>Scenes, templates, texts: what people write.</summary>
    public static string Content { get; } = Path.Combine(Root, "content");

    /// <summary>Sheets, sounds, ground pictures: what the workshop makes.</summary>
    public static string Packs { get; } = Path.Combine(Root, "artifacts", "packs");

    private static string FindRoot()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "scenes"))) return folder.FullName;
        return AppContext.BaseDirectory;
    }
}
