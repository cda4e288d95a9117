using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Ground;

/// <summary>The standing decorations of one planet as sprites.</summary>
public sealed class DecorationPictures(string sheet, IReadOnlyDictionary<string, Decoration> kinds) : IPictureSource
{
    public static IReadOnlyList<DecorationPictures> Sources { get; } =
    [
        new("scenery_fellwright", EarthDecorations.All),
        new("scenery_peripheral", WorksDecorations.All),
        new("scenery_raads", FrostDecorations.All)
    ];

    public IEnumerable<Picture> Pictures() =>
        from kind in kinds
        where kind.Value.Stands
        from variant in Enumerable.Range(1, kind.Value.Variants)
        let side = 2 * (int)MathF.Ceiling(kind.Value.Reach)
        select new Picture(sheet, $"deco_{kind.Key}_{variant:D4}", side, side, canvas => Pencil.Draw(canvas, pencil => kind.Value.Draw(pencil, variant)));

    public IEnumerable<Clip> Clips() => [];
}
