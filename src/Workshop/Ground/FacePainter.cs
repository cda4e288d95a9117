using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>How the rock of a landscape breaks.</summary>
/// <param name="Width">The distance from one cleft to the next.</param>
/// <param name="Jag">How much the blocks differ in height.</param>
/// <param name="Peak">How much a block rises to a point; 0 for a flat top.</param>
/// <param name="Layers">How many bands run through the rock.</param>
/// <param name="Cap">The color of what covers the top and hangs over its edge; 0 for bare stone with facets.</param>
/// <param name="Round">How worn its edges are.</param>
internal sealed record Rock(float Width, float Jag, float Peak, int Layers, uint Cap, float Round = 5);

/// <summary>
/// Cliffs drawn as a single piece: the edge of an area is extended upward where the land rises
/// behind it, and downward where it drops toward us.
/// </summary>
internal sealed class FacePainter(Easel easel, Rock rock, Tone tone)
{
    private const float Turned = .46f; // an edge that runs up the picture shows no face
    private const float Shallow = 13; // neither does a drop this low
    private const float Overhang = 5; // how far the lip sticks out

    private readonly SKCanvas canvas = easel.Canvas;
    private readonly Rough rough = easel.Rough;

    /// <summary>One block between two clefts: the corners of its base or lip, and how far it extends from there.</summary>
    private readonly record struct Block(SKPoint Left, SKPoint Right, float Reach, float Peak, float Light, int Number)
    {
        public float Width => Right.X - Left.X;

        /// <summary>
        /// A point on the face: across from 0 to 1, and this far up (or down, if negative). The base follows the ground, but the
        /// top is nearly level, so that blocks on a slope look like stairs and don't lean.
        /// </summary>
        public SKPoint At(float across, float up) =>
            new(Left.X + Width * across, (Left.Y + Right.Y) / 2 + (Right.Y - Left.Y) * (across - .5f) * (1 - .8f * Math.Clamp(up / Reach, 0, 1)) - up);
    }

    /// <summary>The land behind the area rises.</summary>
    public void Rise(SKPath area, float height)
    {
        // If there is other ground close behind, the wall is lower, because it must not hide the units there.
        var blocks = Blocks(area, piece => piece.Out.Y > -Turned ? 0
            : Math.Min(height * Uneven(piece) * Facing(piece), Rim.Clear(area, piece.Middle, height * 1.6f) * .8f / (1 + rock.Peak)));
        Draw(blocks, Up);
    }

    /// <summary>The area ends in a drop: a broken lip, the rock below it, and its shadow on the lower ground.</summary>
    public void Drop(SKPath area, float depth)
    {
        var blocks = Blocks(area, piece => -Depth(area, piece, depth) * Uneven(piece));
        using (var shade = Colour.Fill(Colour.Ink, .2f))
            foreach (var block in blocks)
                foreach (var far in (ReadOnlySpan<float>)[10, 20])
                    Fill(shade, block.At(0, 0), block.At(1, 0), Moved(block.At(1, block.Reach), far), Moved(block.At(0, block.Reach), far));
        Draw(blocks, Down);
        foreach (var block in blocks)
            if (block.Number % 3 == 0 && block.Width > 14)
                Stone(block);

        static SKPoint Moved(SKPoint place, float far) => new(place.X + far, place.Y + far * .8f);
    }

    /// <summary>Where no face is visible, at the sides and at the backs of narrow blocks, the top of the rock shows broken slabs.</summary>
    public void Crown(SKPath area, float depth, float missing)
    {
        const float thick = 7;
        using SKPaint shade = Colour.Fill(Colour.Ink, .22f), ink = Colour.Line(Colour.Ink, Pencil.InkWidth * 1.7f),
            side = Colour.Fill(Colour.Mix(tone.Dark, tone.Base, .3f)), light = Colour.Line(Colour.Mix(tone.Light, Colour.White, .25f), 2.4f, .8f);
        foreach (var piece in Rim.Of(area, 38, .7f, rough).OrderBy(static piece => piece.Middle.Y))
        {
            if (piece.Out.Y < -Turned || rough.Chance(missing) || Depth(area, piece, depth) > 0)
                continue;
            using var top = Slab(piece);
            using var low = new SKPath(top);
            low.Offset(0, thick);
            using var cast = new SKPath(low);
            cast.Offset(6, 4);
            using var face = Colour.Fill(Colour.Mix(tone.Base, rock.Cap == 0 ? tone.Light : rock.Cap, rough.Between(.25f, .75f)));
            canvas.DrawPath(cast, shade);
            canvas.DrawPath(low, ink);
            canvas.DrawPath(top, ink);
            canvas.DrawPath(low, side);
            canvas.DrawPath(top, face);
            canvas.Save();
            canvas.ClipPath(top, antialias: true);
            canvas.Translate(1.4f, 1.6f);
            canvas.DrawPath(top, light);
            canvas.Restore();
        }
    }

