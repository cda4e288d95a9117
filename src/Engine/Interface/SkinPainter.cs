using SkiaSharp;

namespace Quellmarch.Engine.Interface;

/// <summary>Draws the plain widgets: ink line, body with a lighter upper part, thin light edge.</summary>
internal static class SkinPainter
{
    /// <summary>What keeps its size on each side of a picture that stretches.</summary>
    public const float Edge = 28;

    private const float Side = 2 * Edge + 4; // a picture that stretches
    private const float Round = 52;
    private const float InkWidth = 3.5f; // outside of the body
    private const float Lip = 6; // the side of a button below its face
    private const float PressDepth = 4;

    private const uint Ink = 0x1b1d2b, PanelBody = 0x2a3148, PanelLight = 0x3a4466, PanelEdge = 0x5b6a99;

    private static readonly (Tone Tone, uint Light, uint Base, uint Dark)[] Tones =
    [
        (Tone.Blue, 0x8fc4ff, 0x3f7fd0, 0x27508c),
        (Tone.Green, 0xb4f08a, 0x4fa846, 0x2b6b3a),
        (Tone.Red, 0xff9d88, 0xc8432f, 0x7d2130),
        (Tone.Gold, 0xffe08a, 0xd8a13a, 0x8c5f1c),
        (Tone.Violet, 0xc9a0ff, 0x7d52cc, 0x4b2c88),
        (Tone.Grey, 0x9aa3bd, 0x666f8a, 0x444b63),
    ];

    public static SkinSheet Paint()
    {
        var sheet = new SkinSheet();
        sheet.Add("Panel", Side, Side, c => Panel(c, Side, 12));
        sheet.Add("TitledPanel", Side, Side + 20, c => Panel(c, Side + 20, 40));
        sheet.Add("Well", Side, Side, Well);
        sheet.Add("Groove", Side, Side, Groove);
        sheet.Add("Shade", Round, Round, c => c.DrawCircle(Round / 2, Round / 2, Round / 2 - InkWidth, Fill(0x0b0d18, 165)));
        foreach (var (tone, light, body, dark) in Tones)
        {
            sheet.Add($"Bar{tone}", Side, Side, c => Bar(c, light, body));
            foreach (var state in new[] { WidgetState.Normal, WidgetState.Hover, WidgetState.Pressed })
            {
                var shown = state == WidgetState.Hover ? Mix(body, light, 0.3f) : body;
                sheet.Add($"Button{tone}{state}", Side, Side, c => Button(c, light, shown, dark, state == WidgetState.Pressed));
                sheet.Add($"Disc{tone}{state}", Round, Round, c => Disc(c, light, shown, dark, state == WidgetState.Pressed));
            }
        }

        sheet.Finish("Skin");
        return sheet;
    }

    private static void Panel(SKCanvas canvas, float height, float lightHeight)
    {
        var body = new SKRect(InkWidth, InkWidth, Side - InkWidth, height - InkWidth - 3);
        Box(canvas, Moved(body, 3), 15, Fill(0, 70), InkWidth);
        Box(canvas, body, 14, Fill(Ink), InkWidth);
        Box(canvas, body, 14, Fill(PanelBody));
        Box(canvas, new SKRect(body.Left + 4, body.Top + 4, body.Right - 4, body.Top + 4 + lightHeight), 10, Fill(PanelLight));
        Box(canvas, body, 14, Line(PanelEdge, 2), -1);
    }

    private static void Well(SKCanvas canvas)
    {
        var body = new SKRect(1, 1, Side - 1, Side - 1);
        Box(canvas, body, 10, Fill(Ink));
        Box(canvas, new SKRect(body.Left + 2.5f, body.Top + 4, body.Right - 2.5f, body.Bottom - 2.5f), 8, Fill(0x1f2539));
        Box(canvas, body, 10, Line(0x46527c, 1.5f), -0.75f);
    }

    // Grooves and bars are thin: there they shrink to less than half.
    private static void Groove(SKCanvas canvas)
    {
        Box(canvas, new SKRect(0, 0, Side, Side), Edge, Fill(Ink));
        Box(canvas, new SKRect(0, 0, Side, Side), Edge, Fill(0x3b4564), -6);
    }

    private static void Bar(SKCanvas canvas, uint light, uint body)
    {
        Box(canvas, new SKRect(0, 0, Side, Side), Edge - 4, Fill(body));
        Box(canvas, new SKRect(6, 6, Side - 6, Edge - 2), 9, Fill(Mix(body, light, 0.55f)));
    }

    private static void Button(SKCanvas canvas, uint light, uint body, uint dark, bool pressed)
    {
        var whole = new SKRect(InkWidth, InkWidth + (pressed ? PressDepth : 0), Side - InkWidth, Side - InkWidth);
        var face = whole with { Bottom = whole.Bottom - (pressed ? Lip - PressDepth : Lip) };
        Box(canvas, whole, 13, Fill(Ink), InkWidth);
        Box(canvas, whole, 13, Fill(Mix(dark, Ink, 0.25f)));
        Box(canvas, face, 13, Fill(pressed ? dark : body));
        Box(canvas, new SKRect(face.Left + 4, face.Top + 4, face.Right - 4, face.Top + 21), 9, Fill(pressed ? Mix(body, dark, 0.45f) : Mix(body, light, 0.38f)));
        Box(canvas, face, 13, Line(pressed ? body : light, 2, 190), -1);
    }

    private static void Disc(SKCanvas canvas, uint light, uint body, uint dark, bool pressed)
    {
        const float middle = Round / 2, radius = middle - InkWidth - 1;
        canvas.DrawCircle(middle, middle + 1, radius + InkWidth, Fill(Ink));
        canvas.DrawCircle(middle, middle + 1, radius, Fill(dark));
        canvas.Save();
        using (var face = new SKPathBuilder())
        {
            face.AddCircle(middle, middle - (pressed ? 0 : 1), radius);
            using var path = face.Detach();
            canvas.ClipPath(path, antialias: true);
        }

        canvas.DrawPaint(Fill(pressed ? dark : body));
        canvas.DrawOval(middle, middle - radius * 0.62f, radius * 1.05f, radius * 0.6f, Fill(pressed ? Mix(dark, Ink, 0.3f) : Mix(body, light, 0.38f)));
        canvas.Restore();
        canvas.DrawCircle(middle, middle, radius - 1, Line(light, 2.2f));
    }

    private static void Box(SKCanvas canvas, SKRect area, float radius, SKPaint paint, float grown = 0)
    {
        area.Inflate(grown, grown);
        canvas.DrawRoundRect(area, radius + grown, radius + grown, paint);
    }

    private static SKRect Moved(SKRect area, float down)
    {
        area.Offset(0, down);
        return area;
    }

    private static SKPaint Fill(uint color, byte alpha = 255) => new() { IsAntialias = true, Color = new SKColor(color | 0xff000000).WithAlpha(alpha) };

    private static SKPaint Line(uint color, float width, byte alpha = 255) =>
        new() { IsAntialias = true, Color = new SKColor(color | 0xff000000).WithAlpha(alpha), Style = SKPaintStyle.Stroke, StrokeWidth = width };

    private static uint Mix(uint a, uint b, float share)
    {
        uint mixed = 0;
        for (var shift = 0; shift < 24; shift += 8) mixed |= (uint)((a >> shift & 255) * (1 - share) + (b >> shift & 255) * share) << shift;
        return mixed;
    }
}
