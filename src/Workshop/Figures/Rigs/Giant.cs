using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Loose stones held together by light. When dead, they fall into a heap; in reverse, the heap wakes up.</summary>
internal sealed class Giant
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float bob, lean, sink;
    private readonly bool grown;

    private Giant(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        sink = 30 * pose.Kneel;
        bob = -4 * pose.Bob + pose.Breath * 1.6f + sink;
        lean = -8 * pose.Wind + 16 * pose.Hit - 10 * pose.Hurt;
        grown = figure.Has(Gear.Growth);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Giant(pencil, figure, pose).Draw();

    private static Tone Side(int side, Tone tone) => side == 0 ? tone.Far : tone;

    private void Draw()
    {
        pencil.Shadow(0, 54 + pose.Fall * 14, 17);
        Leg(0);
        Leg(1);
        Arm(0);
        Rock(8, lean, -80 + bob, 80, 66, lean, figure.Main, Chest);
        Rock(10, 26 + lean * 1.4f, -104 + bob + pose.Hit * 6, 34 * figure.Head, 29 * figure.Head, lean, figure.Main, () =>
        {
            pencil.Eye(-3, -1, 4, 4, figure.Glow);
            pencil.Eye(9, 0, 5, 4.5f, figure.Glow);
        });
        Arm(1);
        Rock(9, -33 + lean, -108 + bob, 40, 34, 0, figure.Main, Shoulder);
    }

    /// <summary>One stone. Its number determines when it falls and which way it rolls.</summary>
    private void Rock(int number, float x, float y, float width, float height, float turn, Tone tone, Action? more = null)
    {
        var down = Joints.Ease(pose.Fall * 1.7f - number * .07f);
        pencil.At(x * (1 + down * .35f), y * (1 - down) - down * height * .34f, turn + down * (number % 2 == 0 ? 40 : -62), () =>
        {
            pencil.Stone(0, 0, width, height, tone);
            more?.Invoke();
        });
    }

    private void Leg(int side)
    {
        var tone = Side(side, figure.Main);
        var step = figure.Step(pose, side * .5f, 11);
        var x = step.X + (side == 0 ? 17 : -17) * (1 - pose.Go);
        Rock(side, (x + (side == 0 ? 10 : -10)) / 2, -34 + step.Y * .5f + bob - sink * .5f, 27, 30, 0, tone);
        Rock(2 + side, x + 3, -11 + step.Y, 37, 23, 0, tone);
        pencil.Pin("foot", x, step.Y);
    }

    private void Arm(int side)
    {
        var tone = Side(side, figure.Main);
        var angle = (side == 0 ? -18 : 14) + (side == 0 ? -10 : 10) * pose.Sway - 165 * Max(pose.Wind, pose.Raise) - 58 * pose.Hit;
        float x = (side == 0 ? 34 : -32) + pose.Hit * 16, y = -96 + bob + pose.Hit * 14;
        float dx = -Sin(angle * PI / 180), dy = Cos(angle * PI / 180);
        Rock(4 + side, x + dx * 20, y + dy * 20, 25, 33, angle, tone);
        Rock(6 + side, x + dx * 47, y + dy * 47, 40, 38, angle, tone, () =>
        {
            pencil.Vein(figure.Glow, 4, -12, -8, -3, -3, 2, 6, 12, 8);
            pencil.Vein(figure.Glow, 3, -3, -3, 6, -10);
            if (pose.Flash && side == 1)
                pencil.Burst(6, 22, 22, figure.Glow);
        });
    }

    private void Chest()
    {
        pencil.Vein(figure.Glow, 5, -22, -16, -10, -6, 0, -2, 8, 12, 4, 21);
        pencil.Vein(figure.Glow, 3.5f, 0, -2, 16, -8);
        pencil.Vein(figure.Glow, 3.5f, -10, -6, -16, 8);
        if (!grown)
        {
            for (var k = 0; k < 3; k++)
                pencil.Hard(pencil.Lit(figure.Glow), -34 + k * 14, -22 - k * 4, -42 + k * 15, -52 - k * 4, -20 + k * 14, -28 - k * 2);
            return;
        }
        pencil.Cable(new SKPoint(-30, 2), new SKPoint(-8, 34), new SKPoint(34, 12), 7, figure.Trim);
        pencil.Cable(new SKPoint(22, -28), new SKPoint(14, 0), new SKPoint(36, 4), 6, figure.Trim);
    }

    private void Shoulder()
    {
        if (!grown)
            return;
        pencil.Hard(figure.Trim, -20, -6, -36, -20, -12, -16);
        pencil.Hard(figure.Trim, -14, -12, -24, -40, 0, -18);
        pencil.Hard(figure.Trim, 0, -16, 2, -32, 12, -14);
        pencil.Soft(figure.Trim, -25, 2, -22, -18, 2, -24, 22, -14, 16, -4, 8, 2, 2, -6, -6, 8, -14, 0);
    }
}
