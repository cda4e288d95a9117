using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Small animals on four short legs. Each kind has its own body.</summary>
internal sealed class Pet
{
    private const float LegLength = 17;

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float height;

    private Pet(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        height = -LegLength - 3 * Abs(Sin(pose.Phase * Tau)) * pose.Go + pose.Breath * 1.4f + pose.Fall * 13 - 8 * pose.Hit;
    }

    public static void DrawSheep(Pencil pencil, Figure figure, Pose pose) => new Pet(pencil, figure, pose).Draw(30, static pet => pet.Sheep());

    public static void DrawNotADog(Pencil pencil, Figure figure, Pose pose) => new Pet(pencil, figure, pose).Draw(42, static pet => pet.NotADog());

    public static void DrawRat(Pencil pencil, Figure figure, Pose pose) => new Pet(pencil, figure, pose).Draw(34, static pet => pet.Rat());

    private void Draw(float length, Action<Pet> body)
    {
        pencil.Shadow(0, length + 4, 10);
        Legs(0, length);
        pencil.At(-4 * pose.Hurt, height, 5 * pose.Wind - 9 * pose.Hit - 6 * pose.Hurt + 3 * pose.Go * Sin(pose.Phase * Tau), () => body(this));
        Legs(1, length);
    }

    private void Legs(int side, float length)
    {
        var tone = side == 0 ? figure.Trim.Far : figure.Trim;
        for (var front = -1; front < 2; front += 2)
        {
            var step = figure.Step(pose, side * .5f + (front > 0 ? .35f : 0), 7);
            float hip = front * length * .52f + (side == 0 ? 4 : -3), x = hip + step.X + pose.Fall * front * 11 + pose.Hit * front * 7, y = step.Y - 3;
            pencil.Limb(new SKPoint(hip, height + 2), new SKPoint(x, y), 9, tone);
            pencil.Ball(x + 2, y, 6, 4, tone);
            pencil.Pin("foot", x, y);
        }
    }

    /// <summary>A cloud with a black face.</summary>
    private void Sheep()
    {
        ReadOnlySpan<float> wool = [-26, -14, 13, -13, -25, 14, 3, -29, 15, 17, -23, 13, 25, -12, 12, -13, -4, 13, 8, -4, 14];
        pencil.Ball(-36, -16 - pose.Sway * 2, 7, 6, figure.Main);
        for (var i = 0; i < wool.Length; i += 3)
            pencil.Ball(wool[i], wool[i + 1], wool[i + 2], wool[i + 2], figure.Main);
        pencil.At(33, -22 + 9 * pose.Fall, 10 * pose.Hit - 14 * pose.Wind + pose.Breath * 3, () =>
        {
            pencil.Soft(figure.Trim.Far, -8, -6, -21, -9, -18, 0, -7, 1);
            pencil.Soft(figure.Trim, -8, -12, 6, -13, 17, -2, 17, 8, 6, 11, -7, 7);
            pencil.Soft(figure.Trim, -5, -7, -17, -2, -13, 6, -3, 1);
            pencil.Ball(-3, -14, 9, 7, figure.Main);
            pencil.Ball(7, -3, 4, 4.4f, pencil.Lit(figure.Glow));
            pencil.Mark(Colour.Ink, 2.4f, 8, -3.4f, 9, -2.4f);
        });
    }

