using System.Numerics;
using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>What the bosses put on the field. The ground point is 0, 0.</summary>
internal static class BossProps
{
    /// <summary>Clerk Zero's minion: a paperweight that hovers, looks and falls on people.</summary>
    public static void Minion(Pencil pencil)
    {
        pencil.Ball(0, 0, 14, 14, Shell);
        pencil.Soft(Teal, -14, -3, -11, -14, 11, -14, 14, -3, 0, -7);
        pencil.Ball(2, 3, 6.5f, 6.5f, Night);
        pencil.Ball(2, 3, 4.5f, 4.5f, pencil.Lit(Lens));
        pencil.Glow(2, 3, 16, Lens, .5f);
    }

    /// <summary>It sits down on a tower holder and closes it.</summary>
    public static void Crawler(Pencil pencil)
    {
        pencil.Shadow(0, 27, 9);
        foreach (var side in (int[])[-1, 1])
            for (var k = 0; k < 2; k++)
            {
                pencil.Limb(new SKPoint(side * 8, -12), new SKPoint(side * (19 + k * 7), -20 + k * 6), 5, Steel);
                pencil.Limb(new SKPoint(side * (19 + k * 7), -20 + k * 6), new SKPoint(side * (23 + k * 6), k * 3), 4.5f, Teal);
            }
        pencil.Ball(0, -13, 14, 11, Shell);
        pencil.Ball(0, -11, 5, 5, pencil.Lit(Lens));
        pencil.Limb(new SKPoint(0, -22), new SKPoint(0, -30), 3, Steel);
        pencil.Part(Shapes.Box(0, -34, 44, 11, 3), Cloth, () =>
        {
            for (var k = 0; k < 3; k++)
                pencil.Inlay(Shapes.Hard(-20 + k * 15, -28, -13 + k * 15, -40, -6 + k * 15, -40, -13 + k * 15, -28), Crimson);
        });
    }

    /// <summary>Where Clerk Zero takes its coffee. <paramref name="level"/> is 0 to 4.</summary>
    public static void ChargingStation(Pencil pencil, int level)
    {
        pencil.Shadow(4, 66, 24);
        pencil.Lid(0, 0, 60, Steel);
        pencil.Ring(0, 46, Cyan, 4);
        foreach (var side in (int[])[-1, 1])
        {
            pencil.Part(Shapes.Hard(side * 44, 6, side * 66, 6, side * 62, -58, side * 50, -66, side * 40, -58), Teal);
            for (var k = 0; k < 4; k++)
                pencil.Box(side * 53, -8 - k * 12, 12, 8, 2, k < level ? pencil.Lit(Cyan) : Iron);
        }
    }

    /// <summary>One of Karst's charges: a stone bowl in which a power ripens. Break it before it is full.</summary>
    public static void Charge(Brush brush, float x, float y, string power, float ripe)
    {
        brush.At(x, y, () =>
        {
            using (SKPaint ink = Colour.Line(Colour.Ink, 7, .75f), full = Colour.Line(ripe > .8f ? 0xff6a5au : 0xffd24au, 4))
            {
                var box = new SKRect(-30, -14, 30, 14);
                brush.Canvas.DrawOval(box, ink);
                brush.Canvas.DrawArc(box, -90, 360 * ripe, false, full);
            }
            brush.Solid(pencil =>
            {
                pencil.Hard(Slate, -19, -14, 19, -14, 12, 4, -12, 4);
                pencil.Vein(Pale, 2.6f, -8, -8, 0, -4, 6, -9);
            });
            foreach (var part in Karst.Powers.Where(part => part.Name == power))
                brush.At(0, -30, () => brush.Solid(part.Draw), 0, .42f + .2f * ripe);
        });
    }

    /// <summary>Grass and a flower, where a moment ago there was snow.</summary>
    public static void Grass(Brush brush, float x, float y, int seed) => brush.At(x, y, () => brush.Solid(pencil =>
    {
        for (var i = -2; i < 3; i++)
            pencil.Mark((i + seed) % 2 == 0 ? 0x4f7a34u : 0xa4cc5cu, 2.4f, i * 3, 2, i * 5 + Sin(seed), -8 - (i * i + seed) % 4 * 2);
        if (seed % 3 != 0)
            pencil.Ball(seed % 5 - 2, -12, 3.6f, 3.6f, seed % 2 == 0 ? Gold : Flesh);
    }));
}
