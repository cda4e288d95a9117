using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Figures;
using SkiaSharp;

namespace Quellmarch.Workshop.Comics;

/// <summary>Rangers off duty, with everything that they need.</summary>
internal static class Campers
{
    private static readonly Figure ranger = FigureBook.Sources.SelectMany(static source => source.Figures)
        .First(static figure => figure.Name == "army_marine" && figure.Postfix == "") with { Weapon = null, IsClose = true };

    /// <summary>Poses of rangers who have nothing to shoot at: the rifle on the shoulder or across the chest, or a hand shading the eyes.</summary>
    public static readonly Stand Shouldered = new(new(-6, -15), new(17, -2)) { Weapon = -116, LeftElbow = -1, Lean = -2, Nod = -3 },
        Ready = new(new(-9, -6), new(0, 0)) { Weapon = -36, BothHands = true, Lean = -3, RightFoot = new(-17, 0), LeftFoot = new(16, -3) },
        Watching = new(new(-14, 1), new(24, -53)) { Weapon = 58, LeftHand = HandSign.Open, LeftElbow = -1, Lean = 3, Nod = -7 };

    /// <summary>Folding chairs, two soldiers, and the machine at the end of its cable. A <paramref name="sip"/> of 1 raises the cups.</summary>
    public static void Draw(SKCanvas canvas, float sip)
    {
        Cable(canvas, "M262,366 C330,392 360,352 424,388 S500,436 566,420");
        Rest(canvas, 580, 440, sip);
    }

    /// <summary>The two of them, with the machine between them at x. The ground is at y.</summary>
    public static void Rest(SKCanvas canvas, float x, float y, float sip)
    {
        CoffeeMachine(canvas, x, y - 12);
        Sitter(canvas, x - 122, y, sip, looksLeft: false);
        Sitter(canvas, x + 126, y, sip, looksLeft: true);
    }

    public static void Cable(SKCanvas canvas, string outline, uint colour = 0x3a405a)
    {
        using SKPaint ink = Colour.Line(Colour.Ink, 7), cable = Colour.Line(colour, 3.4f);
        using var way = SKPath.ParseSvgPathData(outline);
        canvas.DrawPath(way, ink);
        canvas.DrawPath(way, cable);
    }

    private static void CoffeeMachine(SKCanvas canvas, float x, float y)
    {
        canvas.Save();
        canvas.Translate(x, y);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Shadow(0, 44, 9);
            pencil.Plate(0, -10, 74, 18, 5, Tones.Wood); // a crate serves as the table
            pencil.Box(0, -46, 46, 56, 7, Tones.Crimson);
            pencil.Box(0, -62, 34, 10, 3, Tones.Enamel);
            pencil.Box(0, -33, 30, 22, 3, Tones.Iron);
            pencil.Box(0, -28, 13, 12, 3, Tones.Cloth);
            pencil.Lamp(15, -50, 3, Tones.Green);
            pencil.Limb(new SKPoint(-10, -76), new SKPoint(10, -76), 7, Tones.Steel);
        });
        canvas.Restore();
    }

    /// <summary>The upper half of a ranger without his gun, on a chair. Legs and cup are drawn here.</summary>
    private static void Sitter(SKCanvas canvas, float x, float y, float sip, bool looksLeft)
    {
        const float hip = -38;
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(looksLeft ? -1 : 1, 1);
        Pencil.Draw(canvas, static pencil =>
        {
            pencil.Shadow(6, 58, 11);
            pencil.Limb(new SKPoint(-34, 0), new SKPoint(20, hip), 5, Tones.Steel);
            pencil.Limb(new SKPoint(24, 0), new SKPoint(-30, hip), 5, Tones.Steel);
            pencil.Limb(new SKPoint(-30, hip), new SKPoint(-46, -104), 5, Tones.Steel);
            pencil.Hard(Tones.Olive, -32, -46, -40, -98, -50, -98, -42, -42);
            pencil.Box(-4, hip, 66, 9, 3, Tones.Olive);
        });
        canvas.Save();
        canvas.ClipRect(new SKRect(-90, -220, 90, hip - 4));
        Ranger(canvas, -6, 10);
        canvas.Restore();
        Pencil.Draw(canvas, pencil =>
        {
            pencil.Part(Shapes.Taper(new SKPoint(36, hip - 8), new SKPoint(40, -12), 16, 13), Tones.Blue);
            pencil.Part(Shapes.Taper(new SKPoint(-8, hip - 8), new SKPoint(36, hip - 10), 23, 17), Tones.Blue);
            pencil.Ball(38, hip - 9, 8, 9, Tones.Navy);
            pencil.Box(40, -16, 19, 7, 3, Tones.Navy);
            pencil.Box(45, -6, 30, 13, 5, Tones.Navy);
            pencil.Box(45, 0, 31, 5, 2, Tones.Iron);
            SKPoint elbow = new(8, hip - 24), hand = new(34, hip - 28 - sip * 26);
            pencil.Part(Shapes.Taper(new SKPoint(-2, -82), elbow, 16, 12), Tones.Blue);
            pencil.Part(Shapes.Taper(elbow, hand, 12, 14), Tones.Blue);
            pencil.Ball(hand.X, hand.Y, 8, 8, Tones.Navy);
            Cup(pencil, hand.X + 9, hand.Y - 6);
            for (var finger = 0; finger < 3; finger++)
                pencil.Box(hand.X + 6, hand.Y - 5 + finger * 4.5f, 9, 5, 2.4f, Tones.Navy);
        }, isFine: true);
        if (sip == 0) Steam(canvas, 43, hip - 48);
        canvas.Restore();
    }

    private static void Ranger(SKCanvas canvas, float x, float y)
    {
        canvas.Save();
        canvas.Translate(x, y - 4);
        canvas.Scale(1.7f);
        (ranger with { Size = 1.9f }).Draw(canvas, ranger.Motions.First(static motion => motion.Name == "idle").At(0));
        canvas.Restore();
    }

    /// <summary>He leans into his run. If he has a cup, he doesn't spill.</summary>
    public static void Run(SKCanvas canvas, float x, float y, float size, bool savesCup)
    {
        canvas.Save();
        canvas.Translate(x, y);
        canvas.Scale(-1.7f * size, 1.7f * size);
        canvas.RotateDegrees(13);
        (ranger with { Size = 2.1f }).Draw(canvas, ranger.Motions.First(static motion => motion.Name == "walk").At(savesCup ? 5 : 1));
        if (savesCup)
            Pencil.Draw(canvas, static pencil =>
            {
                pencil.Part(Shapes.Taper(new SKPoint(6, -52), new SKPoint(30, -64), 10, 8), Tones.Blue);
                pencil.Ball(32, -66, 5.5f, 5.5f, Tones.Navy);
                Cup(pencil, 37, -71);
            }, isFine: true);
        canvas.Restore();
    }

    public static void Cup(Pencil pencil, float x, float y)
    {
        pencil.Ball(x + 7, y + 1, 5, 5, Tones.Enamel);
        pencil.Box(x, y, 13, 15, 3, Tones.Enamel);
    }

    private static void Steam(SKCanvas canvas, float x, float y)
    {
        using var steam = Colour.Line(Colour.White, 3, .45f);
        using var path = SKPath.ParseSvgPathData(FormattableString.Invariant($"M{x},{y} q-7,-9 0,-17 t0,-17 M{x + 7},{y + 2} q-6,-8 0,-14 t0,-13"));
        canvas.DrawPath(path, steam);
    }
}
