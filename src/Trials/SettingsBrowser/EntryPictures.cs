using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>
/// Finds the pictures for settings entries. The names of pictures and entries contain the same words, but not always in the same order or
/// with the same additions: the picture of "peripheral_unit_oculus" is "peripherals_oculus_idle".
/// </summary>
internal sealed class EntryPictures
{
    private const string Portrait = "portrait_", Round = "_round", FirstFrame = "_0001", Idle = "_idle";

    private static readonly HashSet<string> fillers = ["army", "unit", "squad", "structure", "structures", "special", "normal", "neutral", "basic"];

    private readonly Dictionary<string, SpriteHandle> portraits = [], stills = [];
    private readonly Dictionary<string, Clip> idleClips = [];

    public EntryPictures()
    {
        var cache = SpriteCache.Instance;
        foreach (var (name, sprite) in cache.sprites.OrderBy(sprite => sprite.Key.Length))
        {
            if (name.StartsWith(Portrait, StringComparison.Ordinal))
            {
                if (name.EndsWith(Round, StringComparison.Ordinal)) portraits.TryAdd(Words(name[Portrait.Length..^Round.Length]), sprite);
            }
            else if (name.EndsWith(FirstFrame, StringComparison.Ordinal))
            {
                stills.TryAdd(Words(name[..^FirstFrame.Length].Replace(Idle, "")), sprite);
            }
        }
        foreach (var (name, clip) in cache.animations)
            if (name.EndsWith(Idle, StringComparison.Ordinal))
                idleClips.TryAdd(Words(name[..^Idle.Length]), clip);
    }

    /// <summary>A portrait, or the whole picture if there is none.</summary>
    public SpriteHandle Small(string entry) => portraits.TryGetValue(Words(entry), out var sprite) ? sprite : Whole(entry);

    /// <summary>A gear if there is no picture.</summary>
    public SpriteHandle Whole(string entry) => stills.TryGetValue(Words(entry), out var sprite)
        ? sprite : portraits.GetValueOrDefault(Words(entry), Skin.Get("glyph_gear"));

    /// <summary>Null if it has no animation.</summary>
    public Clip? IdleClip(string entry) => idleClips.GetValueOrDefault(Words(entry));

    private static string Words(string name)
    {
        var words = name.Split('_').Select(word => word.TrimEnd('s').ToLowerInvariant()).ToList();
        var telling = words.Where(word => !fillers.Contains(word)).ToList();
        return string.Join(' ', (telling.Count > 0 ? telling : words).Order(StringComparer.Ordinal));
    }
}
