using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Content;

/// <summary>
/// Finds by name what the game loads: texts by path, all else by pack, type and the last part of its name.
/// What is missing is null; so is what is damaged, which is logged.
/// </summary>
public static class Assets
{
    private static readonly string[] TextExtensions = [".plist", ".txt", ".json", ".xml", ""];
    private static readonly Dictionary<Type, (string Extension, Func<string, IAsset> Read)> Kinds = [];

    private static ContentLibrary? library;

    static Assets()
    {
        Register(".txt", path => new TextAsset(Path.GetFileNameWithoutExtension(path), File.ReadAllText(path)));
        Register(PixelFile.Extension, PixelFile.ReadTexture);
        Register(SoundFile.Extension, SoundFile.ReadClip);
    }

    /// <summary>Holds a folder for each pack.</summary>
    public static string PackFolder { get; set; } = GameFolders.Packs;

    /// <summary>Folders in which texts lie by their paths, asked in order: those that people write, then those that the workshop makes.</summary>
    public static List<string> TextFolders { get; } =
        [GameFolders.Content, Path.Combine(GameFolders.Content, "texts"), Path.Combine(GameFolders.Packs, "texts")];

    /// <summary>Makes a kind of asset loadable: its files end like that and are read like that.</summary>
    public static void Register<T>(string extension, Func<string, T> read) where T : class, IAsset => Kinds[typeof(T)] = (extension, read);

    /// <summary>Takes scenes, templates and data assets from this folder from now on.</summary>
    public static void OpenContent(string folder)
    {
        library = new ContentLibrary(folder, problem => Log.Error(problem.ToString()));
        Scenes.Source = new SceneFiles(library);
    }

    /// <summary>Templates and data assets lie in no pack: they are found whichever is named.</summary>
    public static T? Load<T>(string pack, string name) where T : class, IAsset
    {
        if (typeof(T) == typeof(Template)) return Content.Template(name) as T ?? Content.Template(LastPart(name)) as T;
        if (typeof(DataAsset).IsAssignableFrom(typeof(T))) return (T?)Content.Data(LastPart(name), typeof(T));
        if (!Kinds.TryGetValue(typeof(T), out var kind)) throw new ArgumentException($"Nobody knows how to load a {typeof(T).Name}.");
        var path = Path.Combine(PackFolder, pack, LastPart(name) + kind.Extension);
        if (!File.Exists(path)) return null;
        try { return (T)kind.Read(path); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Error($"{typeof(T).Name} \"{name}\" can't be loaded: {e.Message}");
            return null;
        }
    }

    /// <summary>The same over several frames, so that the game goes on meanwhile.</summary>
    public static AssetLoad<T> LoadOverFrames<T>(string pack, params IEnumerable<string> names) where T : class, IAsset
    {
        var load = new AssetLoad<T>(pack, [.. names]);
        AssetLoads.Begin(load);
        return load;
    }

    /// <summary>A template by its path below content/templates.</summary>
    public static Template? LoadTemplate(string path) => Content.Template(path);

    /// <summary>For fields that name an asset: they don't say in which pack it lies.</summary>
    internal static IAsset? FindInAnyPack(Type type, string name)
    {
        if (!Kinds.TryGetValue(type, out var kind) || !Directory.Exists(PackFolder)) return null;
        foreach (var pack in Directory.EnumerateDirectories(PackFolder))
        {
            var path = Path.Combine(pack, name + kind.Extension);
            if (File.Exists(path)) return kind.Read(path);
        }
        return null;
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

    /// <summary>All texts that lie directly in a folder, such as the languages of the game, in the order of their names.</summary>
    public static List<TextAsset> LoadTexts(string folder) =>
    [
        .. TextFolders.Select(root => Path.Combine(root, folder)).Where(Directory.Exists).SelectMany(Directory.EnumerateFiles)
            .Where(file => TextExtensions.Contains(Path.GetExtension(file)))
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
