using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>It stands on two strong legs, and a long tail with spines keeps the balance of a large head.</summary>
internal sealed class Dragon
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly Turn turn;
    private readonly float hip;

    private Dragon(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        turn = new Turn(pose.Heading);
        hip = -36 - 3 * pose.Bob + pose.Breath * 1.2f + pose.Fall * 22;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Dragon(pencil, figure, pose).Draw();

    private void Draw()
    {
        pencil.Shadow(-6, 50 + pose.Fall * 16, 13);
        if (!turn.Back)
            Tail();
        Leg(0);
        pencil.At(0, hip, (pose.Go * 4 + 8 * pose.Hit - 10 * pose.Wind) * turn.Cos - 12 * pose.Hurt + pose.Fall * 66, Body);
        Leg(1);
        if (turn.Back)
            Tail();
    }

    private void Tail()
    {
        float sway = pose.Sway * 6 + pose.Breath * 3, drop = pose.Fall * -8, side = turn.Back ? -.4f : 1;
        pencil.At(0, hip, 0, () =>
        {
            pencil.Canvas.Scale(side, 1);
            for (var k = 0; k < 3; k++)
                pencil.Hard(figure.Trim, -22 - k * 17, -8 + k * 8 + drop, -36 - k * 18, -26 + k * 9 + drop - sway * k * .3f, -38 - k * 17, 0 + k * 7 + drop);
            pencil.Soft(figure.Main, 0, -18, -24, -14, -52, 6 + drop, -82, 12 + drop - sway,
                -96, -4 + drop - sway, -86, 24 + drop - sway, -52, 28 + drop, -20, 22, 4, 14);
        });
    }

    private void Leg(int side)
    {
        var tone = side == 0 ? figure.Main.Far : figure.Main;
        var step = figure.Step(pose, side * .5f, 11);
        float forward = step.X + (side == 0 ? 14 : -8) * (1 - pose.Go) + pose.Fall * (side == 0 ? 18 : 4), right = side == 0 ? -12 : 12;
        float x = turn.X(forward, right), y = step.Y - 5 - turn.Away(forward, right * .3f);
        pencil.Bones(new SKPoint(turn.X(side == 0 ? 4 : -6, right), hip + 4), new SKPoint(x - 4, y - 4), 19, -1, 21, 12, tone);
        pencil.Box(x + 3, y, 26, 11, 5, tone);
        pencil.Pin("foot", x, y);
        for (var claw = 0; claw < 2; claw++)
            pencil.Ball(x + 10 + claw * 6, y + 3, 3.5f, 3, Tones.Bone);
    }

    private void Body()
    {
        pencil.Hard(figure.Trim, -20, -18, -42, -30, -22, -34);
        pencil.Hard(figure.Trim, -16, -32, -36, -50, -10, -48);
        pencil.Part(Shapes.Soft(-24, 10, -28, -16, -16, -46, 4, -66, 24, -62, 26, -40, 28, -14, 18, 10, -4, 16), figure.Main, () =>
        {
            if (turn.Back)
                return;
            using var belly = Shapes.Soft(10, 14, 6, -10, 14, -44, 34, -50, 36, 0, 24, 14);
            using var pale = Colour.Fill(Tones.Bone.Base);
            pencil.Canvas.DrawPath(belly, pale);
            for (var k = 0; k < 4; k++)
                pencil.Mark(Tones.Bone.Dark, 2.5f, 8, -34 + k * 11, 32, -36 + k * 11);
        });
        pencil.At(14 * turn.Cos, -70, -4 * pose.Breath - 14 * pose.Wind + 10 * pose.Hit - pose.Fall * 52 - 30 * pose.Raise, () =>
            figure.Face?.Draw(pencil, turn, figure.Glow, figure.Head));
        pencil.Bones(new SKPoint(turn.X(4, 10), -34), new SKPoint(turn.X(26, 10) + pose.Sway * 3, -20 - 16 * pose.Raise), 13, 1, 10, 8, figure.Main);
    }
}
