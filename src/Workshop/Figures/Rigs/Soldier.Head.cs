using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Heads, measured from their center. Everything on them turns with the figure.</summary>
internal sealed partial class Soldier
{
    private void Head()
    {
        if (figure.Face is { } face)
            face.Draw(pencil, turn, figure.Glow);
        else if (Has(Gear.Hood))
            HoodHead();
        else if (Has(Gear.Fur))
            FurHead();
        else if (Has(Gear.Stone))
            StoneHead();
        else if (Has(Gear.Pot))
            PotHead();
        else
            Helmet();
    }

    private void PotHead()
    {
        if (!turn.Back)
        {
            pencil.Box(turn.X(3), 4, 28, 24, 11, Skin);
            var eye = turn.X(9);
            if (IsClose)
            {
                Look(eye - 1, 4.5f);
            }
            else
            {
                pencil.Mark(Colour.Ink, 3.5f, eye - 4, 4, eye - 4, 6);
                pencil.Mark(Colour.Ink, 3.5f, eye + 4, 4, eye + 4, 6);
            }
        }
        pencil.Soft(figure.Trim, -20, 6, -22, -16, -6, -25, 10, -24, 22, -14, 20, 2, 0, -2);
        pencil.Box(turn.X(4), -2, 44, 6, 3, figure.Trim);
    }

    /// <summary>Eyes, nose and mouth of a face that looks to the right, with the bridge of the nose at x.</summary>
    private void Look(float x, float y)
    {
        if (pencil.Inking) return;
        using SKPaint white = Colour.Fill(Colour.White), ink = Colour.Fill(Colour.Ink), iris = Colour.Fill(0x4a7a9c);
        foreach (var (side, size) in (ReadOnlySpan<(float, float)>)[(-4.2f, 1), (4, .86f)])
        {
            pencil.Canvas.DrawOval(x + side, y, 3.1f * size, 2.5f, white);
            pencil.Canvas.DrawCircle(x + side + .9f, y, 1.7f, iris);
            pencil.Canvas.DrawCircle(x + side + 1, y, .9f, ink);
            pencil.Mark(Colour.Ink, 1.1f, x + side - 3.2f * size, y - 1.2f, x + side, y - 2.6f, x + side + 3.2f * size, y - 1.6f);
        }
        pencil.Mark(Skin.Dark, 1.1f, x + 1, y + 1.5f, x + 2.6f, y + 4, x + .8f, y + 4.4f);
        pencil.Mark(Colour.Ink, 1, x - 2.5f, y + 7, x + 1, y + 7.6f, x + 4, y + 6.8f);
    }

    private void Helmet()
    {
        if (Has(Gear.Crest))
        {
            Squeezed(() =>
            {
                pencil.Hard(figure.Trim, 10, -12, -8, -23, -40, -30, -16, -2);
                pencil.Hard(figure.Trim, -8, -6, -36, -12, -12, 10);
            });
        }
        pencil.Box(1 * turn.Cos, 0, 33, 31, 14, figure.Main);
        if (IsClose)
        {
            pencil.Seam(2, -16, -7, -4, -3, 15);
            pencil.Scratches(-10, -6, -7, -9, -9, -4, -7, -6);
            pencil.Box(11.5f, 11, 13, 6, 2.5f, Iron); // chin guard
            for (var vent = 0; vent < 3; vent++)
                pencil.Mark(Colour.Ink, 1.2f, 8.5f + vent * 3, 10, 8.5f + vent * 3, 12);
            pencil.Box(11, 0, 21.5f, 16.5f, 7.5f, Steel);
        }
        Visor(11, 0, 18, 13, 6);
        pencil.Scratches(5, 2, 9, -4, 8, 3, 12, -3);
        pencil.Ball(turn.X(-7, 13), 3, 6, 6, figure.Trim);
        pencil.Rivets(turn.X(-7, 13), 3);
        if (Has(Gear.Goggles))
            pencil.Box(0, -7, 33, 5, 2, Leather);
        if (!Has(Gear.Cap))
            return;
        if (Abs(turn.Sin) > .35f)
            pencil.Soft(figure.Trim, -19, -7, -25, -21, 0, -29, 25, -21, 19, -7);
        else
            pencil.Soft(figure.Trim, -17, -7, -22, -22, 0, -27, 26, -23, 18, -8);
        if (turn.Back)
            return;
        pencil.Box(turn.X(12), -8 + 2 * Max(0, -turn.Sin), 27, 5, 2, Iron);
        pencil.Ball(turn.X(11), -16, 4, 4, Gold);
    }

