using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Four legs, a mane, a long head.</summary>
internal sealed class Beast
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float height, leap, wag;

    private Beast(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        height = -36 + Sin(pose.Phase * Tau * 2) * 2.5f * pose.Go + pose.Breath + pose.Fall * 23;
        leap = -9 * pose.Hit;
        wag = pose.Sway * 5 + pose.Breath * 3;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Beast(pencil, figure, pose).Draw();

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        pencil.Shadow(0, 46, 12);
        Leg(0, front: false);
        Leg(0, front: true);
        pencil.At(-5 * pose.Hurt, height + leap, Sin(pose.Phase * Tau + 1) * 4 * pose.Go + 4 * pose.Wind - 10 * pose.Hit - 6 * pose.Hurt, Body);
        Leg(1, front: false);
        Leg(1, front: true);
    }

    private void Leg(int side, bool front)
    {
        var tone = Side(side, figure.Main);
        var step = figure.Step(pose, side * .12f + (front ? .45f : 0), 11);
        float hip = front ? 20 : -26;
        var x = hip + step.X + (side == 0 ? 7 : -3) * (1 - pose.Go) + pose.Fall * (front ? 16 : -12) + pose.Hit * (front ? 16 : -8);
        var y = step.Y - 4 + (front ? leap : 0);
        pencil.Bones(new SKPoint(hip, height + 8), new SKPoint(x, y), 15.5f, front ? -1 : 1, front ? 11 : 12, 7, tone);
        pencil.Box(x + 3, y + 1, 13, 8, 4, tone);
        pencil.Pin("foot", x, y);
    }

    private void Body()
    {
        float b = figure.Bulk, drop = pose.Fall * 14 - wag;
        pencil.Soft(figure.Trim, -28, -10, -42, -16 - wag * .5f, -59, -9 + drop, -62, 4 + drop, -46, 5, -30, 4);
        pencil.Part(Shapes.Soft(-38, -12, -12, -17, 18, -20 * b, 34, -10, 28, 10 * b, 4, 9, -14, 4, -34, 12), figure.Main, () =>
        {
            for (var tuft = 0; tuft < 5; tuft++)
                pencil.Fold(-30 + tuft * 9, -6 + tuft % 2 * 6, -25 + tuft * 9, -3 + tuft % 2 * 6, -22 + tuft * 9, -8 + tuft % 2 * 6, 1.1f);
        });
        pencil.Hard(figure.Trim, 4, -17, -2, -27 * b, 10, -24 * b, 14, -33 * b, 24, -27 * b, 36, -30 * b, 38, -12, 30, 4, 26, 14 * b, 18, 4, 10, 10 * b, 6, -4);
        pencil.At(34, -20, pose.Fall * 30 + pose.Breath * 2 - 12 * pose.Wind + 8 * pose.Hit - 40 * pose.Raise, Head);
    }

    private void Head()
    {
        pencil.Canvas.Scale(figure.Head);
        var jaw = pose.Hit * 8 + pose.Wind * 3 + pose.Raise * 8;
        if (figure.Has(Gear.Crown))
        {
            for (var k = 0; k < 3; k++)
                pencil.Hard(Ice, -14 + k * 9, -8, -20 + k * 11, -36 + k * 2, -4 + k * 9, -12);
        }
        pencil.Hard(figure.Main.Far, -12, -8, -12, -28, 0, -13);
        pencil.Hard(figure.Trim, 12, 6, 30, 6 + jaw, 26, 11 + jaw, 8, 12);
        pencil.Soft(figure.Main, -16, -8, 0, -17, 16, -9, 33, -5, 34, 4, 16, 8, 0, 12, -16, 8);
        pencil.Hard(figure.Main, -5, -10, 0, -30, 9, -11);
        pencil.Ball(33, -3, 4, 3.5f, Night);
        pencil.Eye(9, -4, 4.5f, 4, figure.Glow);
        if (pose.Flash)
            pencil.Slash(40, -50, 90, Colour.White);
    }
}