    private SKPath Slab(RimPiece piece)
    {
        var wide = 9 + 30 * rough.Next() * rough.Next(); // most are narrow, but a few are much wider
        SKPoint a = Off(piece.From, rough.Between(-3, 3)), b = Off(piece.To, rough.Between(-3, 3)), c = Off(piece.To, wide * rough.Between(.6f, 1.2f)),
            d = Off(piece.Middle, wide * rough.Between(1, 1.4f)), e = Off(piece.From, wide * rough.Between(.6f, 1.2f));
        return Shapes.Rounded(rock.Round, a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y, e.X, e.Y);

        SKPoint Off(SKPoint at, float far) => new(at.X + piece.Out.X * far, at.Y + piece.Out.Y * far * .7f);
    }

    /// <summary>How much of a drop is visible; 0 if the ground behind it is a narrow block, whose own wall is right there.</summary>
    private float Depth(SKPath area, RimPiece piece, float most)
    {
        if (piece.Out.Y < Turned)
            return 0;
        var wall = easel.Look.WallHeight * 1.3f;
        var free = (Rim.Clear(area, piece.Middle, wall + most * 2, down: true) - wall) * .5f;
        return free < Shallow ? 0 : Math.Min(most * Facing(piece), free);
    }

    private float Uneven(RimPiece piece) => 1 + rough.Between(-rock.Jag, rock.Jag) * Facing(piece);

    /// <summary>Cliffs get lower where they turn aside.</summary>
    private static float Facing(RimPiece piece) => Math.Clamp(.5f + (MathF.Abs(piece.Out.Y) - Turned) * 1.5f, 0, 1);

    private List<Block> Blocks(SKPath area, Func<RimPiece, float> reach)
    {
        var blocks = new List<Block>();
        foreach (var piece in Rim.Of(area, rock.Width, .35f, rough).OrderBy(static piece => piece.Middle.Y))
        {
            var (left, right) = piece.From.X < piece.To.X ? (piece.From, piece.To) : (piece.To, piece.From);
            var far = reach(piece);
            if (MathF.Abs(far) > 8)
                blocks.Add(new Block(left, right, far, rough.Between(.25f, .7f), piece.Out.X * (far > 0 ? .5f : -.5f) + .5f, blocks.Count));
        }
        return blocks;
    }

    /// <summary>Draws one outline around all of them first, then their faces.</summary>
    private void Draw(List<Block> blocks, Action<Block> face)
    {
        using (var ink = Colour.Line(Colour.Ink, Pencil.InkWidth * 2))
            foreach (var block in blocks)
            {
                using var shape = Shape(block);
                canvas.DrawPath(shape, ink);
            }
        foreach (var block in blocks)
        {
            using var shape = Shape(block);
            canvas.Save();
            canvas.ClipPath(shape, antialias: true);
            using (var body = Colour.Fill(Colour.Mix(Colour.Mix(tone.Dark, tone.Base, .45f), Colour.Mix(tone.Base, tone.Light, .35f), block.Light)))
                canvas.DrawPath(shape, body);
            face(block);
            canvas.Restore();
        }
    }

    private SKPath Shape(Block block)
    {
        var peak = rock.Peak * (.5f + block.Number * 5 % 7 / 7f);
        float top = block.Reach, point = top * (1 + peak), side = top * (1 - peak * .5f);
        var foot = top > 0 ? -2 : 2;
        SKPoint a = block.At(0, foot), b = block.At(0, side), c = block.At(block.Peak, point), d = block.At(1, side), e = block.At(1, foot);
        return Shapes.Rounded(rock.Round, a.X, a.Y, b.X, b.Y, c.X, c.Y, d.X, d.Y, e.X, e.Y);
    }

    private void Up(Block block)
    {
        var high = block.Reach;
        Bands(block, easel.Look.WallHeight);
        Cleft(block, 0, high * 1.2f);
        using SKPaint foot = Colour.Fill(Colour.Ink, .16f), cap = Colour.Fill(rock.Cap), under = Colour.Fill(Colour.Ink, .25f);
        Fill(foot, block.At(0, -3), block.At(0, high * .24f), block.At(.5f, high * .14f), block.At(1, high * .24f), block.At(1, -3));
        if (rock.Cap == 0)
        {
            Facets(block);
            return;
        }
        float first = rough.Between(.15f, .4f), second = rough.Between(.6f, .85f), hang = rough.Between(.62f, .78f), other = rough.Between(.62f, .78f);
        Cover(under, 4);
        Cover(cap, 0);

        void Cover(SKPaint paint, float lower) => Fill(paint, block.At(0, high * 1.6f), block.At(1, high * 1.6f), block.At(1, high * .85f - lower),
            block.At(second, high * other - lower), block.At((first + second) / 2, high * .84f - lower), block.At(first, high * hang - lower),
            block.At(0, high * .85f - lower));
    }

