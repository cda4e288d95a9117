using SkiaSharp;

namespace Quellmarch.Workshop.Drawing;

/// <summary>Solid bodies as the slanted camera sees them: drums, pads, crystals, boulders. x and y are the center of their base.</summary>
public static class Solids
{
    /// <summary>How high a circle on the ground looks, compared to its width.</summary>
    public const float Slant = .44f;

    /// <summary>An upright drum with its lid.</summary>
    public static void Drum(this Pencil pencil, float x, float y, float radius, float height, Tone tone)
    {
        float flat = radius * Slant, top = y - height;
        using var builder = new SKPathBuilder();
        builder.MoveTo(x - radius, top);
        builder.LineTo(x - radius, y);
        builder.ArcTo(new SKRect(x - radius, y - flat, x + radius, y + flat), 180, -180, false);
        builder.LineTo(x + radius, top);
        builder.Close();
        pencil.Part(builder.Detach(), new Tone(tone.Base, tone.Base, tone.Dark), () =>
        {
            using SKPaint dark = Colour.Fill(tone.Dark, .75f), light = Colour.Fill(tone.Light, .8f);
            pencil.Canvas.DrawRect(x + radius * .42f, top - flat, radius, height + flat * 2, dark);
            pencil.Canvas.DrawRect(x - radius * .8f, top, radius * .24f, height + flat, light);
        });
        pencil.Lid(x, top, radius, tone);
    }

    /// <summary>A level disc whose far rim catches the light.</summary>
    public static void Lid(this Pencil pencil, float x, float y, float radius, Tone tone) =>
        pencil.Part(Shapes.Oval(x, y, radius, radius * Slant), new Tone(tone.Light, tone.Light, tone.Light), () =>
        {
            using SKPaint body = Colour.Fill(tone.Base), sheen = Colour.Fill(tone.Light, .3f);
            pencil.Canvas.DrawOval(x + radius * .03f, y + radius * .035f, radius * .92f, radius * Slant * .88f, body);
            pencil.Canvas.DrawOval(x - radius * .3f, y - radius * .12f, radius * .42f, radius * .12f, sheen);
        });

    /// <summary>A ring of light on a lid.</summary>
    public static void Ring(this Pencil pencil, float y, float radius, uint colour, float width = 5)
    {
        if (pencil.Inking)
            return;
        var lamp = pencil.Lit(colour);
        using SKPaint rim = Colour.Line(lamp.Dark, width + 2), core = Colour.Line(lamp.Base, width);
        pencil.Canvas.DrawOval(0, y, radius, radius * Slant, rim);
        pencil.Canvas.DrawOval(0, y, radius, radius * Slant, core);
    }

    public static void Lamp(this Pencil pencil, float x, float y, float radius, uint colour) =>
        pencil.Ball(x, y, radius, radius, pencil.Lit(colour));

    /// <summary>A crystal that grows from the ground and leans by this many degrees.</summary>
    public static void Gem(this Pencil pencil, float x, float y, float width, float height, Tone tone, float lean = 0) =>
        pencil.At(x, y, lean, () =>
        {
            pencil.Part(Shapes.Hard(-width * .5f, 0, -width, -height * .62f, -width * .2f, -height, width, -height * .58f, width * .5f, 0),
                Flat(tone.Dark), () =>
            {
                using var face = Shapes.Hard(-width * .5f, 2, -width, -height * .62f, -width * .2f, -height, width * .1f, -height * .5f, 0, 2);
                using var lit = Colour.Fill(tone.Base);
                pencil.Canvas.DrawPath(face, lit);
                pencil.Mark(tone.Light, width * .26f, -width * .5f, -height * .58f, -width * .22f, -height * .84f);
            });
        });

    /// <summary>A cut stone that floats, with its center at x and y.</summary>
    public static void Diamond(this Pencil pencil, float x, float y, float width, float height, Tone tone, float lean = 0) =>
        pencil.At(x, y, lean, () =>
        {
            pencil.Part(Shapes.Hard(0, -height, width, 0, 0, height, -width, 0), Flat(tone.Base), () =>
            {
                using SKPath far = Shapes.Hard(0, -height, width, 0, 0, height), below = Shapes.Hard(-width, 0, 0, height * .1f, 0, height);
                using SKPaint dark = Colour.Fill(tone.Dark), half = Colour.Fill(Colour.Mix(tone.Base, tone.Dark, .4f));
                pencil.Canvas.DrawPath(far, dark);
                pencil.Canvas.DrawPath(below, half);
                pencil.Mark(tone.Light, width * .2f, -width * .55f, -height * .12f, -width * .16f, -height * .62f);
            });
        });

    /// <summary>Rough rock with flat faces. The same seed gives the same rock.</summary>
    public static void Boulder(this Pencil pencil, float x, float y, float radius, Tone tone, int seed, float snow = 0)
    {
        var rough = new Rough(seed);
        var shape = rough.Blob(x, y - radius * .5f, radius, radius * .72f, 9, .2f);
        pencil.Part(shape, tone, () =>
        {
            var canvas = pencil.Canvas;
            using SKPaint edge = Colour.Line(tone.Dark, radius * .07f, .7f), cap = Colour.Fill(0xf4faff), under = Colour.Fill(tone.Dark, .35f);
            using var crack = Shapes.Open(false, x + radius * .1f, y - radius * 1.1f, x + radius * .3f, y - radius * .62f, x + radius * .12f, y - radius * .3f);
            canvas.DrawPath(crack, edge);
            if (snow <= 0)
                return;
            using var cover = rough.Blob(x - radius * .08f, y - radius * 1.1f, radius, radius * snow, 9, .14f);
            canvas.Translate(0, radius * .07f);
            canvas.DrawPath(cover, under);
            canvas.Translate(0, -radius * .07f);
            canvas.DrawPath(cover, cap);
        });
    }

    private static Tone Flat(uint colour) => new(colour, colour, colour);
}
