using Quellmarch.Workshop.Drawing;
using Quellmarch.Workshop.Effects;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>Things that bosses put on the battlefield. The ground point is 0, 0.</summary>
internal static class BossProps
{
    /// <summary>How high Karst's charges hover. Only squads that can hit flyers can hit them, so everybody should see it.</summary>
    public const float ChargeHeight = 24;

    /// <summary>One of Karst's charges: a stone bowl in which a power ripens. It should be broken before it is full.</summary>
    public static void Charge(Brush brush, float x, float y, string power, float ripe)
    {
        brush.At(x, y, () =>
        {
            brush.Shadow(0, 0, 22);
            using (SKPaint ink = Colour.Line(Colour.Ink, 7, .75f), full = Colour.Line(ripe > .8f ? 0xff6a5au : 0xffd24au, 4))
            {
                var box = new SKRect(-30, -14, 30, 14);
                brush.Canvas.DrawOval(box, ink);
                brush.Canvas.DrawArc(box, -90, 360 * ripe, false, full);
            }
            brush.At(0, -ChargeHeight, () =>
            {
                brush.Solid(pencil =>
                {
                    pencil.Hard(Slate, -19, -14, 19, -14, 11, 2, 0, 11, -11, 2);
                    pencil.Vein(Pale, 2.6f, -8, -8, 0, -4, 6, -9);
                });
                foreach (var part in Karst.Powers.Where(part => part.Name == power))
                    brush.At(0, -30, () => brush.Solid(part.Draw), 0, .42f + .2f * ripe);
            });
        });
    }

    /// <summary>Grass and a flower where there was snow a moment ago.</summary>
    public static void Grass(Brush brush, float x, float y, int seed) => brush.At(x, y, () => brush.Solid(pencil =>
    {
        for (var i = -2; i < 3; i++)
            pencil.Mark((i + seed) % 2 == 0 ? 0x4f7a34u : 0xa4cc5cu, 2.4f, i * 3, 2, i * 5 + Sin(seed), -8 - (i * i + seed) % 4 * 2);
        if (seed % 3 != 0)
            pencil.Ball(seed % 5 - 2, -12, 3.6f, 3.6f, seed % 2 == 0 ? Gold : Flesh);
    }));
}
