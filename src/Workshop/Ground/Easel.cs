using Quellmarch.Workshop.Drawing;
using SkiaSharp;

namespace Quellmarch.Workshop.Ground;

/// <summary>The things that all painters of one ground share. They draw from the same random numbers, so their order matters.</summary>
internal sealed record Easel(SKCanvas Canvas, GroundPlan Plan, Landscape Look, Land Land, Rough Rough)
{
    public SKPoint Anywhere() => new(Rough.Between(0, Land.Width), Rough.Between(0, Land.Height));

    public void Line(SKPath path, uint colour, float width, float alpha = 1)
    {
        using var line = Colour.Line(colour, width, alpha);
        Canvas.DrawPath(path, line);
    }

    /// <summary>Places one decoration with its ground point here. The variant is random.</summary>
    public void Put(Decoration kind, SKPoint place, float size)
    {
        var seed = 1 + Rough.Pick(kind.Stands ? kind.Variants : 1000);
        Canvas.Save();
        Canvas.Translate(place.X, place.Y);
        Pencil.Draw(Canvas, pencil => kind.Draw(pencil, seed), size);
        Canvas.Restore();
    }
}
