using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A squat body on short legs, with three mouths on stalks. In a volley, the phase says which mouth shoots.</summary>
internal static class Hydra
{
    private const int Mouths = 3;

    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        float fall = pose.Fall, bob = -2 * pose.Bob + pose.Breath;
        pencil.Shadow(0, 40, 12);
        for (var leg = 0; leg < 4; leg++)
        {
            var step = figure.Step(pose, leg * .3f, 8);
            var tone = leg < 2 ? figure.Main.Far : figure.Main;
            var foot = new SKPoint(-30 + leg % 2 * 48 + leg / 2 * 8 + step.X, -4 + step.Y);
            pencil.Bones(new SKPoint(-20 + leg % 2 * 34 + leg / 2 * 4, -20 + bob + fall * 12), foot, 13, leg % 2 == 0 ? 1 : -1, 9, 7, tone);
            pencil.Pin("foot", foot.X, foot.Y);
        }
        for (var mouth = 0; mouth < Mouths; mouth++)
        {
            var shoots = pose.Hit > 0 && (int)Round(pose.Phase * Mouths) == mouth;
            var sway = Sin(mouth * 2.1f + pose.Breath + pose.Sway) * 5;
            float lift = 1 - fall, thrown = (mouth - 1) * 30 * fall - 22 * Sin(fall * PI), thrust = shoots ? 10 * pose.Hit : -6 * pose.Wind;
            var head = new SKPoint(-16 + mouth * 24 + sway + thrust + thrown - 8 * pose.Hurt,
                (-72 + Abs(mouth - 1) * 12 + bob) * lift - 8 * (1 - lift));
            var root = new SKPoint(-14 + mouth * 13, -28 + bob + fall * 12);
            pencil.Cable(root, new SKPoint(root.X - 10 + mouth * 4, (root.Y + head.Y) / 2), head, 13, mouth == 1 ? figure.Trim : figure.Trim.Far);
            pencil.At(head.X, head.Y, -10 + fall * 60 - 12 * pose.Wind, () =>
            {
                pencil.Ball(2, 0, 14, 12, figure.Main);
                pencil.Ball(11, 3, 6, shoots ? 8 : 5, Night);
                pencil.Hard(Bone, 8, -3, 20, -1, 10, 3);
                pencil.Hard(Bone, 8, 10, 19, 7, 9, 5);
                pencil.Eye(1, -5, 4.5f, 4.5f, figure.Glow);
                if (shoots && pose.Flash)
                    pencil.Burst(24, 3, 13, figure.Glow);
            });
        }
        pencil.Part(Shapes.Soft(-38, -18 + bob + fall * 12, -28, -40 + bob + fall * 14, 6, -42 + bob + fall * 14, 32, -28 + bob + fall * 12, 30, -8, -30, -6),
            figure.Main, () => pencil.Chitin(-2, -22, 62, 34, figure.Main));
        for (var k = 0; k < 3; k++)
            pencil.Ball(-20 + k * 18, -22 + k % 2 * 6 + bob + fall * 10, 5, 5, pencil.Lit(figure.Glow));
    }
}
