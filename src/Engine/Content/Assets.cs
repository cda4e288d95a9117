using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Content;

/// <summary>
/// Finds the game's assets by name: texts by path, everything else by pack, type and the last part of its name. Missing and
/// damaged assets are null; damaged ones are also logged.
/// </summary>
public static class Assets
{
    private static readonly string[] textExtensions = [".plist", ".txt", ".json", ".xml", ""];
    private static readonly Dictionary<Type, (string Extension, Func<string, IAsset> Read)> kinds = [];

    private static ContentLibrary? library;

    static Assets()
    {
        Register(".txt", path => new TextAsset(Path.GetFileNameWithoutExtension(path), File.ReadAllText(path)));
        Register(PixelFile.Extension, PixelFile.ReadTexture);
        Register(SoundFile.Extension, SoundFile.ReadClip);
    }

    /// <summary>Has a folder for each pack.</summary>
    public static string PackFolder { get; set; } = GameFolders.Packs;

    /// <summary>Folders in which texts are found by path, in this order: texts that people write, then those that the workshop makes.</summary>
    public static List<string> TextFolders { get; } =
        [GameFolders.Content, Path.Combine(GameFolders.Content, "texts"), Path.Combine(GameFolders.Packs, "texts")];

    /// <summary>Makes a kind of asset loadable, given its file extension and how to read its files.</summary>
    public static void Register<T>(string extension, Func<string, T> read) where T : class, IAsset => kinds[typeof(T)] = (extension, read);

    /// <summary>Takes scenes, templates and data assets from this folder from now on.</summary>
    public static void OpenContent(string folder)
    {
        library = new ContentLibrary(folder, problem => Log.Error(problem.ToString()));
        Scenes.Source = new SceneFiles(library);
    }

    /// <summary>Templates and data assets are in no pack, so they are found whichever pack is named.</summary>
    public static T? Load<T>(string pack, string name) where T : class, IAsset
    {
        if (typeof(T) == typeof(Template)) return Content.Template(name) as T ?? Content.Template(LastPart(name)) as T;
        if (typeof(DataAsset).IsAssignableFrom(typeof(T))) return (T?)Content.Data(LastPart(name), typeof(T));
        if (!kinds.TryGetValue(typeof(T), out var kind)) throw new ArgumentException($"Nobody knows how to load a {typeof(T).Name}.");
        var path = Path.Combine(PackFolder, pack, LastPart(name) + kind.Extension);
        if (!File.Exists(path)) return null;
        try { return (T)kind.Read(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"{typeof(T).Name} \"{name}\" can't be loaded: {e.Message}");
            return null;
        }
    }

    /// <summary>Loads over several frames, so that the game continues meanwhile.</summary>
    public static AssetLoad<T> LoadOverFrames<T>(string pack, params IEnumerable<string> names) where T : class, IAsset
    {
        var load = new AssetLoad<T>(pack, [.. names]);
        AssetLoads.Begin(load);
        return load;
    }

    /// <summary>A template by its path in content/templates.</summary>
    public static Template? LoadTemplate(string path) => Content.Template(path);

    /// <summary>For fields that name an asset without its pack.</summary>
    internal static IAsset? FindInAnyPack(Type type, string name)
    {
        if (!kinds.TryGetValue(type, out var kind) || !Directory.Exists(PackFolder)) return null;
        foreach (var pack in Directory.EnumerateDirectories(PackFolder))
        {
            var path = Path.Combine(pack, name + kind.Extension);
            if (File.Exists(path)) return kind.Read(path);
        }
        return null;
    }

    /// <summary>The text at that path. The file extension may be left out.</summary>
    public static TextAsset? LoadText(string path)
    {
        foreach (var folder in TextFolders)
            foreach (var extension in textExtensions)
            {
                var file = Path.Combine(folder, path + extension);
                if (File.Exists(file)) return new TextAsset(path, File.ReadAllText(file));
            }
        return null;
    }

    /// <summary>All texts directly in a folder, such as the game's languages, sorted by name.</summary>
    public static List<TextAsset> LoadTexts(string folder) =>
    [
        .. TextFolders.Select(root => Path.Combine(root, folder)).Where(Directory.Exists).SelectMany(Directory.EnumerateFiles)
            .Where(file => textExtensions.Contains(Path.GetExtension(file)))
            .Select(file => Path.GetFileNameWithoutExtension(file)).Distinct().Order(StringComparer.Ordinal)
            .Select(name => LoadText($"{folder}/{name}")!),
    ];

    private static ContentLibrary Content
    {
        get
        {
            if (library == null) OpenContent(GameFolders.Content);
            return library!;
        }
    }

    private static string LastPart(string name) => name[(name.LastIndexOf('/') + 1)..];
}
