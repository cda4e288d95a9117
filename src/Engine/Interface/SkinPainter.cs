using SkiaSharp;

namespace Quellmarch.Engine.Interface;

/// <summary>Draws flat widgets for tests, and for a game whose pictures are missing. The real ones come from the workshop.</summary>
internal static class SkinPainter
{
    private const float Side = 2 * Skin.Edge + 4; // a picture that stretches
    private const float Round = 52;

    private const uint Ink = 0x1b1d2b, PanelBody = 0x2a3148, Hollow = 0x3b4564;

    private static readonly (Tone Tone, uint Body)[] tones =
        [(Tone.Blue, 0x3f7fd0), (Tone.Green, 0x4fa846), (Tone.Red, 0xc8432f), (Tone.Gold, 0xd8a13a), (Tone.Violet, 0x7d52cc), (Tone.Grey, 0x666f8a)];

    public static SkinSheet Paint()
    {
        var sheet = new SkinSheet();
        AddBox(sheet, SkinNames.Panel, PanelBody);
        AddBox(sheet, SkinNames.TitledPanel, PanelBody, Side + Skin.TitleExtra);
        AddBox(sheet, SkinNames.Well, Hollow);
        AddBox(sheet, SkinNames.Groove, Hollow);
        AddBox(sheet, SkinNames.ScrollThumb, Hollow);
        AddDisc(sheet, SkinNames.Shade, 0x0b0d18, 165);
        AddDisc(sheet, SkinNames.Knob, 0xe8ecf8);
        AddBox(sheet, SkinNames.Toggle(false), Hollow);
        AddBox(sheet, SkinNames.Toggle(true), 0x4fa846);
        foreach (var (tone, body) in tones)
        {
            AddBox(sheet, SkinNames.Bar(tone), body);
            foreach (var (state, shown) in new[] { (WidgetState.Normal, body), (WidgetState.Hover, body + 0x101010), (WidgetState.Pressed, body - 0x101010) })
            {
                AddBox(sheet, SkinNames.Button(tone, state), shown);
                AddDisc(sheet, SkinNames.Disc(tone, state), shown);
            }
        }

        sheet.Finish("Plain skin");
        return sheet;
    }

    private static void AddBox(SkinSheet sheet, string name, uint body, float height = Side) => sheet.Add(name, Side, height, canvas =>
    {
        using SKPaint ink = Fill(Ink), fill = Fill(body);
        canvas.DrawRoundRect(0, 0, Side, height, 14, 14, ink);
        canvas.DrawRoundRect(3, 3, Side - 6, height - 6, 11, 11, fill);
    });

    private static void AddDisc(SkinSheet sheet, string name, uint body, byte alpha = 255) => sheet.Add(name, Round, Round, canvas =>
    {
        using SKPaint ink = Fill(Ink, alpha), fill = Fill(body, alpha);
        canvas.DrawCircle(Round / 2, Round / 2, Round / 2, alpha < 255 ? fill : ink);
        if (alpha == 255) canvas.DrawCircle(Round / 2, Round / 2, Round / 2 - 3, fill);
    });

    private static SKPaint Fill(uint color, byte alpha = 255) => new() { IsAntialias = true, Color = new SKColor(color | 0xff000000).WithAlpha(alpha) };
}
