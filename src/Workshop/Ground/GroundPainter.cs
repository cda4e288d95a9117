using System.Threading.Tasks;
using Quellmarch.Meta;
using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>
/// Paints the ground of a stage. The strokes are recorded once, and any part of the picture can then be drawn from the
/// record at any size, on any thread: parts fit without a seam.
/// </summary>
public sealed class GroundPainter
{
    private const int BandHeight = 128;
    private const float Fraying = .06f; // the edge of a path moves by so much of its width at most

    private readonly GroundPlan plan;
    private readonly Landscape look;
    private readonly Land land;
    private readonly Rough rough;
    private readonly SKCanvas canvas;
    private readonly List<SKPoint> tufts = [];

    private GroundPainter(GroundPlan plan, SKCanvas canvas)
    {
        this.plan = plan;
        this.canvas = canvas;
        look = LookOf(plan.Planet);
        land = new Land(plan, look.Rounding);
        rough = new Rough(plan.Seed);
    }

    /// <summary>The whole ground as strokes: one unit is one pixel, the origin is the upper left corner.</summary>
    public static SKPicture Record(GroundPlan plan)
    {
        using var recorder = new SKPictureRecorder();
        var all = SKRect.Create(plan.Size.X, plan.Size.Y);
        var canvas = recorder.BeginRecording(all, useRTree: true);
        canvas.ClipRect(all);
        new GroundPainter(plan, canvas).Paint();
        return recorder.EndRecording();
    }

    /// <summary>The whole ground as pixels.</summary>
    public static SKBitmap Paint(GroundPlan plan, int pixelsPerUnit)
    {
        using var strokes = Record(plan);
        return Paint(strokes, SKRect.Create(plan.Size.X, plan.Size.Y), pixelsPerUnit);
    }

    /// <summary>A part of the recorded ground as pixels, drawn in bands on all cores.</summary>
    public static SKBitmap Paint(SKPicture strokes, SKRect part, int pixelsPerUnit)
    {
        var info = new SKImageInfo((int)MathF.Ceiling(part.Width * pixelsPerUnit), (int)MathF.Ceiling(part.Height * pixelsPerUnit), SKColorType.Rgba8888, SKAlphaType.Premul);
        var bitmap = new SKBitmap(info);
        var pixels = bitmap.GetPixels();
        Parallel.For(0, (info.Height + BandHeight - 1) / BandHeight, band =>
        {
            var top = band * BandHeight;
            using var surface = SKSurface.Create(info.WithSize(info.Width, Math.Min(BandHeight, info.Height - top)), pixels + top * info.RowBytes, info.RowBytes);
            surface.Canvas.Translate(0, -top);
            surface.Canvas.Scale(pixelsPerUnit);
            surface.Canvas.Translate(-part.Left, -part.Top);
            surface.Canvas.DrawPicture(strokes);
        });
        return bitmap;
    }

    private static Landscape LookOf(Planet planet) => planet switch
    {
        Planet.Peripheral => new WorksLandscape(),
        Planet.Raads => new FrostLandscape(),
        _ => new EarthLandscape()
    };

    private void Paint()
    {
        PaintHighGround();
        Edge(land.Floor, look.Edge, 14);
        canvas.Save();
        canvas.ClipPath(land.Floor, antialias: true);
        PaintFloor();
        canvas.Restore();
        BuildWalls(land.Floor, look.WallHeight, look.Wall);
        PaintFringe();
        Dim();
    }

    /// <summary>The further from the floor, the higher and darker.</summary>
    private void PaintHighGround()
    {
        canvas.Clear(Colour.Of(Colour.Mix(look.High.Dark, Colour.Ink, .2f)));
        Landscape.Patches(canvas, land, rough, look.High.Base, Colour.Ink, 40, .12f);
        for (var level = 2; level > 0; level--)
        {
            using var terrace = land.Grown(level * look.Terrace);
            Edge(terrace, look.High.Light, 10);
            canvas.Save();
            canvas.ClipPath(terrace, antialias: true);
            using (var ground = Colour.Fill(level == 2 ? look.High.Dark : look.High.Base))
                canvas.DrawPath(terrace, ground);
            Landscape.Patches(canvas, land, rough, look.High.Light, look.High.Dark, 40, .16f);
            canvas.Restore();
            BuildWalls(terrace, look.WallHeight * .7f, new Tone(Colour.Mix(look.Wall.Base, look.High.Dark, .2f * level),
                Colour.Mix(look.Wall.Light, look.High.Dark, .25f * level), Colour.Mix(look.Wall.Dark, look.High.Dark, .3f * level)));
        }
    }

