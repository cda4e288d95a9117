using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>Rocks and trees where nobody walks, placed so that none of them covers the floor.</summary>
internal sealed class FringePainter
{
    private readonly Easel easel;
    private readonly List<(SKPoint Place, Decoration Kind, float Size)> standing = [];

    public FringePainter(Easel easel) => this.easel = easel;

    public void Paint()
    {
        PlaceLandmark();
        LineTheFloor();
        FillTheHighGround();
        foreach (var (place, kind, size) in standing.OrderBy(static one => one.Place.Y))
            if (kind != easel.Look.Landmark)
                easel.Put(kind, place, size);
    }

    public void PaintLandmark()
    {
        foreach (var (place, kind, size) in standing)
        {
            if (kind != easel.Look.Landmark)
                continue;
            if (easel.Look.LandmarkInChasm)
            {
                Raise(easel, kind, place, size);
                continue;
            }
            PaintMound(easel, place, kind.Reach * size);
            easel.Put(kind, place, size);
        }
    }

    private Decoration Any() => easel.Look.Kind(easel.Look.Fringe[easel.Rough.Pick(easel.Look.Fringe.Length)]);

    /// <summary>Large and close to the battles. If both aren't possible, it compromises.</summary>
    private void PlaceLandmark()
    {
        const float grid = 40;
        var (_, _, look, land, _) = easel;
        if (look.Landmark is not { } kind)
            return;
        if (look.LandmarkSpot is { } spot && new SKPoint(spot.X * land.Width, spot.Y * land.Height) is var known && !HidesFloor(known, kind, spot.Size))
        {
            standing.Add((known, kind, spot.Size));
            return;
        }
        var (worth, margin) = look.LandmarkInChasm ? (2600, 1.05f) : (1000, .7f); // narrow gaps are left for bridges
        (SKPoint Place, float Size, float Worth)? best = null;
        for (var size = 1.4f; size > .45f; size -= .15f)
            for (var y = kind.Height * size * .9f; y < land.Height - 20; y += grid)
                for (var x = kind.Reach * size * margin; x < land.Width - kind.Reach * size * margin; x += grid)
                {
                    var place = new SKPoint(x, y);
                    var value = size * worth - SKPoint.Distance(place, new SKPoint(land.Width / 2, land.Height / 2));
                    if ((best is null || value > best.Value.Worth) && !HidesFloor(place, kind, size))
                        best = (place, size, value);
                }
        if (best is { } found)
            standing.Add((found.Place, kind, found.Size));
    }

    /// <summary>Its base disappears in the depth.</summary>
    private static void Raise(Easel easel, Decoration kind, SKPoint place, float size)
    {
        float half = kind.Reach * size * 1.3f, low = place.Y + 50 * size;
        easel.Canvas.SaveLayer(new SKRect(place.X - half, place.Y - kind.Height * size * 1.3f, place.X + half, low), null);
        easel.Put(kind, place, size);
        SKPoint gone = new(0, place.Y), whole = new(0, place.Y - kind.Height * size * .34f);
        using var shader = SKShader.CreateLinearGradient(whole, gone, [SKColors.Transparent, SKColors.Black], SKShaderTileMode.Clamp);
        using var rubber = new SKPaint { Shader = shader, BlendMode = SKBlendMode.DstOut };
        easel.Canvas.DrawRect(new SKRect(place.X - half, whole.Y, place.X + half, low), rubber);
        easel.Canvas.Restore();
    }

    /// <summary>Level ground for it, whatever terraces are there, with rubble in front.</summary>
    private static void PaintMound(Easel easel, SKPoint place, float reach)
    {
        using (var mound = easel.Rough.Blob(place.X, place.Y, reach * .82f, reach * .2f, 13, .1f))
        using (var ground = Colour.Fill(easel.Look.High.Base))
            easel.Canvas.DrawPath(mound, ground);
        for (var i = 0; i < 13; i++)
        {
            var turn = MathF.PI * (i + easel.Rough.Between(-.4f, .4f)) / 12;
            var at = new SKPoint(place.X + MathF.Cos(turn) * reach * .86f, place.Y + MathF.Sin(turn) * reach * .22f);
            easel.Put(easel.Look.Kind("stone"), at, easel.Rough.Between(.8f, 2));
        }
    }

    private bool HidesFloor(SKPoint place, Decoration kind, float size)
    {
        const int steps = 6;
        var sunk = easel.Look.LandmarkInChasm;
        float half = kind.Reach * size * .8f, low = place.Y + (sunk ? 0 : easel.Look.WallHeight * 1.2f),
            high = place.Y - kind.Height * size * (sunk ? 1.1f : 1);
        for (var i = 0; i <= steps; i++)
            for (var j = 0; j <= steps; j++)
            {
                float x = place.X + half * (i * 2f / steps - 1), y = low + (high - low) * j / steps;
                if (sunk ? !easel.Land.Chasm.Contains(x, y) : easel.Land.Floor.Contains(x, y))
                    return true;
            }
        return false;
    }

    private void LineTheFloor()
    {
        var rough = easel.Rough;
        var faces = easel.Look.Rock is not null; // their faces should be visible
        foreach (var piece in Rim.Of(easel.Land.Floor, 44, .5f, rough))
        {
            var below = piece.Out.Y > 0;
            var kind = Any();
            var size = below ? rough.Between(.6f, 1.1f) : rough.Between(.35f, .62f);
            var far = below ? kind.Height * size * piece.Out.Y + 26 * (1 - piece.Out.Y) : easel.Look.WallHeight * -piece.Out.Y + 18;
            if (!rough.Chance(below ? faces ? .5f : .95f : .55f))
                continue;
            var y = below ? far + rough.Between(0, 14) + (faces ? 24 * piece.Out.Y : 0) : -far;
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
            if (apart < (kind.Reach * size + other.Kind.Reach * other.Size) * (other.Kind == easel.Look.Landmark ? .7f : .4f))
                return false;
        }
        return true;
    }
}
