using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A flying insect: beating wings, a hanging abdomen, and a mouth or a bomb sac that shoots.</summary>
internal sealed class Winged
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float beat;

    private Winged(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        beat = Cos(pose.Phase * Tau * 2) * pose.Go + Cos(Asin(Math.Clamp(pose.Breath, -1, 1))) * (1 - pose.Go);
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Winged(pencil, figure, pose).Draw();

    private void Draw()
    {
        var fall = pose.Fall;
        pencil.Shadow(0, 30 + figure.Bulk * 6 + fall * 10, 9, .2f + fall * .12f);

        // The body hangs so that the muzzle is where the shots start.
        var muzzle = figure.InRig(pose.Muzzle ?? figure.Muzzle);
        var mouth = figure.Has(Gear.Bomb) ? new SKPoint(-4, 34) : new SKPoint(44, 12);
        var loose = pose.Flash ? 0 : 1;
        float x = muzzle.X - mouth.X * figure.Bulk, y = muzzle.Y - mouth.Y * figure.Bulk + loose * (pose.Breath * 3 + pose.Bob * -4);
        if (fall > 0)
        {
            Crash(x, y);
            return;
        }
        pencil.At(x - 8 * pose.Hurt - 7 * loose * pose.Hit, y, loose * (pose.Go * 7 - 8 * pose.Wind) - 18 * pose.Hurt, () =>
        {
            pencil.Canvas.Scale(figure.Bulk);
            Wing(far: true);
            Body();
            Wing(far: false);
            pencil.Pin("muzzle", mouth.X, mouth.Y);
            if (pose.Flash)
                pencil.Burst(mouth.X + 6, mouth.Y, 14, figure.Glow);
        });
    }

    /// <summary>
    /// Its wings no longer carry it. They trail above it while it drops head first, and are spread out below it when it has
    /// landed on its back.
    /// </summary>
    private void Crash(float x, float y)
    {
        float fall = pose.Fall, landed = Joints.Ease((fall - .7f) / .3f), turn = 172 * Joints.Ease(fall * 1.15f), flutter = 16 * Sin(fall * 17) * (1 - landed);
        pencil.At(x, y + (-20 * figure.Bulk - y) * fall * fall, 0, () =>
        {
            pencil.Canvas.Scale(figure.Bulk);
            Torn(1, figure.Trim.Far, figure.Main.Far);
            Torn(-1, figure.Trim, figure.Main);
            pencil.At(0, 0, turn, Body);
        });

        void Torn(int side, Tone skin, Tone arm) => pencil.At(side * 8 * landed, float.Lerp(-8, 12, landed),
            side * (float.Lerp(30, -18, landed) + flutter), () =>
        {
            pencil.Canvas.Scale(side * (1 + .25f * landed), 1 - .5f * landed);
            Skin(skin, arm);
        });
    }

    private void Body()
    {
        var tail = 4 * pose.Sway + 3 * pose.Breath;
        pencil.Part(Shapes.Soft(-8, -10, -34, -8, -54, 10 + tail, -58, 30 + tail, -42, 26, -22, 16, -4, 12), figure.Trim,
            () => pencil.Chitin(-30, 6, 46, 36, figure.Trim));
        pencil.Hard(Bone, -52, 18 + tail, -66, 40 + tail, -46, 28 + tail);
        for (var k = 0; k < 3; k++)
            pencil.Limb(new SKPoint(-6 + k * 9, 10), new SKPoint(-16 + k * 10 - pose.Go * 4, 30 + pose.Breath * 2), 5, figure.Trim);
        if (figure.Has(Gear.Bomb))
        {
            var swell = 1 + .2f * pose.Wind - (pose.Hit > 0 ? .3f : 0);
            pencil.Ball(-8, 20, 19 * swell, 17 * swell, pencil.Lit(figure.Glow));
            pencil.Ball(10, 22, 11 * swell, 10 * swell, pencil.Lit(figure.Glow));
        }
        if (figure.Has(Gear.Eggs))
        {
            for (var k = 0; k < 4; k++)
                pencil.Ball(-46 + k * 15, 26 + k % 2 * 7 + pose.Breath - k * 2, 11 - k, 12 - k, pencil.Lit(figure.Glow));
        }
        if (figure.Has(Gear.Crown))
        {
            for (var k = 0; k < 4; k++)
                pencil.Hard(Bone, -44 + k * 17, -4 - k * 4, -56 + k * 17, -24 - k * 4, -30 + k * 17, -8 - k * 4);
        }
        pencil.Part(Shapes.Soft(-20, -12, 0, -24, 22, -16, 26, 4, 8, 16, -14, 12), figure.Main, () => pencil.Chitin(2, -3, 44, 36, figure.Main));
        pencil.Hard(figure.Main, -10, -16, -20, -34, 4, -19);
        pencil.Soft(figure.Main, 14, -12, 28, -18, 42, -6, 42, 8, 28, 14, 14, 8);
        pencil.Limb(new SKPoint(36, 6), new SKPoint(46, 14 - pose.Wind * 6), 5, Bone);
        pencil.Eye(22, -8, 4, 4, figure.Glow);
        pencil.Eye(33, -5, 6, 6, figure.Glow);
    }

    private void Wing(bool far)
    {
        var lift = far ? 12 : 0;
        pencil.At(-2 + lift, -16, beat * 26 + (far ? 10 : -6), () => Skin(far ? figure.Trim.Far : figure.Trim, far ? figure.Main.Far : figure.Main));
    }

    /// <summary>One wing, up and to the left of its shoulder.</summary>
    private void Skin(Tone skin, Tone arm)
    {
        pencil.Part(Shapes.Hard(0, 4, -10, -30, -38, -56, -66, -58, -52, -38, -54, -24, -34, -16, -30, -2), skin, () =>
        {
            pencil.Mark(skin.Dark, 3, 0, 2, -52, -38);
            pencil.Mark(skin.Dark, 3, 0, 2, -34, -16);
            pencil.Seam(-16, -14, -30, -34, -60, -54);
            pencil.Seam(-20, -10, -30, -12, -50, -28);
            pencil.Seam(-24, -34, -28, -24, -34, -18);
        });
        pencil.Limb(new SKPoint(0, 2), new SKPoint(-36, -54), 6, arm);
    }
}
