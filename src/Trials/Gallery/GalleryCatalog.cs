using Quellmarch.Engine.Sprites;
using Quellmarch.Presentation;

namespace Quellmarch.Developer;

/// <summary>A page of the gallery: a figure with all its clips, or the still pictures of a sheet.</summary>
internal sealed record GalleryPage(string Title, IReadOnlyList<Clip> Clips, bool IsOneFigure)
{
    /// <summary>For pages that have sounds instead of pictures.</summary>
    public IReadOnlyList<GallerySound> Sounds { get; init; } = [];
}

/// <summary>Sorts everything in the sprite cache into pages.</summary>
internal static class GalleryCatalog
{
    private const string SheetPrefix = "~SpriteSheet-";
    private const string Idle = "_idle";

    public static List<GalleryPage> Read(SpriteCache cache)
    {
        var figures = cache.animations.Keys.Where(name => name.EndsWith(Idle, StringComparison.Ordinal)).Select(name => name[..^Idle.Length]).ToHashSet();
        var pages = cache.animations.Values.DistinctBy(clip => clip.Name)
            .GroupBy(clip => FigureOf(clip.Name, figures) ?? "clips of " + SheetOf(clip.Frames.FirstOrDefault()?.Sprite))
            .Select(page => new GalleryPage(page.Key, page.OrderBy(clip => clip.Name, StringComparer.Ordinal).ToList(), figures.Contains(page.Key))).ToList();

        var moving = cache.animations.Values.SelectMany(clip => clip.Frames).Select(frame => frame.Sprite).ToHashSet();
        pages.AddRange(cache.sprites.Where(sprite => !moving.Contains(sprite.Value)).GroupBy(sprite => SheetOf(sprite.Value))
            .Select(sheet => new GalleryPage("pictures of " + sheet.Key,
                sheet.OrderBy(s => s.Key, StringComparer.Ordinal).Select(s => Still(s.Key, s.Value)).ToList(), IsOneFigure: false)));
        return pages.OrderBy(page => page.Title, StringComparer.Ordinal).ToList();
    }

    /// <summary>
    /// Every figure has an idle clip, and its other clips' names begin with the same words. If several figures match, the longest name is
    /// the right one.
    /// </summary>
    private static string? FigureOf(string clip, HashSet<string> figures)
    {
        for (var end = clip.Length; end > 0; end = clip.LastIndexOf('_', end - 1))
            if (figures.Contains(clip[..end])) return clip[..end];
        return null;
    }

    /// <summary>Leaves out the suffix for the size.</summary>
    private static string SheetOf(SpriteHandle? sprite)
    {
        var name = sprite?.Spritesheet?.Name.Replace(SheetPrefix, "") ?? "no sheet";
        return name.Contains('-') ? name[..name.LastIndexOf('-')] : name;
    }

    private static Clip Still(string name, SpriteHandle sprite) => new() { Name = name, WrapMode = WrapMode.Single, Frames = [new ClipFrame(sprite)] };
}