    private void PaintFloor()
    {
        using (var ground = Colour.Fill(look.Floor.Base))
            canvas.DrawPath(land.Floor, ground);
        look.PaintFloor(canvas, land, rough);
        foreach (var width in (ReadOnlySpan<float>)[110, 56])
            Line(land.Floor, look.Floor.Dark, width, .27f);

        Grow();
        foreach (var lane in land.Lanes)
            Lane(lane.Way, look.Road.Dark, lane.Width + 34, .28f, 1);
        foreach (var lane in land.Lanes)
            Lane(lane.Way, look.Road.Dark, lane.Width + 9, .9f, 2);
        foreach (var lane in land.Lanes)
            Lane(lane.Way, look.Road.Base, lane.Width, 1, 3);
        foreach (var lane in land.Lanes)
            Lane(lane.Way, look.Road.Light, lane.Width * .66f, .47f, 4);
        var taken = new SKPath();
        foreach (var (way, width) in land.Lanes)
        {
            look.PaintLane(canvas, way, width, taken);
            using var strip = Land.Strip(way, width);
            taken = taken.Op(strip, SKPathOp.Union) ?? taken;
        }
        look.PaintKerb(canvas, land.Road);

        Scatter();
        foreach (var mark in plan.Marks)
        {
            var kind = Decorations.Of(mark.Kind);
            if (!kind.Stands)
                Put(kind, land.Place(mark.Place), mark.Size);
        }

        Sunlight();

        // The walls throw their shade to the lower right.
        using var shade = new SKPath(land.Floor) { FillType = SKPathFillType.InverseEvenOdd };
        shade.Offset(14, 11);
        using var dark = Colour.Fill(0x10121e, .27f);
        canvas.DrawPath(shade, dark);
    }

