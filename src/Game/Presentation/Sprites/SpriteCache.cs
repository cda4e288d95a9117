using System.Diagnostics.CodeAnalysis;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Presentation;

/// <summary>The one place where every sprite and every clip of the running game is found by name.</summary>
public sealed class SpriteCache
{
    /// <summary>Sprites of one sheet that share a place in it answer as the first of them.</summary>
    public static bool ConsiderSheetPackerAliases = true;

    private static SpriteCache? activeInstance;

    // All that was ever loaded, by name.
    private readonly Dictionary<string, SpriteCollection> knownSheets = [];
    private readonly Dictionary<string, Clip> knownClips = [];

    private NameSearch? search; // what this scene leads to

    public readonly Dictionary<string, SpriteHandle> sprites = [];
    public readonly Dictionary<string, Clip> animations = [];
    public readonly Dictionary<string, AnimationDefinition> animationDefinitions = [];

    static SpriteCache() => GameLoop.OnReset(() => activeInstance?.UnloadEverything());

    private SpriteCache() { }

    public static SpriteCache Instance => activeInstance ??= new SpriteCache();

    /// <summary>The battle has begun: a sheet that is still to be read comes as a surprise. It shows a moment later and is told in the log.</summary>
    public bool IsPrepared { get; set; }

    /// <summary>The sprite names of an animation: a prefix and the numbers of its first and last frame.</summary>
    public readonly record struct AnimationDefinition(string Prefix, int From, int To);

    /// <summary>
    /// Gives back the sheet of that name that an earlier scene had unloaded, filled anew. Templates and data assets outlive the scene
    /// in which they looked up a sprite: so what they found is right in the next one too.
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

    /// <summary>Makes all sprites of a sheet known. A name that is known already ends this with an error.</summary>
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
        animationDefinitions.Clear();
        (search, IsPrepared) = (null, false);
    }

    public SpriteHandle GetSprite(string name)
    {
        var sprite = Get(sprites, name, "Failed to get sprite ");
        Expect(sprite);
        return sprite;
    }

    /// <summary>For cards and windows too, whose pictures nobody misses for a moment.</summary>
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
    /// Has the pictures read of everything that stands in the scene or that this leads to: what is thrown, left behind and called there.
    /// Nobody needs to keep a list.
    /// </summary>
    public void ExpectScene()
    {
        IsPrepared = false;
        search = new NameSearch(Expect, Enter);
        search.LookThroughScenes();
    }

    /// <summary>The same for copies of a template that the scene knows by name only.</summary>
    public void Expect(Template template) => search?.LookThrough(template);

    /// <summary>Has the sprite's sheet read, unless that has happened. Whoever asks for a sprite or clip by name does it too.</summary>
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
        return asset is not PlayerConfigurationDataAsset; // of all that a player can have, a stage allows him some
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
