using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using Quellmarch.Workshop.Ground;
using Quellmarch.Workshop.Pictures;
using Quellmarch.Workshop.Puppets;
using Quellmarch.Workshop.Structures;
using SkiaSharp;

namespace Quellmarch.Workshop.Menus;

/// <summary>The game's own figures in the menus' pictures, larger than in battles.</summary>
internal static class Cast
{
    private const float BolderInk = 1.7f; // next to large heads and weapons
    private const float Close = 1.8f; // from this size on, seams and fingers are visible

    /// <summary>Draws a figure with its ground point at x and y. A <paramref name="size"/> of 1 is the one in battles.</summary>
    public static void Figure(SKCanvas canvas, string name, string motion, int drawing, float x, float y, float size, bool looksLeft = false) =>
        Figure(canvas, name, motion, drawing, x, y, size, looksLeft, stand: null);

    /// <summary>Outside of battle: he stands as a hero does in his room, or as requested.</summary>
    public static void AtEase(SKCanvas canvas, string name, float x, float y, float size, bool looksLeft = false, Stand? stand = null) =>
        Figure(canvas, name, "idle", 0, x, y, size, looksLeft, stand ?? Find(name, "idle", 0).Figure.Stand);

    private static void Figure(SKCanvas canvas, string name, string motion, int drawing, float x, float y, float size, bool looksLeft, Stand? stand)
    {
        var (figure, pose) = Find(name, motion, drawing);
        canvas.Save();
        canvas.Translate(x, y);
        if (looksLeft) canvas.Scale(-1, 1);
        Draw(canvas, figure with { IsClose = size >= Close, Stand = stand }, pose, size);
        canvas.Restore();
    }

    /// <summary>Up close, and as large as fits into a square around the center.</summary>
    public static void Portrait(SKCanvas canvas, string name, string motion, int drawing, float side)
    {
        var (figure, pose) = Find(name, motion, drawing);
        figure = figure with { IsClose = true, CastsShadow = false, Stand = null };
        var (reach, grown) = (Measure(1), 1f);
        for (var i = 0; i < 3; i++) // not everything grows with the figure, for example how high it flies
        {
            grown *= side / Math.Max(reach.Width, reach.Height);
            reach = Measure(grown);
        }
        canvas.Save();
        canvas.Translate(-reach.MidX, -reach.MidY);
        Draw(canvas, figure, pose, grown * BolderInk);
        canvas.Restore();

        SKRect Measure(float size)
        {
            var room = 2 * (int)MathF.Ceiling(figure.Reach * figure.Scale * size * BolderInk); // what flies is far above its ground point
            return ContactSheet.Reach(new Picture("", name, room, room, test => Draw(test, figure, pose, size * BolderInk)), alpha: 250);
        }
    }

    private static (Figure Figure, Pose Pose) Find(string name, string motion, int drawing)
    {
        var figure = FigureBook.Sources.SelectMany(static source => source.Figures).First(figure =>
            figure.Name == name && figure.Postfix == "" && figure.Motions.Any(one => one.Name == motion));
        return (figure, Muzzles.PoseOf(figure, figure.Motions.First(one => one.Name == motion), drawing));
    }

    private static void Draw(SKCanvas canvas, Figure figure, Pose pose, float size)
    {
        var grown = size / BolderInk;
        if (pose.Muzzle is { } muzzle)
            pose = pose with { Muzzle = new SKPoint(muzzle.X * grown, muzzle.Y * grown) };
        canvas.Save();
        canvas.Scale(BolderInk);
        (figure with
        {
            Size = figure.Size * grown, Muzzle = new SKPoint(figure.Muzzle.X * grown, figure.Muzzle.Y * grown), Hover = figure.Hover * grown
        }).Draw(canvas, pose);
        canvas.Restore();
    }

    public static void Structure(SKCanvas canvas, string name, Moment moment, float x, float y, float size)
    {
        var structure = StructureBook.Sources.SelectMany(static source => source.Structures).First(structure => structure.Name == name);
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        structure.Draw(canvas, moment);
        canvas.Restore();
    }

    /// <summary>A structure as large as fits into a square around the center.</summary>
    public static void Portrait(SKCanvas canvas, string name, Moment moment, float side)
    {
        var reach = ContactSheet.Reach(new Picture("", name, 600, 600, test => Structure(test, name, moment, 0, 0, 1)), alpha: 250);
        var size = side / Math.Max(reach.Width, reach.Height);
        Structure(canvas, name, moment, -reach.MidX * size, -reach.MidY * size, size);
    }

    /// <summary>A boss at the beginning of one of its moves.</summary>
    public static void Puppet(SKCanvas canvas, Puppet puppet, int move, float x, float y, float size)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        foreach (var placement in puppet.Moves[move].Pose(0))
        {
            if (placement.IsPoint) continue;
            var place = placement.Place;
            canvas.Save();
            canvas.Concat(new SKMatrix(place.M11, place.M21, place.M31, place.M12, place.M22, place.M32, 0, 0, 1));
            Pencil.Draw(canvas, puppet.Parts.First(part => part.Name == placement.Part).Draw);
            canvas.Restore();
        }
        canvas.Restore();
    }

    /// <summary>A boss with all his figures, as large as fits into a square around the center.</summary>
    public static void Portrait(SKCanvas canvas, Puppet[] figures, float side)
    {
        var reach = ContactSheet.Reach(new Picture("", figures[0].Name, 1000, 1000, test => All(test, 0, 0, 1)), alpha: 250);
        var size = side / Math.Max(reach.Width, reach.Height);
        All(canvas, -reach.MidX * size, -reach.MidY * size, size);

        void All(SKCanvas canvas, float x, float y, float size)
        {
            foreach (var figure in figures) Puppet(canvas, figure, 0, x, y, size);
        }
    }

    /// <summary>A decoration of the landscape.</summary>
    public static void Scenery(SKCanvas canvas, string kind, float x, float y, float size, int seed)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(size);
        Pencil.Draw(canvas, pencil => Decorations.Of(kind).Draw(pencil, Math.Abs(seed)));
        canvas.Restore();
    }
}
