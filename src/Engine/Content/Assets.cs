using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Content;

/// <summary>
/// Finds by name what the game loads: texts by path, all else by pack, type and the last part of its name.
/// What is missing is null; what is damaged raises an error that names the file.
/// </summary>
public static class Assets
{
    private static readonly string[] TextExtensions = [".plist", ".txt", ".json", ".xml", ""];
    private static readonly Dictionary<Type, (string Extension, Func<string, IAsset> Read)> Kinds = [];

    static Assets()
    {
        Register(".txt", path => new TextAsset(Path.GetFileNameWithoutExtension(path), File.ReadAllText(path)));
        Register(PixelFile.Extension, PixelFile.ReadTexture);
    }

    /// <summary>Holds a folder for each pack.</summary>
    public static string PackFolder { get; set; } = GameFolders.Packs;

    /// <summary>Folders in which texts lie by their paths, asked in order: those that people write, then those that the workshop makes.</summary>
    public static List<string> TextFolders { get; } = [GameFolders.Content, Path.Combine(GameFolders.Packs, "texts")];

    /// <summary>Makes a kind of asset loadable: its files end like that and are read like that.</summary>
    public static void Register<T>(string extension, Func<string, T> read) where T : class, IAsset => Kinds[typeof(T)] = (extension, read);

    public static T? Load<T>(string pack, string name) where T : class, IAsset
    {
        if (!Kinds.TryGetValue(typeof(T), out var kind)) throw new ArgumentException($"Nobody knows how to load a {typeof(T).Name}.");
        var path = Path.Combine(PackFolder, pack, name[(name.LastIndexOf('/') + 1)..] + kind.Extension);
        return File.Exists(path) ? (T)kind.Read(path) : null;
    }

    /// <summary>The text at that path, which may leave out the file's ending.</summary>
    public static TextAsset? LoadText(string path)
    {
        foreach (var folder in TextFolders)
            foreach (var extension in TextExtensions)
            {
                var file = Path.Combine(folder, path + extension);
                if (File.Exists(file)) return new TextAsset(path, File.ReadAllText(file));
            }
        return null;
    }
}