    /// <summary>It looks like a dog from a distance. Up close it has too many eyes for that, and too much jaw.</summary>
    private void NotADog()
    {
        float wag = pose.Sway * 7 + pose.Breath * 4, bite = 11 * pose.Wind + 7 * pose.Hit;
        pencil.Soft(figure.Main, -34, -16, -48, -30 - wag, -60, -35 - wag, -52, -19 - wag * .5f, -36, -5);
        pencil.Soft(figure.Main, -42, -6, -36, -28, -8, -31, 24, -36, 36, -18, 30, 5, 4, 6, -24, 7);
        for (var spike = 0; spike < 5; spike++)
        {
            float x = spike * 12, y = spike * -1.6f;
            pencil.Hard(figure.Trim, x - 30, y - 26, x - 31, y - 41 - pose.Hit * 4, x - 20, y - 28);
        }
        pencil.At(31, -26, pose.Fall * 26 - 16 * pose.Wind + 8 * pose.Hit, () =>
        {
            pencil.Soft(figure.Main.Far, 2, 4, 26, 8 + bite, 40, 4 + bite, 36, 15 + bite, 14, 19 + bite * .6f, 0, 14);
            for (var tooth = 0; tooth < 3; tooth++)
                pencil.Hard(Bone, 17 + tooth * 8, 9 + bite, 20 + tooth * 8, -1 + bite, 24 + tooth * 8, 8 + bite);
            pencil.Soft(figure.Main, -16, -8, -2, -24, 16, -20, 38, -8, 42, 3, 22, 8, -6, 12);
            pencil.Hard(figure.Trim, -10, -16, -18, -35, 1, -22);
            pencil.Hard(figure.Trim, 5, -21, 5, -38, 15, -19);
            pencil.Ball(39, -4, 5, 4, Night);
            pencil.Ball(8, -11, 5, 5, pencil.Lit(figure.Glow));
            pencil.Ball(19, -10, 4, 4, pencil.Lit(figure.Glow));
            pencil.Ball(13, -2, 3.4f, 3.4f, pencil.Lit(figure.Glow));
            if (pose.Flash)
                pencil.Slash(46, -55, 90, figure.Glow);
        });
    }

    /// <summary>A long nose, a long tail, and a bag of acid on its back that spits through a spout.</summary>
    private void Rat()
    {
        var wave = pose.Sway * 6 + pose.Breath * 3;
        pencil.Cable(new SKPoint(-30, -8), new SKPoint(-56, 4 + wave), new SKPoint(-66, -17 - wave), 6, Flesh);
        pencil.Soft(figure.Main, -36, -2, -30, -19, -8, -25, 16, -22, 27, -9, 20, 4, -6, 6);
        Spout();
        pencil.At(25, -13, pose.Fall * 20 + 9 * pose.Wind - 8 * pose.Hit, () =>
        {
            pencil.Ball(-5, -13, 9, 10, figure.Main.Far);
            pencil.Soft(figure.Main, -11, -5, 0, -14, 14, -9, 32, 3, 28, 9, 8, 10, -9, 7);
            pencil.Ball(1, -13, 9, 10, figure.Main);
            pencil.Ball(1, -12, 5, 6, Flesh);
            pencil.Ball(31, 5, 4, 3.6f, Flesh);
            pencil.Ball(12, -2, 4, 4, pencil.Lit(figure.Glow));
            pencil.Hard(Bone, 22, 9, 23, 16, 27, 8);
        });
    }

    private void Spout()
    {
        var swollen = 1 + .28f * pose.Wind - .2f * pose.Hit;
        var muzzle = pose.Muzzle is { } aimed ? figure.InRig(aimed) : new SKPoint(4, -48 + pose.Breath);
        muzzle.Y -= height; // this body's own height
        if (pose.Muzzle == null || pose.Fall > 0)
            muzzle = new SKPoint(2 - 18 * pose.Fall, -31 + 12 * pose.Fall);
        pencil.Halo(-9, -28, 22, figure.Glow, .5f);
        pencil.Limb(new SKPoint(-6, -27), muzzle, 9, Steel);
        pencil.Ball(-10, -27, 16 * swollen, 12 * swollen, pencil.Lit(figure.Glow));
        pencil.Limb(new SKPoint(-25, -17), new SKPoint(7, -19), 5, Leather);
        pencil.Ball(muzzle.X, muzzle.Y, 6, 4, Iron);
        pencil.Pin("muzzle", muzzle.X, muzzle.Y);
        if (pose.Flash)
            pencil.Burst(muzzle.X, muzzle.Y, 15, figure.Glow);
    }
}
