using System.Diagnostics.CodeAnalysis;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Settings;

namespace Quellmarch.Presentation;

/// <summary>The central place to find sprites and clips by name while the game runs.</summary>
public sealed class SpriteCache
{
    /// <summary>Whether sprites that share an area of a sheet are all represented by the first of them.</summary>
    public static bool ConsiderSheetPackerAliases = true;

    private static SpriteCache? activeInstance;

    // All sheets that were ever loaded, by name.
    private readonly Dictionary<string, SpriteCollection> knownSheets = [];
    private readonly Dictionary<string, Clip> knownClips = [];

    private NameSearch? search; // everything that this scene can need

    public readonly Dictionary<string, SpriteHandle> sprites = [];
    public readonly Dictionary<string, Clip> animations = [];

    static SpriteCache() => GameLoop.OnReset(() => activeInstance?.UnloadEverything());

    private SpriteCache() { }

    public static SpriteCache Instance => activeInstance ??= new SpriteCache();

    /// <summary>
    /// Whether the battle has begun. A sheet that has to be loaded after that is unexpected: it appears a moment later and is logged.
    /// </summary>
    public bool IsPrepared { get; set; }

    /// <summary>
    /// If an earlier scene has unloaded a sheet with this name, returns that same object with the new data. Templates and data assets
    /// outlive the scene in which they looked up a sprite, so their references stay valid in the next one.
    /// </summary>
    public SpriteCollection Recognise(SpriteCollection loaded)
    {
        if (!knownSheets.TryGetValue(loaded.Name, out var known) || !known.Texture.Unloaded) return knownSheets[loaded.Name] = loaded;
        known.TakeOver(loaded);
        return known;
    }

    /// <summary>The same for clips.</summary>
    public Clip Recognise(Clip loaded)
    {
        if (!knownClips.TryGetValue(loaded.Name, out var known) || known.GetType() != loaded.GetType()) return knownClips[loaded.Name] = loaded;
        known.CopyFrom(loaded);
        return known;
    }

    /// <summary>Adds all sprites of a sheet. A name that already exists causes an error.</summary>
    public void LoadSpriteSheet(SpriteCollection collection)
    {
        var aliases = new Dictionary<SpriteDefinition, SpriteDefinition>(SpriteAliasComparer.Instance);
        foreach (var definition in collection.Definitions)
        {
            var target = definition;
            if (ConsiderSheetPackerAliases && !aliases.TryAdd(definition, definition)) target = aliases[definition];
            try
            {
                sprites.Add(definition.Name, new SpriteHandle(collection, collection.IndexOf(target.Name)));
            }
            catch (ArgumentException e)
            {
                throw new InvalidOperationException("Failed to add twice the same sprite definition with name: " + definition.Name, e);
            }
        }
    }

    public void UnloadSpriteSheet(SpriteCollection collection)
    {
        foreach (var definition in collection.Definitions) sprites.Remove(definition.Name);
    }

    public void UnloadSprites(IEnumerable<string> names)
    {
        var before = sprites.Count;
        foreach (var name in names) sprites.Remove(name);
        if (EngineLog.IsLogEnabled)
            EngineLog.Log($"SpriteCache: Unloaded {before - sprites.Count} sprites, remaining in cache {sprites.Count}.");
    }

    public void UnloadAnimations(IEnumerable<string> names)
    {
        foreach (var name in names) animations.Remove(name);
    }

    public void UnloadEverything()
    {
        sprites.Clear();
        animations.Clear();
        (search, IsPrepared) = (null, false);
    }

    public SpriteHandle GetSprite(string name)
    {
        var sprite = Get(sprites, name, "Failed to get sprite ");
        Expect(sprite);
        return sprite;
    }

    /// <summary>Also suitable for cards and windows, whose pictures can appear a moment later.</summary>
    public bool TryGetSprite(string name, out SpriteHandle handle)
    {
        if (!sprites.TryGetValue(name, out handle)) return false;
        handle.Spritesheet!.Texture.Preload(mayComeLate: IsPrepared);
        return true;
    }

    public Clip GetAnimation(string name)
    {
        var clip = Get(animations, name, "Failed to get animation ");
        Expect(clip);
        return clip;
    }

    public bool TryGetAnimation(string name, [MaybeNullWhen(false)] out Clip clip)
    {
        if (!animations.TryGetValue(name, out clip)) return false;
        Expect(clip);
        return true;
    }

    /// <summary>
    /// Loads the pictures of everything in the scene and of everything that can result from it: what is thrown, left behind or called
    /// in. So nobody has to maintain a list.
    /// </summary>
    public void ExpectScene()
    {
        IsPrepared = false;
        search = new NameSearch(Expect, Enter);
        search.LookThroughScenes();
    }

    /// <summary>The same for copies of a template that the scene only knows by name.</summary>
    public void Expect(Template template) => search?.LookThrough(template);

    /// <summary>Loads the sprite's sheet if that hasn't happened yet. Requesting a sprite or clip by name does the same.</summary>
    public void Expect(SpriteHandle sprite)
    {
        if (sprite.Spritesheet is not { Texture: { IsExpected: false } texture } sheet) return;
        texture.Preload(mayComeLate: IsPrepared);
        if (IsPrepared) Log.Warning($"{sheet.Name} is read in the middle of the battle: nothing in the scene led to {sprite.GetSpriteDefinition().Name}.");
    }

    private void Expect(Clip clip)
    {
        foreach (var frame in clip.Frames) Expect(frame.Sprite);
    }

    private void Expect(string kind, string name)
    {
        if (kind == "clip") TryGetAnimation(name, out _);
        else if (kind == "sprite") TryGetSprite(name, out _);
    }

    private static bool Enter(DataAsset asset)
    {
        if (asset is ExoSkeletonDataAsset figure) figure.Prepare();
        return asset is not PlayerConfigurationDataAsset; // it lists everything a player can have, and a stage allows only some of it
    }

    private static T Get<T>(Dictionary<string, T> map, string name, string failure)
    {
        try
        {
            return map[name];
        }
        catch (KeyNotFoundException e)
        {
            throw new InvalidOperationException(failure + name, e);
        }
    }
}
