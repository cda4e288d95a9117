using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Rocks and trees where nobody walks, set so that none of them covers the floor.</summary>
internal sealed class FringePainter
{
    private readonly Easel easel;
    private readonly List<(SKPoint Place, Decoration Kind, float Size)> standing = [];

    private FringePainter(Easel easel) => this.easel = easel;

    public static void Paint(Easel easel)
    {
        var painter = new FringePainter(easel);
        painter.LineTheFloor();
        painter.FillTheHighGround();
        foreach (var (place, kind, size) in painter.standing.OrderBy(static one => one.Place.Y))
            easel.Put(kind, place, size);
    }

    private Decoration Any() => Decorations.Of(easel.Look.Fringe[easel.Rough.Pick(easel.Look.Fringe.Length)]);

    private void LineTheFloor()
    {
        var rough = easel.Rough;
        foreach (var piece in Rim.Of(easel.Land.Floor, 44, .5f, rough))
        {
            var below = piece.Out.Y > 0;
            var kind = Any();
            var size = below ? rough.Between(.6f, 1.1f) : rough.Between(.35f, .62f);
            var far = below ? kind.Height * size * piece.Out.Y + 26 * (1 - piece.Out.Y) : easel.Look.WallHeight * -piece.Out.Y + 18;
            if (!rough.Chance(below ? .95f : .55f))
                continue;
            var y = below ? far + rough.Between(0, 14) : -far;
            TryAdd(new SKPoint(piece.Middle.X + piece.Out.X * (below ? 30 : 36), piece.Middle.Y + y), kind, size);
        }
    }

    private void FillTheHighGround()
    {
        for (var i = Landscape.Amount(60, easel.Land); i > 0; i--)
        {
            var place = new SKPoint(easel.Rough.Between(0, easel.Land.Width), easel.Rough.Between(0, easel.Land.Height + 30));
            TryAdd(place, Any(), easel.Rough.Between(.6f, 1.25f));
        }
    }

    private void TryAdd(SKPoint place, Decoration kind, float size)
    {
        if (!CoversFloor(place, kind, size) && HasRoom(place, kind, size))
            standing.Add((place, kind, size));
    }

    private bool CoversFloor(SKPoint place, Decoration kind, float size)
    {
        float half = kind.Reach * size * .45f, high = kind.Height * size, wall = easel.Look.WallHeight;
        foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
            foreach (var y in (ReadOnlySpan<float>)[-high + 4, -high / 2, 6, wall * .55f, wall])
                if (easel.Land.Floor.Contains(place.X + x, place.Y + y) && (y <= 6 || x == 0))
                    return true;
        return false;
    }

    private bool HasRoom(SKPoint place, Decoration kind, float size)
    {
        foreach (var other in standing)
        {
            var apart = MathF.Abs(other.Place.X - place.X) + MathF.Abs(other.Place.Y - place.Y) * 1.6f;
            if (apart < (kind.Reach * size + other.Kind.Reach * other.Size) * .4f)
                return false;
        }
        return true;
    }
}