    /// <summary>A ridge runs down from the point, with one side in light and one in shadow.</summary>
    private void Facets(Block block)
    {
        float high = block.Reach, ridge = block.Peak;
        using SKPaint dark = Colour.Fill(tone.Dark, .62f), light = Colour.Fill(tone.Light, .6f), gleam = Colour.Fill(Colour.White, .6f);
        Fill(dark, block.At(ridge, high * 2), block.At(1, high * 2), block.At(1, 0), block.At(ridge + .16f, 0), block.At(ridge, high * .72f));
        Fill(light, block.At(0, high * 2), block.At(ridge, high * 2), block.At(ridge, high * .72f), block.At(0, high * .5f));
        Fill(gleam, block.At(ridge - .2f, high * .62f), block.At(ridge - .08f, high * .66f), block.At(ridge - .1f, high * .26f),
            block.At(ridge - .16f, high * .22f));
    }

    private void Down(Block block)
    {
        var deep = block.Reach; // negative
        Bands(block, -easel.Look.WallHeight);
        Cleft(block, deep, 0);
        using SKPaint night = Colour.Fill(Colour.Mix(easel.Look.High.Dark, Colour.Ink, .4f), .34f), under = Colour.Fill(Colour.Ink, .38f),
            lip = Colour.Fill(easel.Look.Edge);
        Fill(night, block.At(0, deep * .62f), block.At(.5f, deep * .5f), block.At(1, deep * .62f), block.At(1, deep * 2), block.At(0, deep * 2));
        float tongue = rough.Between(1.4f, 2.6f), notch = rough.Between(.3f, .7f);
        Lip(under, 6);
        Lip(lip, 0);

        void Lip(SKPaint paint, float lower) => Fill(paint, block.At(0, 9), block.At(1, 9), block.At(1, -Overhang - lower),
            block.At(block.Peak + .2f, -Overhang * notch - lower), block.At(block.Peak + .06f, -Overhang * tongue - lower),
            block.At(block.Peak - .12f, -Overhang * tongue * .8f - lower), block.At(block.Peak - .2f, -Overhang * notch - lower),
            block.At(0, -Overhang - lower));
    }

    /// <summary>A stone that has come loose and leans over the lip.</summary>
    private void Stone(Block block)
    {
        var place = block.At(block.Peak, -9);
        var size = Math.Min(block.Width * .34f, rough.Between(8, 14));
        using (var shade = Colour.Fill(Colour.Ink, .3f))
            canvas.DrawOval(place.X + 4, place.Y + 5, size * 1.1f, size * .6f, shade);
        Pencil.Draw(canvas, pencil => pencil.Boulder(place.X, place.Y, size, tone, block.Number + 1));
    }

    /// <summary>They continue from block to block.</summary>
    private void Bands(Block block, float all)
    {
        for (var i = 1; i <= rock.Layers; i++)
        {
            float low = all * (i - .6f) / (rock.Layers + .3f), thick = all / (rock.Layers * 2.4f), tilt = (block.Number % 3 - 1) * 2.5f;
            using var band = Colour.Fill(i % 2 == 0 ? tone.Light : tone.Dark, .42f);
            Fill(band, block.At(0, low), block.At(.5f, low + tilt), block.At(1, low),
                block.At(1, low + thick), block.At(.5f, low + thick + tilt), block.At(0, low + thick));
        }
    }

    /// <summary>The side toward the light is bright, and the far one is in shadow.</summary>
    private void Cleft(Block block, float low, float high)
    {
        using SKPaint shade = Colour.Fill(tone.Dark, .6f), light = Colour.Fill(tone.Light, .55f), line = Colour.Line(Colour.Ink, 1.6f, .8f);
        var side = Math.Min(.3f, 9 / block.Width);
        Fill(shade, block.At(1 - side, low), block.At(1 - side * 1.6f, (low + high) / 2), block.At(1 - side * .7f, high), block.At(1, high), block.At(1, low));
        Fill(light, block.At(0, low), block.At(side * .5f, low), block.At(side * .9f, (low + high) / 2), block.At(side * .5f, high), block.At(0, high));
        var deep = rock.Layers > 2 ? .35f + block.Number * 3 % 5 * .13f : 1;
        canvas.DrawLine(block.At(0, high), block.At(0, high + (low - high) * deep), line);
        if (block.Width < 34 || block.Number % 3 == 1)
            return;
        var crack = block.At(rough.Between(.3f, .75f), high * .6f + low * .4f);
        for (var i = 0; i < 3; i++)
        {
            var next = new SKPoint(crack.X + rough.Between(2, 6) * (i % 2 * 2 - 1), crack.Y + rough.Between(4, 11));
            canvas.DrawLine(crack, next, line);
            crack = next;
        }
    }

    private void Fill(SKPaint paint, params ReadOnlySpan<SKPoint> corners)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0]);
        foreach (var corner in corners[1..])
            builder.LineTo(corner);
        builder.Close();
        using var path = builder.Detach();
        canvas.DrawPath(path, paint);
    }
}
