using Quellmarch.Meta;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Pictures;

namespace Quellmarch.Workshop.Ground;

/// <summary>
/// The upright decorations of one planet as sprites, in the colors of each of its looks: "deco_rock_0001" for the plain ground,
/// "deco_canyon_rock_0001" for the canyon. Each look has its own sheet, because a battle only shows one.
/// </summary>
public sealed class DecorationPictures : IPictureSource
{
    private readonly string sheet, prefix;
    private readonly IEnumerable<(string Name, Decoration Kind)> kinds;

    private DecorationPictures(string sheet, string prefix, IEnumerable<(string Name, Decoration Kind)> kinds) =>
        (this.sheet, this.prefix, this.kinds) = (sheet, prefix, kinds);

    public static IReadOnlyList<DecorationPictures> Sources { get; } =
    [
        .. Of(Planet.Fellwright, "fellwright", EarthDecorations.All),
        .. Of(Planet.Peripheral, "peripheral", WorksDecorations.All),
        .. Of(Planet.Raads, "raads", FrostDecorations.All)
    ];

    public IEnumerable<Picture> Pictures() =>
        from kind in kinds
        from variant in Enumerable.Range(1, kind.Kind.Variants)
        let side = 2 * (int)MathF.Ceiling(kind.Kind.Reach)
        select new Picture(sheet, $"deco_{prefix}{kind.Name}_{variant:D4}", side, side,
            canvas => Pencil.Draw(canvas, pencil => pencil.At(0, -kind.Kind.Foot, 0, () => kind.Kind.Draw(pencil, variant))));

    public IEnumerable<Clip> Clips() => [];

    private static IEnumerable<DecorationPictures> Of(Planet planet, string ending, IReadOnlyDictionary<string, Decoration> plain)
    {
        var standing = plain.Where(static kind => kind.Value.Stands).Select(static kind => kind.Key).ToList();
        yield return new DecorationPictures("scenery_" + ending, "", standing.Select(name => (name, plain[name])));
        foreach (var look in Looks.Names.Where(one => one.Planet == planet && one.Look != "").Select(static one => one.Look))
        {
            var land = Looks.Of(planet, look);
            if (standing.Exists(name => land.Kind(name) != plain[name]))
                yield return new DecorationPictures($"scenery_{look}_{ending}", look + "_", standing.Select(name => (name, land.Kind(name))));
        }
    }
}