    /// <summary>
    /// The bright line by which a figure is recognized. It slides around the head and
    /// disappears when the figure is seen from behind.
    /// </summary>
    private void Visor(float forward, float y, float width, float height, float radius)
    {
        if (turn.Back)
            return;
        var front = Max(0, -turn.Sin);
        pencil.Box(turn.X(forward), y + 2 * front, width * (1 + .3f * front - Max(0, turn.Sin)), height, radius, pencil.Lit(figure.Glow));
    }

    private void HoodHead()
    {
        if (turn.Back)
        {
            pencil.Soft(figure.Main, -22, 20, -24, -4, -14, -22, 4, -25, 18, -18, 22, 0, 18, 20);
            return;
        }
        if (turn.Front)
        {
            pencil.Soft(figure.Main, -22, 20, -24, -4, -14, -22, 0, -26, 14, -22, 24, -4, 22, 20);
            pencil.Soft(Night, -15, 6, -12, -12, 12, -12, 15, 6, 10, 16, -10, 16);
            Visor(0, 0, 18, 7, 3);
            return;
        }
        pencil.Soft(figure.Main, -24, 20, -26, -2, -16, -22, 6, -24, 20, -10, 20, 6, 12, 18);
        pencil.Soft(Night, 2, -12, 20, -10, 21, 8, 8, 14, 0, 4);
        Visor(12, -1, 14, 7, 3);
    }

    private void FurHead()
    {
        if (Has(Gear.Horns))
        {
            pencil.Soft(Tones.Bone, -8, -12, -24, -18, -26, -36, -14, -26, 0, -20);
            pencil.Soft(Tones.Bone, 8, -14, 20, -20, 24, -38, 12, -28, 2, -20);
        }
        pencil.Soft(figure.Trim, -22, 22, -24, -6, -10, -24, 10, -22, 22, -10, 22, 10, 12, 22);
        pencil.Ball(8, 2, 16, 15, Cloth);
        pencil.Ball(10, 3, 12, 11, Skin);
        pencil.Mark(figure.Glow, 6, 2, 1, 18, 1);
        if (pencil.IsFine)
        {
            Look(12, 1.5f);
            return;
        }
        pencil.Mark(Colour.Ink, 3.5f, 8, 1, 8, 2);
        pencil.Mark(Colour.Ink, 3.5f, 16, 1, 16, 2);
    }

    private void StoneHead()
    {
        if (Has(Gear.Horns))
        {
            pencil.Hard(figure.Trim, -12, -8, -26, -34, -2, -16);
            pencil.Hard(figure.Trim, 2, -12, 6, -38, 14, -10);
        }
        pencil.Stone(2, 0, 34, 32, figure.Main);
        if (turn.Back)
            return;
        pencil.Vein(figure.Glow, 6, 4, -2, 17, 0);
        pencil.Vein(figure.Glow, 3, -6, -12, -2, -4, -8, 4);
    }

    /// <summary>Long things on the head look shorter when it turns toward us or away.</summary>
    private void Squeezed(Action draw)
    {
        pencil.Canvas.Save();
        pencil.Canvas.Scale(Max(.6f, turn.Cos), 1);
        draw();
        pencil.Canvas.Restore();
    }
}
