using System.Globalization;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Presentation;

/// <summary>Builds clips from lists. Each entry has a sprite prefix and a range of frame numbers. The sprites have to be loaded first.</summary>
public sealed class AnimationLoader
{
    private const float FramesPerSecond = 30;

    private readonly List<string> loadedAnimations = [];
    private readonly List<string> clipNames = [];
    private readonly List<string> open = [];

    public void Load(List<string> paths)
    {
        foreach (var path in paths) LoadAnimationPList(path);
    }

    public void LoadAnimationPList(string path) => LoadAnimationPList("", path);

    /// <summary>The root prefix is also added to the paths of included lists.</summary>
    public void LoadAnimationPList(string rootPrefix, string path)
    {
        var fullPath = rootPrefix + path;
        if (loadedAnimations.Contains(fullPath)) return;
        var failure = "Failed to load animation while parsing plist " + path;
        if (open.Contains(fullPath)) throw new ListCycleException(failure, open, fullPath);
        open.Add(fullPath);
        try
        {
            LoadOpened(rootPrefix, path);
        }
        catch (Exception e) when (e is not ListCycleException)
        {
            throw new InvalidOperationException(failure, e);
        }
        finally
        {
            open.Remove(fullPath);
        }
    }

    /// <summary>Removes its clips from the cache. At the next request, every list is read again.</summary>
    public void Unload()
    {
        SpriteCache.Instance.UnloadAnimations(clipNames);
        clipNames.Clear();
        loadedAnimations.Clear();
    }

    public Clip CreateAnimation(string name, string prefix, int from, int to, WrapMode wrapMode, PListParser.PListDict? triggers)
    {
        var clip = new Clip { Name = name, FramesPerSecond = FramesPerSecond, WrapMode = wrapMode };
        var frames = new List<ClipFrame>();
        var step = to < from ? -1 : 1;
        for (var number = from; number != to + step; number += step)
        {
            var sprite = $"{prefix}{number:D4}";
            if (SpriteCache.Instance.sprites.TryGetValue(sprite, out var handle)) frames.Add(new ClipFrame(handle));
            else
            {
                Log.Error($"AnimationLoader: Could not load frame for animation {name} - with name: {sprite}");
                if (frames.Count > 0) frames.Add(new ClipFrame(frames[^1].Sprite));
            }
        }
        clip.Frames = frames.ToArray();
        if (triggers != null) SetTriggers(clip, triggers);
        return clip;
    }

    /// <summary>Each layer has its own frames; those of the first layer have the events.</summary>
    public Sprite2dSpriteAnimationClipByLayers CreateAnimationByLayers(string name, string prefix, int from, int to, WrapMode wrapMode,
        PListParser.PListDict? triggers, int layerCount)
    {
        var layers = new Clip[layerCount];
        for (var k = 1; k <= layerCount; k++)
            layers[k - 1] = CreateAnimation($"{name}layer{k}", $"{prefix}layer{k}_", from, to, wrapMode, k == 1 ? triggers : null);
        return new Sprite2dSpriteAnimationClipByLayers(layers) { Name = name };
    }

    private void LoadOpened(string rootPrefix, string path)
    {
        var text = Assets.LoadText(rootPrefix + path);
        if (text == null)
        {
            Log.Error("AnimationLoader: Could not find animationDef: " + path);
            return;
        }
        var root = new PListParser(text.Text).GetPList();
        if (root == null)
        {
            Log.Error("AnimationLoader: Could not load plist: " + path);
            return;
        }
        foreach (var include in Dict(root, "includes").AsDictionary.Keys) LoadAnimationPList(rootPrefix, include);
        foreach (var (name, value) in Dict(root, "animations").AsDictionary) Register(Create(name, value.DictValue!));
        loadedAnimations.Add(rootPrefix + path);
    }

    private Clip Create(string name, PListParser.PListDict animation)
    {
        var prefix = animation["prefix"].StringValue ?? "";
        int from = animation["fromIndex"].IntValue, to = animation["toIndex"].IntValue;
        var modeName = animation["wrapMode"].StringValue;
        if (!Enum.TryParse<WrapMode>(modeName, out var mode) || mode.ToString() != modeName)
            throw new FormatException($"{name} has the unknown wrap mode \"{modeName}\".");
        var triggers = animation.ContainsKey("triggers") ? Dict(animation, "triggers") : null;
        return animation.TryGetValue("layers", out var layers)
            ? CreateAnimationByLayers(name, prefix, from, to, mode, triggers, layers.IntValue)
            : CreateAnimation(name, prefix, from, to, mode, triggers);
    }

    private void Register(Clip clip)
    {
        var name = clip.Name;
        if (SpriteCache.Instance.animations.ContainsKey(name)) throw new InvalidOperationException($"Failed to load animation Key = {name} already exist");
        SpriteCache.Instance.animations.Add(name, SpriteCache.Instance.Recognise(clip));
        clipNames.Add(name);
    }

    private static PListParser.PListDict Dict(PListParser.PListDict parent, string key) =>
        parent[key].DictValue ?? throw new FormatException($"\"{key}\" is no dictionary.");

    private static void SetTriggers(Clip clip, PListParser.PListDict triggers)
    {
        try
        {
            foreach (var (index, value) in triggers.AsDictionary)
            {
                var frame = clip.Frames[int.Parse(index, CultureInfo.InvariantCulture)];
                var trigger = value.DictValue!;
                var (info, number, amount) = (trigger["eventInfo"].StringValue, trigger["eventInt"].IntValue, trigger["eventFloat"].FloatValue);
                (frame.TriggersEvent, frame.EventInfo, frame.EventInt, frame.EventFloat) = (true, info ?? "", number, amount);
            }
        }
        catch (Exception e)
        {
            Log.Warning($"AnimationLoader: Error while loading triggers for {clip.Name} with cantFrames: {clip.Frames.Length} withTrigger: {triggers} - ex: {e}");
        }
    }
}
