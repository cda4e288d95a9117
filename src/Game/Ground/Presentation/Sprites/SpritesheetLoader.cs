using System.IO;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Loads and owns the sheets in a scene's list, and single ones on request.</summary>
public sealed class SpritesheetLoader
{
    private const string KEY_INCLUDES = "includes";
    private const string KEY_SPRITESHEETS = "spritesheets";

    private readonly SpriteSheetLoaderTool tool = new();
    private readonly List<SpriteCollection> loadedSpriteSheets = [];
    private readonly List<string> loadedSpriteSheetNames = [];
    private readonly HashSet<string> spriteNames = [];

    /// <summary>Which of the two sets of sheets is loaded, and from where.</summary>
    public struct Configuration
    {
        public string scalingVariant;
        public float pixelsPerMeter;
        public string rootFolder;
    }

    public Configuration CurrentConfiguration { get; set; }

    public ISpritesheetAssetProvider AssetProvider { get; set; } = null!;

    /// <summary>Builds the sheets of a list, given as a text or a path. <see cref="Load"/> then adds them to the sprite cache.</summary>
    public void Initialize(TextAsset? spritesheetAsset, string spritesheetListPlist)
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log("SpritesheetLoaderAwake - " + loadedSpriteSheets.Count);
        var names = new List<string>();
        if (spritesheetAsset != null) CollectNames(spritesheetAsset, names, []);
        else CollectNames(spritesheetListPlist, names, []);
        foreach (var name in names) Build(name + CurrentConfiguration.scalingVariant);
    }

    /// <summary>Adds all sprites to the cache.</summary>
    public void Load()
    {
        foreach (var sheet in loadedSpriteSheets) SpriteCache.Instance.LoadSpriteSheet(sheet);
    }

    /// <summary>Loads one more sheet and adds its sprites. Does nothing if it is already loaded.</summary>
    public void LoadSpritesheet(string spritesheetName)
    {
        var fullName = spritesheetName + CurrentConfiguration.scalingVariant;
        if (loadedSpriteSheetNames.Contains(fullName)) return;
        SpriteCache.Instance.LoadSpriteSheet(Build(fullName));
    }

    /// <summary>Removes all sprites of this loader from the cache.</summary>
    public void Unload() => SpriteCache.Instance.UnloadSprites(spriteNames);

    public void Destroy()
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log($"SpritesheetLoader: Unloading {loadedSpriteSheets.Count} spritesheets.");
        foreach (var sheet in loadedSpriteSheets)
        {
            if (EngineLog.IsLogEnabled) EngineLog.Log($"SpritesheetLoader: Unloading spritesheet {sheet.Name}.");
            sheet.Unload();
        }
        loadedSpriteSheets.Clear();
        spriteNames.Clear();
    }

    public void OnDestroy()
    {
        if (EngineLog.IsLogEnabled) EngineLog.Log("SpritesheetLoader: Unloading assets.");
        Unload();
        Destroy();
    }

    private SpriteCollection Build(string fullName)
    {
        var loaded = tool.Load(AssetProvider, CurrentConfiguration.pixelsPerMeter, CurrentConfiguration.rootFolder, fullName);
        var sheet = SpriteCache.Instance.Recognise(loaded);
        foreach (var sprite in sheet.Definitions)
            if (!spriteNames.Add(sprite.Name)) Log.Warning("SpriteSheetLoader: Found Duplicate - " + sprite.Name);
        loadedSpriteSheets.Add(sheet);
        loadedSpriteSheetNames.Add(fullName);
        return sheet;
    }

    /// <summary>Adds the included lists first, in order, and then the list's own entries. <paramref name="open"/> contains the lists that led here.</summary>
    private static void CollectNames(string path, List<string> names, List<string> open)
    {
        var failure = "SpritesheetLoader: Could not load plist with spritesheets: " + path;
        if (open.Contains(path)) throw new ListCycleException(failure, open, path);
        open.Add(path);
        try
        {
            var list = Assets.LoadText(path) ?? throw new FileNotFoundException("There is no text at " + path);
            CollectNames(list, names, open);
        }
        catch (Exception e) when (e is not ListCycleException)
        {
            throw new InvalidOperationException(failure, e);
        }
        open.Remove(path);
    }

    private static void CollectNames(TextAsset asset, List<string> names, List<string> open)
    {
        var root = new PListParser(asset.Text).GetPList()
            ?? throw new InvalidOperationException("SpritesheetLoader: Could not load plist with spritesheets: " + asset.Name);
        if (root.TryGetValue(KEY_INCLUDES, out var includes))
            foreach (var include in includes.DictValue!.AsDictionary.Keys) CollectNames(include, names, open);
        if (root.TryGetValue(KEY_SPRITESHEETS, out var sheets)) names.AddRange(sheets.DictValue!.AsDictionary.Keys);
    }
}
