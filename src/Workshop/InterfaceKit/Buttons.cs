using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.InterfaceKit.KitCanvas;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>Things that can be pressed, dragged or switched.</summary>
internal static class Buttons
{
    private const float Lip = 6; // the visible side of a button, below its face
    private const float PressDepth = 4;

    public static void Button(SKCanvas canvas, SKRect area, Tone tone, bool pressed)
    {
        var whole = area.Shrunk(Ink);
        if (pressed)
            whole.Top += PressDepth;
        var face = whole with { Bottom = whole.Bottom - (pressed ? Lip - PressDepth : Lip) };
        canvas.Box(whole, 13, Colour.Ink, grown: Ink);
        canvas.Box(whole, 13, Colour.Mix(tone.Dark, Colour.Ink, .25f));
        canvas.Box(face, 13, pressed ? tone.Dark : tone.Base);
        canvas.Box(new SKRect(face.Left + 4, face.Top + 4, face.Right - 4, face.Top + 21), 9, pressed
            ? Colour.Mix(tone.Base, tone.Dark, .45f) : Colour.Mix(tone.Base, tone.Light, .38f));
        canvas.Edge(face, 13, pressed ? tone.Base : tone.Light, 2, .75f);
    }

    public static void Disc(SKCanvas canvas, SKRect area, Tone tone, bool pressed)
    {
        var radius = area.Width / 2 - Ink - 1;
        canvas.Disc(0, 1, radius + Ink, Colour.Ink);
        canvas.Disc(0, 1, radius, tone.Dark);
        canvas.Save();
        using (var face = Shapes.Oval(0, pressed ? 0 : -1, radius, radius))
            canvas.ClipPath(face, antialias: true);
        canvas.DrawColor(Colour.Of(pressed ? tone.Dark : tone.Base));
        using (var gloss = Colour.Fill(pressed ? Colour.Mix(tone.Dark, Colour.Ink, .3f) : Colour.Mix(tone.Base, tone.Light, .38f)))
            canvas.DrawOval(0, -radius * .62f, radius * 1.05f, radius * .6f, gloss);
        canvas.Restore();
        canvas.Circle(0, 0, radius - 1, tone.Light, 2.2f);
    }

    /// <summary>A small disc for a number at something's corner.</summary>
    public static void Badge(SKCanvas canvas, SKRect area, Tone tone) =>
        Pencil.Draw(canvas, pencil => pencil.Ball(0, 0, area.Width / 2 - 2, area.Width / 2 - 2, tone), .75f);

    public static void Knob(SKCanvas canvas, SKRect area)
    {
        var radius = area.Width / 2 - 3;
        canvas.Disc(0, 0, radius + 3, Colour.Ink);
        canvas.Disc(0, 0, radius, 0xb4c0e2);
        canvas.Disc(-1, -2, radius - 2.5f, Colour.White);
    }

    public static void Toggle(SKCanvas canvas, SKRect area, bool on)
    {
        var body = area.Shrunk(4);
        canvas.Box(body, 14, Colour.Ink, grown: 3);
        canvas.Box(body, 14, on ? 0x2b6b3au : Empty);
        if (on)
            canvas.Box(new SKRect(body.Left + 3, body.Top + 3, body.Right - 3, body.Top + 15), 6, 0x4fa846);
        canvas.Save();
        canvas.Translate(on ? body.Right - 15 : body.Left + 15, 0);
        Knob(canvas, new SKRect(-16, -16, 16, 16));
        canvas.Restore();
    }

    public static void CheckBox(SKCanvas canvas, SKRect area, bool ticked)
    {
        var body = area.Shrunk(Ink);
        canvas.Box(body, 7, Colour.Ink, grown: Ink);
        canvas.Box(body, 7, Hollow);
        canvas.Edge(body, 7, PanelEdge, 2);
        if (!ticked)
            return;
        using var tick = Shapes.Open(false, -7, 0, -2, 6, 8, -6);
        using SKPaint ink = Colour.Line(Colour.Ink, 10), line = Colour.Line(0xb4f08a, 5);
        canvas.DrawPath(tick, ink);
        canvas.DrawPath(tick, line);
    }

    /// <summary>One step of an upgrade.</summary>
    public static void Pip(SKCanvas canvas, SKRect area, bool on)
    {
        canvas.Box(area, 5, Colour.Ink);
        canvas.Box(area.Shrunk(2.5f), 3, on ? 0xffd95au : 0x4b556f);
        if (on)
            canvas.Box(area.Shrunk(2.5f) with { Bottom = 0 }, 3, 0xfff0b0);
    }

    public static void ScrollThumb(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 6, Colour.Ink);
        canvas.Box(area.Shrunk(2), 4, PanelEdge);
        canvas.Box(area.Shrunk(2) with { Right = 0 }, 4, 0x8591b8);
    }
}
