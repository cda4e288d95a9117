using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>A life, shown as a skull: either a light burns in it, or it has gone out.</summary>
internal static class Skulls
{
    private const string Head = "M-15,-3 C-15,-14 -9,-18 0,-18 C9,-18 15,-14 15,-3 C15,3 12,6 10,7 " +
        "V13 C10,16 8,17 6,17 H-6 C-8,17 -10,16 -10,13 V7 C-12,6 -15,3 -15,-3Z";

    public static void Draw(SKCanvas canvas, bool burns)
    {
        var bone = burns ? new Drawing.Tone(0xf0e4c8, 0xffffff, 0xc0a684) : new Drawing.Tone(0x59617c, 0x7c86a6, 0x3f465f);
        using var head = SKPath.ParseSvgPathData(Head);
        using (var ink = Colour.Line(Colour.Ink, 6))
            canvas.DrawPath(head, ink);
        canvas.Save();
        canvas.ClipPath(head, antialias: true);
        canvas.DrawColor(Colour.Of(bone.Dark));
        canvas.Translate(-2, -2.6f);
        using (var body = Colour.Fill(bone.Base))
            canvas.DrawPath(head, body);
        canvas.Translate(2, 2.6f);
        using (var gloss = Colour.Fill(bone.Light))
            canvas.DrawOval(-5, -12, 5.5f, 3.4f, gloss);
        foreach (var tooth in (ReadOnlySpan<float>)[-3.4f, 0, 3.4f])
            Stroke(canvas, 1.5f, tooth, 12.5f, tooth, 17);
        if (!burns) Stroke(canvas, 1.8f, 3, -18, 1, -13, 5, -10.5f, 3, -6.5f);
        canvas.Restore();

        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            using (var socket = Colour.Fill(Colour.Ink))
                canvas.DrawOval(side * 6.3f, -2, 4.9f, 5.2f, socket);
            if (!burns) continue;
            using SKPaint flame = Colour.Fill(0xff7a1e), core = Colour.Fill(0xffe27a);
            using var fire = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{side * 6.3f},-6 q3.6,4.6 2.6,6.6 q-2.6,3 -5.2,0 q-1,-2 2.6,-6.6Z"));
            canvas.DrawPath(fire, flame);
            canvas.DrawCircle(side * 6.3f, .2f, 1.5f, core);
        }
        using var nose = Shapes.Hard(0, 3.4f, 2.4f, 8, -2.4f, 8);
        using var dark = Colour.Fill(Colour.Ink);
        canvas.DrawPath(nose, dark);
    }

    private static void Stroke(SKCanvas canvas, float width, params ReadOnlySpan<float> points)
    {
        using var line = Colour.Line(Colour.Ink, width);
        using var way = Shapes.Open(false, points);
        canvas.DrawPath(way, line);
    }
}
