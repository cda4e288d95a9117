using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.InterfaceKit.KitCanvas;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>What things lie on, and what fills up.</summary>
internal static class Panels
{
    private const float Lip = 3; // the shadow below a panel

    /// <summary>Dark blue, lighter at the top for as much as <paramref name="light"/>.</summary>
    public static void Panel(SKCanvas canvas, SKRect area, float light)
    {
        var body = area.Shrunk(Ink) with { Bottom = area.Bottom - Ink - Lip };
        canvas.Box(body.Moved(Lip), 15, 0, .28f, Ink);
        canvas.Box(body, 14, Colour.Ink, grown: Ink);
        canvas.Box(body, 14, PanelBody);
        canvas.Box(new SKRect(body.Left + 4, body.Top + 4, body.Right - 4, body.Top + 4 + light), 10, PanelLight);
        canvas.Edge(body, 14, PanelEdge, 2);
    }

    /// <summary>A hollow for lists and pictures, in shade at its upper edge.</summary>
    public static void Well(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 10, Colour.Ink);
        canvas.Box(new SKRect(area.Left + 2.5f, area.Top + 4, area.Right - 2.5f, area.Bottom - 2.5f), 8, Hollow);
        canvas.Edge(area, 10, 0x46527c, 1.5f);
    }

    // Grooves and bars are thin: there they shrink to less than half.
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

    public static void Health(SKCanvas canvas, SKRect area, uint light, uint body)
    {
        canvas.Box(area, 1, body);
        canvas.Box(area with { Bottom = area.MidY }, 1, light);
    }

    public static void Tooltip(SKCanvas canvas, SKRect area)
    {
        canvas.Box(area, 14, Colour.Ink);
        canvas.Box(area.Shrunk(Ink), 11, 0xe8eefc);
    }

    /// <summary>Points left, and covers the tooltip's outline where it touches it.</summary>
    public static void Arrow(SKCanvas canvas, SKRect area)
    {
        canvas.Save();
        canvas.ClipRect(area with { Right = area.Right - 1 });
        canvas.Sign(Shapes.Hard(area.Right + 4, area.Top + 2, area.Left + 4, 0, area.Right + 4, area.Bottom - 2), 0xe8eefc);
        canvas.Restore();
    }

    /// <summary>A light ring around the chosen button or card; it is empty inside.</summary>
    public static void Focus(SKCanvas canvas, SKRect area)
    {
        canvas.Edge(area, 22, Colour.Ink, 11);
        canvas.Edge(area.Shrunk(3.5f), 18, 0xfff3b0, 4);
    }

    /// <summary>The open tab has no lower edge: it goes over into its panel.</summary>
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
}
