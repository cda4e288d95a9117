using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Icons;

/// <summary>The state of the button around an icon.</summary>
internal enum IconState
{
    Ready,
    Pressed,

    /// <summary>The player can't afford it.</summary>
    Poor,
    Locked
}

/// <summary>The round or square button behind an icon: 64 units wide, including its outline.</summary>
internal sealed class IconFrame(string name, Func<float, SKPath> shape, SKRect gloss, float corner)
{
    public const int Size = 70;

    private const float Half = 29;

    public static readonly IconFrame Round = new("round", static grown => Shapes.Oval(0, 0, Half + grown, Half + grown), new SKRect(-27, -40, 27, 2), 99);
    public static readonly IconFrame Square =
        new("square", static grown => Shapes.Box(0, 0, (Half + grown) * 2, (Half + grown) * 2, 13 + grown), new SKRect(-26, -26, 26, 0), 10);

    private static readonly Dictionary<IconState,
        (float Share, uint Rim)> washes = new() { [IconState.Poor] = (.55f, 0xff5a4d), [IconState.Locked] = (.72f, 0x5b6a99) };

    public string Name { get; } = name;

    /// <summary>If <paramref name="showsFace"/> is true, a lock leaves the center free.</summary>
    public void Draw(SKCanvas canvas, Tone ground, IconState state, Action<SKCanvas> art, bool showsFace = false)
    {
        var pressed = state == IconState.Pressed;
        using SKPath edge = shape(0);
        canvas.Save();
        if (pressed)
            canvas.Scale(.93f);
        using (var ink = Colour.Line(Colour.Ink, 6))
            canvas.DrawPath(edge, ink);
        canvas.Save();
        canvas.ClipPath(edge, antialias: true);
        var washed = washes.TryGetValue(state, out var wash);
        using (var veil = washed
            ? new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Colour.Of(0x2a3148, wash.Share * (showsFace ? .8f : 1)), SKBlendMode.SrcATop) } : null)
        {
            if (washed)
                canvas.SaveLayer(veil);
            using SKPaint dark = Colour.Fill(ground.Dark), light = Colour.Fill(ground.Base, pressed ? .15f : .6f);
            canvas.DrawPath(edge, dark);
            canvas.DrawRoundRect(gloss, corner, corner, light);
            art(canvas);
            if (washed)
                canvas.Restore();
        }
        if (pressed)
            canvas.DrawColor(Colour.Of(0, .25f), SKBlendMode.SrcATop);
        canvas.Restore();
        using (var rim = Colour.Line(washed ? wash.Rim : ground.Light, 2.4f, .9f))
            canvas.DrawPath(edge, rim);
        canvas.Restore();
        if (state == IconState.Locked)
        {
            canvas.Save();
            if (showsFace)
                canvas.Translate(17, 17);
            canvas.Scale(showsFace ? .46f : .8f);
            IconArt.Draw(canvas, IconBook.Padlock);
            canvas.Restore();
        }
    }

    /// <summary>Drawn around the selected button.</summary>
    public void DrawFocus(SKCanvas canvas)
    {
        using SKPath edge = shape(5);
        using SKPaint ink = Colour.Line(Colour.Ink, 7), ring = Colour.Line(0xfff3b0, 3.6f);
        canvas.DrawPath(edge, ink);
        canvas.DrawPath(edge, ring);
    }

    /// <summary>Darkens a button during its cooldown. The game shows a part of it, like a clock.</summary>
    public void DrawShade(SKCanvas canvas)
    {
        using SKPath edge = shape(0);
        using var dark = Colour.Fill(0x0b0d18, .68f);
        canvas.DrawPath(edge, dark);
    }
}
