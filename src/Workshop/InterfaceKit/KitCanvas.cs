using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.InterfaceKit;

/// <summary>Draws boxes and discs with the interface's ink line, a lighter upper half and a thin bright edge.</summary>
internal static class KitCanvas
{
    /// <summary>The width of the outline around a body.</summary>
    public const float Ink = 3.5f;

    public const uint PanelBody = 0x2a3148, PanelLight = 0x3a4466, PanelEdge = 0x5b6a99, Hollow = 0x1f2539, Empty = 0x3b4564;

    /// <summary>A rounded rectangle. <paramref name="grown"/> widens it on all sides and keeps its corners parallel.</summary>
    public static void Box(this SKCanvas canvas, SKRect area, float radius, uint colour, float alpha = 1, float grown = 0)
    {
        using var fill = Colour.Fill(colour, alpha);
        area.Inflate(grown, grown);
        canvas.DrawRoundRect(area, radius + grown, radius + grown, fill);
    }

    /// <summary>A line just inside a rounded rectangle.</summary>
    public static void Edge(this SKCanvas canvas, SKRect area, float radius, uint colour, float width, float alpha = 1)
    {
        using var line = Colour.Line(colour, width, alpha);
        area.Inflate(-width / 2, -width / 2);
        canvas.DrawRoundRect(area, radius - width / 2, radius - width / 2, line);
    }

    public static void Disc(this SKCanvas canvas, float x, float y, float radius, uint colour, float alpha = 1)
    {
        using var fill = Colour.Fill(colour, alpha);
        canvas.DrawCircle(x, y, radius, fill);
    }

    public static void Circle(this SKCanvas canvas, float x, float y, float radius, uint colour, float width, float alpha = 1)
    {
        using var line = Colour.Line(colour, width, alpha);
        canvas.DrawCircle(x, y, radius, line);
    }

    /// <summary>Any shape, filled and with an ink outline.</summary>
    public static void Sign(this SKCanvas canvas, SKPath shape, uint colour, float ink = Ink)
    {
        using var owned = shape;
        using SKPaint line = Colour.Line(Colour.Ink, ink * 2), fill = Colour.Fill(colour);
        canvas.DrawPath(shape, line);
        canvas.DrawPath(shape, fill);
    }

    public static SKRect Moved(this SKRect area, float down)
    {
        area.Offset(0, down);
        return area;
    }

    public static SKRect Shrunk(this SKRect area, float by)
    {
        area.Inflate(-by, -by);
        return area;
    }
}
