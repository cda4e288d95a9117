using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.InterfaceKit.KitCanvas;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>Backgrounds, and bars that fill up.</summary>
internal static class Panels
{
    private const float Lip = 3; // the shadow below a panel

    /// <summary>Dark blue, and lighter at the top by <paramref name="light"/>.</summary>
    public static void Panel(SKCanvas canvas, SKRect area, float light)
    {
        var body = area.Shrunk(Ink) with { Bottom = area.Bottom - Ink - Lip };
        canvas.Box(body.Moved(Lip), 15, 0, .28f, Ink);
        canvas.Box(body, 14, Colour.Ink, grown: Ink);
        canvas.Box(body, 14, PanelBody);
        canvas.Box(new SKRect(body.Left + 4, body.Top + 4, body.Right - 4, body.Top + 4 + light), 10, PanelLight);
        canvas.Edge(body, 14, PanelEdge, 2);
    }

    /// <summary>A recessed area for lists and pictures, with a shadow at its upper edge.</summary>
    public static void Well(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 10, Colour.Ink);
        canvas.Box(new SKRect(area.Left + 2.5f, area.Top + 4, area.Right - 2.5f, area.Bottom - 2.5f), 8, Hollow);
        canvas.Edge(area, 10, 0x46527c, 1.5f);
    }

    // Grooves and bars are thin, so there the line shrinks to less than half.
    public static void Groove(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 28, Colour.Ink);
        canvas.Box(area.Shrunk(6), 22, Empty);
    }

    public static void Bar(SKCanvas canvas, SKRect area, Tone tone)
    {
        canvas.Box(area, 24, tone.Base);
        canvas.Box(new SKRect(area.Left + 6, area.Top + 6, area.Right - 6, area.Top + 26), 9, Colour.Mix(tone.Base, tone.Light, .55f));
    }

    public static void Tooltip(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 14, Colour.Ink);
        canvas.Box(area.Shrunk(Ink), 11, 0xe8eefc);
    }

    /// <summary>Points left, and covers the tooltip's outline where the two meet.</summary>
    public static void Arrow(SKCanvas canvas, SKRect area, uint colour)
    {
        canvas.Save();
        canvas.ClipRect(area with { Right = area.Right - 1 });
        canvas.Sign(Shapes.Hard(area.Right + 4, area.Top + 2, area.Left + 4, 0, area.Right + 4, area.Bottom - 2), colour);
        canvas.Restore();
    }

    /// <summary>A light ring around the selected button or card. It is empty inside.</summary>
    public static void Focus(SKCanvas canvas, SKRect area)
    {
        canvas.Edge(area, 22, Colour.Ink, 11);
        canvas.Edge(area.Shrunk(3.5f), 18, 0xfff3b0, 4);
    }

    /// <summary>The open tab has no lower edge, so that it merges with its panel.</summary>
    public static void Tab(SKCanvas canvas, SKRect area, bool open)
    {
        canvas.Save();
        canvas.ClipRect(area);
        var body = new SKRect(area.Left + Ink, area.Top + Ink, area.Right - Ink, area.Bottom + 24);
        canvas.Box(body, 12, Colour.Ink, grown: Ink);
        canvas.Box(body, 12, open ? PanelLight : 0x232a3e);
        canvas.Edge(body, 12, open ? PanelEdge : 0x46527c, 2);
        if (open)
            canvas.Box(new SKRect(body.Left + 14, body.Top + 4, body.Right - 14, body.Top + 8), 2, 0xffe08a);
        canvas.Restore();
    }

    /// <summary>One half of the curtain between two scenes: armor with a bright rim and rivets in its corners.</summary>
    public static void Door(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 6, Colour.Ink);
        canvas.Box(area.Shrunk(3), 5, 0x3a4466);
        canvas.Box(area.Shrunk(5.5f), 4, 0x232a3e);
        canvas.Edge(area.Shrunk(17), 3, Colour.Ink, 3);
        canvas.Box(area.Shrunk(20), 3, PanelBody);
        foreach (var x in (ReadOnlySpan<float>)[area.Left + 11, area.Right - 11])
            foreach (var y in (ReadOnlySpan<float>)[area.Top + 11, area.Bottom - 11])
            {
                canvas.Disc(x, y, 3.6f, Colour.Ink);
                canvas.Disc(x, y, 2.4f, PanelEdge);
            }
    }

    /// <summary>Holds both halves together: a ring with a crystal.</summary>
    public static void DoorLock(SKCanvas canvas)
    {
        canvas.Disc(0, 5, 101, 0, .3f);
        canvas.Disc(0, 0, 100, Colour.Ink);
        canvas.Disc(0, 0, 95, 0x4a5578);
        canvas.Disc(0, 3, 91, PanelLight);
        canvas.Disc(0, 0, 68, Colour.Ink);
        canvas.Disc(0, 0, 64, Hollow);
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos((i + .5f) * MathF.Tau / 8);
            canvas.Disc(cos * 80, sin * 80, 7, Colour.Ink);
            canvas.Disc(cos * 80, sin * 80 - 1, 5, i % 2 == 0 ? 0xffd95au : 0x8591b8);
        }
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Halo(0, 0, 60, Tones.Cyan, .5f);
            pencil.Diamond(0, 0, 26, 44, new Tone(0x4fc8e8, 0xd8fbff, 0x2580a8));
        }, 1.05f);
    }

    /// <summary>Covers a finished battle: darker toward the edges.</summary>
    public static void Dusk(SKCanvas canvas, SKRect area)
    {
        using var shader = SKShader.CreateRadialGradient(default, area.Width * .6f,
            [Colour.Of(0x2a2d45, .8f), Colour.Of(0x191a2b, .9f), Colour.Of(0x0d0e1a, .95f)], [0, .55f, 1], SKShaderTileMode.Clamp);
        using var dark = new SKPaint { Shader = shader };
        canvas.DrawRect(area, dark);
    }

    /// <summary>A sky to stretch over the screen: night at the top, and the rest of the evening at the bottom.</summary>
    public static void Night(SKCanvas canvas, SKRect area) => Fade(canvas, area, 0x0c0e24, 0x181a44, 0x2b2460);

    /// <summary>The wall of the rooms that the player visits between battles, also to be stretched.</summary>
    public static void Hangar(SKCanvas canvas, SKRect area) => Fade(canvas, area, 0x1a2036, 0x2b3558, 0x171b2d);

    private static void Fade(SKCanvas canvas, SKRect area, uint top, uint middle, uint bottom)
    {
        using var shader = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom),
            [Colour.Of(top), Colour.Of(middle), Colour.Of(bottom)], [0, .6f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        canvas.DrawRect(area, paint);
    }
}
