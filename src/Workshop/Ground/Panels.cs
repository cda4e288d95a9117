using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>One piece of a built wall. Across goes from 0 to 1 along its base, up from 0 to 1.</summary>
internal readonly record struct Panel(SKPoint Left, SKPoint Right, float Height, int Number, Tone Tone, uint Lamp)
{
    public SKPoint At(float across, float up) => new(Left.X + (Right.X - Left.X) * across, Left.Y + (Right.Y - Left.Y) * across - Height * up);

    public void Line(Pencil pencil, uint colour, float width, float across, float up, float toAcross, float toUp)
    {
        SKPoint from = At(across, up), to = At(toAcross, toUp);
        pencil.Mark(colour, width, from.X, from.Y, to.X, to.Y);
    }
}

/// <summary>The machines' fittings in their walls.</summary>
internal static class Panels
{
    /// <summary>Lamps and gratings.</summary>
    public static void Lights(Pencil pencil, Panel panel)
    {
        if (panel.Number % 4 == 0)
        {
            panel.Line(pencil, Colour.Ink, 8, .28f, .56f, .72f, .56f);
            panel.Line(pencil, panel.Lamp, 4, .28f, .56f, .72f, .56f);
            var lamp = panel.At(.5f, .56f);
            pencil.Glow(lamp.X, lamp.Y, 30, panel.Lamp, .3f);
        }
        for (var i = 0; i < 3 && panel.Number % 4 == 2; i++)
            panel.Line(pencil, Colour.Ink, 3, .28f, .45f + i * .12f, .72f, .45f + i * .12f);
    }

    /// <summary>Moving parts have warning stripes.</summary>
    public static void Stripes(Pencil pencil, Panel panel)
    {
        for (var i = -1; i < 5; i++)
            panel.Line(pencil, i % 2 == 0 ? Colour.Ink : 0xf0b53cu, 8, i * .25f, .02f, i * .25f + .16f, .3f);
        panel.Line(pencil, Colour.Ink, 2.5f, 0, .33f, 1, .33f);
        if (panel.Number % 3 == 0)
            Lights(pencil, panel with { Number = 0 });
    }

    /// <summary>Counters, every one of them closed.</summary>
    public static void Shutters(Pencil pencil, Panel panel)
    {
        if (panel.Number % 2 == 0)
            return;
        for (var i = 0; i < 5; i++)
            panel.Line(pencil, i % 2 == 0 ? 0xe9e0ccu : 0xb9b6a4u, 5, .2f, .28f + i * .08f, .8f, .28f + i * .08f);
        panel.Line(pencil, Colour.Ink, 3.5f, .12f, .22f, .88f, .22f);
        if (panel.Number % 4 == 1)
            panel.Line(pencil, panel.Lamp, 4, .4f, .72f, .6f, .72f);
    }

    /// <summary>Golden contacts.</summary>
    public static void Pins(Pencil pencil, Panel panel)
    {
        for (var i = 0; i < 5; i++)
        {
            panel.Line(pencil, Colour.Ink, 7, .1f + i * .2f, .05f, .1f + i * .2f, .46f);
            panel.Line(pencil, 0xe6bd54, 4.5f, .1f + i * .2f, .05f, .1f + i * .2f, .46f);
        }
        if (panel.Number % 4 == 0)
            panel.Line(pencil, panel.Lamp, 4, .35f, .7f, .65f, .7f);
    }

    /// <summary>Files, from A to Z and back.</summary>
    public static void Drawers(Pencil pencil, Panel panel)
    {
        panel.Line(pencil, Colour.Ink, 2.5f, .5f, 0, .5f, .82f);
        panel.Line(pencil, Colour.Ink, 2.5f, 0, .42f, 1, .42f);
        foreach (var across in (ReadOnlySpan<float>)[.25f, .75f])
            foreach (var up in (ReadOnlySpan<float>)[.16f, .58f])
            {
                panel.Line(pencil, 0xf6ead0, 6, across - .09f, up + .1f, across + .09f, up + .1f);
                panel.Line(pencil, 0xe8b860, 3, across - .07f, up - .04f, across + .07f, up - .04f);
            }
    }
}
