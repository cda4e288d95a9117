using System.Diagnostics.CodeAnalysis;
using Quellmarch.Engine;
using Quellmarch.Engine.Sprites;
using Quellmarch.Foundation;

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

    public readonly Dictionary<string, SpriteHandle> sprites = [];
    public readonly Dictionary<string, Clip> animations = [];
    public readonly Dictionary<string, AnimationDefinition> animationDefinitions = [];

    static SpriteCache() => GameLoop.OnReset(() => activeInstance?.UnloadEverything());

    private SpriteCache() { }

    public static SpriteCache Instance => activeInstance ??= new SpriteCache();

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
    }

    public SpriteHandle GetSprite(string name) => Get(sprites, name, "Failed to get sprite ");

    public bool TryGetSprite(string name, out SpriteHandle handle) => sprites.TryGetValue(name, out handle);

    public Clip GetAnimation(string name) => Get(animations, name, "Failed to get animation ");

    public bool TryGetAnimation(string name, [MaybeNullWhen(false)] out Clip clip) => animations.TryGetValue(name, out clip);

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