    /// <summary>Clouds leave broad pools of warm light and cool shade.</summary>
    private void Sunlight()
    {
        for (var i = Landscape.Amount(5, land); i > 0; i--)
        {
            var middle = new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height));
            var reach = rough.Between(170, 360);
            var warm = i % 2 == 0;
            canvas.Save();
            canvas.Translate(middle.X, middle.Y);
            canvas.Scale(1, .6f);
            using var shader = SKShader.CreateRadialGradient(new SKPoint(0, 0), reach,
                [Colour.Of(warm ? 0xffe2a0u : 0x1c1c3cu, warm ? .17f : .2f), Colour.Of(warm ? 0xffe2a0u : 0x1c1c3cu, warm ? .1f : .12f), Colour.Of(warm ? 0xffe2a0u : 0x1c1c3cu, 0)], [0, .5f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = shader, IsDither = true };
            canvas.DrawCircle(0, 0, reach, paint);
            canvas.Restore();
        }
    }

    /// <summary>Grass stands in company, on darker soil.</summary>
    private void Grow()
    {
        if (look.Growth is not { } growth)
            return;
        for (var i = Landscape.Amount(growth.Patches, land); i > 0; i--)
        {
            var middle = new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height));
            float wide = rough.Between(50, 130), high = wide * rough.Between(.38f, .55f);
            foreach (var (part, alpha) in (ReadOnlySpan<(float, float)>)[(1.1f, .22f), (.75f, .26f)])
            {
                using var patch = rough.Blob(middle.X, middle.Y, wide * part, high * part, 13, .24f);
                using var soil = Colour.Fill(growth.Soil, alpha);
                canvas.DrawPath(patch, soil);
            }
            for (var blade = (int)(wide / 3.4f); blade > 0; blade--)
            {
                float way = rough.Between(0, MathF.Tau), far = MathF.Sqrt(rough.Next());
                tufts.Add(new SKPoint(middle.X + MathF.Cos(way) * far * wide, middle.Y + MathF.Sin(way) * far * high));
            }
        }
        tufts.Sort(static (one, other) => one.Y.CompareTo(other.Y));
    }

    private void Lane(SKPath way, uint colour, float width, float alpha, uint seed)
    {
        if (look.Ragged <= 0)
        {
            Line(way, colour, width, alpha);
            return;
        }
        using var strip = Land.Strip(way, width);
        using SKPathEffect torn = SKPathEffect.CreateDiscrete(17, Math.Min(look.Ragged, width * Fraying), seed), round = SKPathEffect.CreateCorner(12), both = SKPathEffect.CreateCompose(round, torn);
        using var paint = Colour.Fill(colour, alpha);
        paint.PathEffect = both;
        canvas.DrawPath(strip, paint);
    }

    private void Scatter()
    {
        foreach (var tuft in tufts)
            if (!land.Road.Contains(tuft.X, tuft.Y + 6) && IsFree(tuft))
                Put(Decorations.Of(look.Growth!.Value.Kind), tuft, rough.Between(.7f, 1.15f));
        foreach (var (kind, count) in look.Scatter)
            for (var i = Landscape.Amount(count, land); i > 0; i--)
            {
                var place = new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height));
                if ((i % 8 == 0 || !land.Road.Contains(place.X, place.Y + 6)) && IsFree(place))
                    Put(Decorations.Of(kind), place, 1);
            }
    }

    private bool IsFree(SKPoint place)
    {
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-16, 0), (16, 0), (0, -16), (0, 12)])
            if (!land.Floor.Contains(place.X + x, place.Y + y))
                return false;
        foreach (var mark in plan.Marks)
        {
            var other = land.Place(mark.Place);
            if (MathF.Abs(other.X - place.X) < 56 * mark.Size && MathF.Abs(other.Y - place.Y) < 40 * mark.Size)
                return false;
        }
        return true;
    }

    /// <summary>Wherever the land rises away from us stands a piece of wall, from back to front.</summary>
    private void BuildWalls(SKPath floor, float height, Tone tone)
    {
        var number = 0;
        foreach (var piece in Rim.Of(floor, look.WallWidth, look.Unevenness, rough).Where(Rim.HasWall).OrderBy(static piece => piece.Middle.Y))
        {
            // Where other ground lies close behind, the wall is lower: it may not hide who walks there.
            var high = Math.Min(height * (1 + rough.Between(-look.Unevenness, look.Unevenness) * .5f), Rim.Clear(floor, piece.Middle, height * 1.4f) * .8f);
            if (high < 12)
                continue;
            var turned = piece.Out.X > 0 ? 0 : .3f;
            var lit = new Tone(Colour.Mix(tone.Base, tone.Dark, turned), Colour.Mix(tone.Light, tone.Base, turned), tone.Dark);
            var (left, right) = piece.From.X < piece.To.X ? (piece.From, piece.To) : (piece.To, piece.From);
            if (look.Unevenness > 0)
                (left, right) = Stand(left, right, piece.Out.X > 0);
            look.BuildWall(canvas, left, right, high, number++, lit);
        }
    }

    /// <summary>Rocks on a steep edge are still wide and stand upright.</summary>
    private static (SKPoint, SKPoint) Stand(SKPoint left, SKPoint right, bool facesRight)
    {
        var more = Math.Max(0, 30 - right.X + left.X);
        if (facesRight)
            right.X += more;
        else
            left.X -= more;
        float middle = (left.Y + right.Y) / 2, most = .45f * (right.X - left.X), half = Math.Clamp((right.Y - left.Y) / 2, -most, most);
        return (new SKPoint(left.X, middle - half), new SKPoint(right.X, middle + half));
    }

    /// <summary>Rocks and trees where nobody walks, set so that none of them covers the floor.</summary>
    private void PaintFringe()
    {
        var standing = new List<(SKPoint Place, Decoration Kind, float Size)>();
        foreach (var piece in Rim.Of(land.Floor, 44, .5f, rough))
        {
            var below = piece.Out.Y > 0;
            var kind = Decorations.Of(look.Fringe[rough.Pick(look.Fringe.Length)]);
            var size = below ? rough.Between(.6f, 1.1f) : rough.Between(.35f, .62f);
            var far = below ? kind.Height * size * piece.Out.Y + 26 * (1 - piece.Out.Y) : look.WallHeight * -piece.Out.Y + 18;
            if (rough.Chance(below ? .95f : .55f))
                Add(new SKPoint(piece.Middle.X + piece.Out.X * (below ? 30 : 36), piece.Middle.Y + (below ? far + rough.Between(0, 14) : -far)), kind, size);
        }
        for (var i = Landscape.Amount(60, land); i > 0; i--)
            Add(new SKPoint(rough.Between(0, land.Width), rough.Between(0, land.Height + 30)), Decorations.Of(look.Fringe[rough.Pick(look.Fringe.Length)]), rough.Between(.6f, 1.25f));
        foreach (var (place, kind, size) in standing.OrderBy(static one => one.Place.Y))
            Put(kind, place, size);

        void Add(SKPoint place, Decoration kind, float size)
        {
            float half = kind.Reach * size * .45f, high = kind.Height * size;
            foreach (var x in (ReadOnlySpan<float>)[-half, 0, half])
                foreach (var y in (ReadOnlySpan<float>)[-high + 4, -high / 2, 6, look.WallHeight * .55f, look.WallHeight])
                    if (land.Floor.Contains(place.X + x, place.Y + y) && (y <= 6 || x == 0))
                        return;
            foreach (var other in standing)
                if (MathF.Abs(other.Place.X - place.X) + MathF.Abs(other.Place.Y - place.Y) * 1.6f < (kind.Reach * size + other.Kind.Reach * other.Size) * .4f)
                    return;
            standing.Add((place, kind, size));
        }
    }

    /// <summary>What is far from the battle sinks into the dark, so that eyes stay where things happen.</summary>
    private void Dim()
    {
        using var dark = Colour.Fill(Colour.Mix(look.High.Dark, Colour.Ink, .7f), .17f);
        for (var level = 0; level < 4; level++)
        {
            using var near = land.Grown(look.Terrace * (1.5f + level * .5f));
            near.FillType = near.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
            canvas.DrawPath(near, dark);
        }
    }

    private void Put(Decoration kind, SKPoint place, float size)
    {
        var seed = 1 + rough.Pick(kind.Stands ? kind.Variants : 1000);
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        Pencil.Draw(canvas, pencil => kind.Draw(pencil, seed), size);
        canvas.Restore();
    }

    /// <summary>The light rim of a drop towards us. The area itself is painted over the inner half.</summary>
    private void Edge(SKPath area, uint colour, float width)
    {
        using var bare = Rim.Bare(area);
        Line(bare, colour, width);
        Line(bare, Colour.Ink, Pencil.InkWidth * 2);
    }

    private void Line(SKPath path, uint colour, float width, float alpha = 1)
    {
        using var line = Colour.Line(colour, width, alpha);
        canvas.DrawPath(path, line);
    }
}
