using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>What all painters of one ground share. They use up its chance one after the other, so their order counts.</summary>
internal sealed record Easel(SKCanvas Canvas, GroundPlan Plan, Landscape Look, Land Land, Rough Rough)
{
    public SKPoint Anywhere() => new(Rough.Between(0, Land.Width), Rough.Between(0, Land.Height));

    public void Line(SKPath path, uint colour, float width, float alpha = 1)
    {
        using var line = Colour.Line(colour, width, alpha);
        Canvas.DrawPath(path, line);
    }

    /// <summary>One decoration with its ground point at a place; chance picks the variant.</summary>
    public void Put(Decoration kind, SKPoint place, float size)
    {
        var seed = 1 + Rough.Pick(kind.Stands ? kind.Variants : 1000);
        Canvas.Save();
        Canvas.Translate(place.X, place.Y);
        Pencil.Draw(Canvas, pencil => kind.Draw(pencil, seed), size);
        Canvas.Restore();
    }
}
