using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>The land around the floor: terraces that rise away from us, with walls at their base and bright rims where they drop.</summary>
internal sealed class CliffPainter(Easel easel)
{
    private readonly Landscape look = easel.Look;
    private readonly SKCanvas canvas = easel.Canvas;

    /// <summary>The farther from the floor, the higher and darker.</summary>
    public void PaintHighGround()
    {
        canvas.Clear(Colour.Of(Colour.Mix(look.High.Dark, Colour.Ink, .2f)));
        look.Patches(canvas, easel.Land, easel.Rough, look.High.Base, Colour.Ink, 40, .12f);
        for (var level = 2; level > 0; level--)
        {
            using var terrace = easel.Land.Grown(level * look.Terrace);
            PaintEdge(terrace, look.High.Light, 10);
            canvas.Save();
            canvas.ClipPath(terrace, antialias: true);
            using (var ground = Colour.Fill(level == 2 ? look.High.Dark : look.High.Base))
                canvas.DrawPath(terrace, ground);
            look.Patches(canvas, easel.Land, easel.Rough, look.High.Light, look.High.Dark, 40, .16f);
            if (level == 1)
                look.PaintHighGround(canvas, easel.Land, easel.Rough);
            canvas.Restore();
            var tone = new Tone(Colour.Mix(look.Wall.Base, look.High.Dark, .2f * level),
                Colour.Mix(look.Wall.Light, look.High.Dark, .25f * level), Colour.Mix(look.Wall.Dark, look.High.Dark, .3f * level));
            BreakOff(terrace, look.WallHeight * .4f, tone, .6f);
            BuildWalls(terrace, look.WallHeight * .7f, tone);
        }
    }

    /// <summary>The light rim of a drop that faces us. The area itself is painted over the inner half.</summary>
    public void PaintEdge(SKPath area, uint colour, float width)
    {
        using var bare = Rim.Bare(area);
        easel.Line(bare, colour, width);
        easel.Line(bare, Colour.Ink, Pencil.InkWidth * 2);
    }

    /// <summary>Puts pieces of wall wherever the land rises away from us, from back to front.</summary>
    public void BuildWalls(SKPath floor, float height, Tone tone)
    {
        if (look.Rock is { } rock)
        {
            new FacePainter(easel, rock, tone).Rise(floor, height);
            return;
        }
        var number = 0;
        foreach (var piece in Rim.Of(floor, look.WallWidth, look.Unevenness, easel.Rough).Where(Rim.HasWall).OrderBy(static piece => piece.Middle.Y))
        {
            // If there is other ground close behind, the wall is lower, because it must not hide the units there.
            var wanted = height * (1 + easel.Rough.Between(-look.Unevenness, look.Unevenness) * .5f);
            var high = Math.Min(wanted, Rim.Clear(floor, piece.Middle, height * 1.4f) * .8f);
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

    /// <summary>Shows the rock below an area wherever it drops toward us.</summary>
    public void BreakOff(SKPath area, float depth, Tone tone, float missing = .1f)
    {
        if (look.Rock is not { } rock)
            return;
        var face = new FacePainter(easel, rock, tone);
        face.Drop(area, depth);
        face.Crown(area, depth, missing);
    }

    /// <summary>Darkens everything far from the battle, so that the eye stays where things happen.</summary>
    public void Dim()
    {
        using var dark = Colour.Fill(Colour.Mix(look.High.Dark, Colour.Ink, .7f), .12f);
        for (var level = 0; level < 4; level++)
        {
            using var near = easel.Land.Grown(look.Terrace * (1.5f + level * .5f));
            near.FillType = near.FillType == SKPathFillType.EvenOdd ? SKPathFillType.InverseEvenOdd : SKPathFillType.InverseWinding;
            canvas.DrawPath(near, dark);
        }
    }

    /// <summary>Rocks on a steep edge are still wide and upright.</summary>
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
}
