using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Small machines that accompany a squad.</summary>
internal static class Machines
{
    /// <summary>Two rotors on a bar.</summary>
    public static void Rotors(Pencil pencil, float reach, float y)
    {
        pencil.Limb(new SKPoint(-reach, y + 3), new SKPoint(reach, y + 3), 4, Steel);
        pencil.Ball(-reach, y, 12, 4, Steel);
        pencil.Ball(reach, y, 12, 4, Steel);
    }

    /// <summary>A fist-sized gunship, without its shadow. When raised, its rotors fold: that is how it leaves the mecha.</summary>
    public static void Drone(Pencil pencil, Figure figure, Pose pose)
    {
        var fall = pose.Fall;
        var muzzle = figure.InRig(pose.Muzzle ?? figure.Muzzle);
        var loose = pose.Flash ? 0 : 1;
        float x = muzzle.X - 30 - loose * 5 * pose.Hit, y = (muzzle.Y - 6 + loose * pose.Breath * 3) * (1 - fall) - 12 * fall;
        pencil.At(x - 5 * pose.Hurt, y, loose * pose.Go * 10 - 16 * pose.Hurt + fall * 50, () =>
        {
            Rotors(pencil, 21 * (1 - .75f * pose.Raise), -15 + Sin(pose.Phase * Tau * 2) * pose.Go);
            pencil.Box(14, 8, 28, 6, 2, Iron);
            pencil.Ball(0, 0, 19, 15, figure.Main);
            pencil.Box(-10, 2, 10, 14, 4, figure.Trim);
            pencil.Ball(9, 0, 7, 6, pencil.Lit(figure.Glow));
            pencil.Pin("muzzle", 30, 6);
            if (pose.Flash)
                pencil.Shot(31, 7, 9, figure.Glow);
        });
    }

    /// <summary>A mecha's hand that walks on its fingers and carries a charge. When raised, it is a flying fist.</summary>
    public static void Hand(Pencil pencil, Figure figure, Pose pose)
    {
        float fall = pose.Fall, up = pose.Raise;
        pencil.Shadow(0, 30, 9, .32f - .12f * up);
        pencil.At(0, -26 - up * 34 - pose.Bob * 3 + pose.Breath + fall * 14, -20 * pose.Wind + 30 * pose.Hit + up * 14 - 12 * pose.Hurt, () =>
        {
            for (var finger = 0; finger < 4; finger++)
            {
                var tone = finger % 2 == 0 ? Iron.Far : Iron;
                var step = figure.Step(pose, finger * .37f, 8);
                var ground = 24 - fall * 12 + pose.Bob * 3 - pose.Breath; // the fingers stay in place while the hand bobs
                var foot = new SKPoint(-22 + finger * 16 + step.X * (1 - up), ground * (1 - up) + 10 * up + step.Y);
                pencil.Bones(new SKPoint(-14 + finger * 10, 2), foot, 15, finger < 2 ? 1 : -1, 9, 8, tone);
                pencil.Pin("foot", foot.X, foot.Y);
            }
            pencil.Box(-22, -4, 16, 20, 5, Steel);
            pencil.Box(2, -4, 42, 28, 10, figure.Trim);
            pencil.Ball(4, -12, 11, 10, pencil.Lit(figure.Glow));
            pencil.Glow(4, -12, 26, figure.Glow, .3f + .5f * pose.Wind);
            if (pose.Flash)
                pencil.Burst(6, -8, 26, figure.Glow);
        });
    }

    /// <summary>A small psychic tower: rings around a floating core. It rises from the ground while it is built.</summary>
    public static void Pylon(Pencil pencil, Figure figure, Pose pose)
    {
        float fall = pose.Fall, height = 1 - fall * .75f;
        pencil.Shadow(0, 32, 11);
        pencil.Plate(0, -7, 52, 14, 4, Steel);
        pencil.Hard(figure.Main, -17, -12, -11, -14 - 44 * height, 11, -14 - 44 * height, 17, -12);
        pencil.Plate(0, -16 - 20 * height, 34, 9, 3, figure.Trim);
        pencil.Plate(0, -14 - 44 * height, 32, 10, 3, figure.Trim);
        if (fall > .6f)
            return;
        var core = new SKPoint(0, -14 - 72 * height + pose.Breath * 3 + fall * 20);
        pencil.Hard(figure.Trim, -18, core.Y + 20, -27, core.Y - 12, -13, core.Y + 10);
        pencil.Hard(figure.Trim, 18, core.Y + 20, 27, core.Y - 12, 13, core.Y + 10);
        pencil.Glow(core.X, core.Y, 34 + 16 * pose.Wind, figure.Glow, .5f);
        pencil.Ball(core.X, core.Y, 12 + 3 * pose.Wind, 12 + 3 * pose.Wind, pencil.Lit(figure.Glow));
        if (pose.Flash)
            pencil.Burst(core.X, core.Y, 22, figure.Glow);
    }
}
