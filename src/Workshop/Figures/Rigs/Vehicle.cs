using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>A tank on tracks, or stone that rides on cold light.</summary>
internal sealed class Vehicle
{
    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float jolt, kick;

    private Vehicle(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        jolt = Sin(pose.Phase * Tau * 2) * 1.2f * pose.Go + pose.Breath;
        kick = pose.Flash ? 0 : pose.Hit * 12;
    }

    public static void Draw(Pencil pencil, Figure figure, Pose pose)
    {
        var vehicle = new Vehicle(pencil, figure, pose);
        if (figure.Has(Gear.Orbs))
            vehicle.Float();
        else
            vehicle.Tracks();
    }

    private void Float()
    {
        var fall = pose.Fall;
        pencil.Shadow(0, 70, 16, .22f);
        for (var i = 0; i < 3; i++)
        {
            float x = -38 + i * 38, y = -16 + Sin((pose.Phase + i * .33f) * Tau) * 4;
            pencil.Glow(x, y, 30, figure.Glow, .6f);
            pencil.Ball(x, y * (1 - fall * .3f), 14, 13 * (1 - fall * .4f), pencil.Lit(figure.Glow));
        }
        pencil.At(-6 * pose.Hurt, -22 + jolt * 2 + fall * 13, fall * -7 - 5 * pose.Hurt, () =>
        {
            pencil.Hard(figure.Main, -66, -12, -52, -34, -10, -42, 34, -36, 70, -12, 40, 0, -44, 2);
            pencil.Hard(figure.Trim, -52, -34, -42, -54, -8, -60, 8, -41);
            pencil.Vein(figure.Glow, 4, -50, -16, -24, -22, -12, -12, 14, -20, 40, -14);
            if (figure.Has(Gear.Crown))
                Crystal();
            else
                pencil.At(6 - kick * .6f, -48, fall * 24, Gun);
        });
    }

    private void Gun()
    {
        pencil.Hard(figure.Main, -20, 6, -12, -16, 12, -20, 62, -8, 62, -2, 16, 8);
        pencil.Vein(figure.Glow, 5, -2, -6, 26, -8, 58, -5);
        pencil.Pin("muzzle", 64, -5);
        if (pose.Flash)
            pencil.Burst(78, -5, 24, figure.Glow);
    }

    /// <summary>A splinter that hangs over the hull: shots and rays start from it.</summary>
    private void Crystal()
    {
        var at = figure.InRig(figure.Muzzle);
        at.Y += 22 + pose.Fall * 100;
        pencil.Hard(figure.Trim, -22, -40, -14, -78, -2, -48);
        pencil.Hard(figure.Trim, 20, -38, 30, -72, 38, -34);
        pencil.Glow(at.X, at.Y, 44 + 26 * pose.Wind, figure.Glow, .5f);
        pencil.Hard(pencil.Lit(figure.Glow), at.X - 13, at.Y + 2, at.X, at.Y - 26, at.X + 13, at.Y - 2, at.X + 1, at.Y + 30);
        pencil.Pin("muzzle", at.X, at.Y);
        if (pose.Flash)
            pencil.Burst(at.X, at.Y, 26, figure.Glow);
    }

    private void Tracks()
    {
        var fall = pose.Fall;
        pencil.Shadow(0, 74, 17);
        pencil.Box(0, -17, 128, 32, 15, Iron);
        for (var i = 0; i < 5; i++)
        {
            float x = -46 + i * 23, angle = pose.Phase * Tau + i;
            pencil.Ball(x, -15, 10, 10, Steel);
            pencil.Mark(Colour.Ink, 2.5f, x - Cos(angle) * 6, -15 - Sin(angle) * 6, x + Cos(angle) * 6, -15 + Sin(angle) * 6);
        }
        pencil.At(0, -30 + jolt, fall * 3 - 3 * pose.Hurt, () =>
        {
            pencil.Hard(figure.Main, -64, 0, -58, -22, 36, -24, 66, -4, 62, 2);
            pencil.Box(-34, -10, 30, 9, 3, figure.Trim);
            pencil.Box(48, -8, 12, 7, 3, pencil.Lit(figure.Glow));
            pencil.At(-8 - kick * .4f, -24 - 26 * Sin(fall * PI), fall * -18, Turret);
        });
        pencil.Smoke(-6, -62, fall);
    }

    private void Turret()
    {
        pencil.Limb(new SKPoint(-26, -24), new SKPoint(-34, -60), 3, Steel);
        pencil.Box(56 - kick, -14, 70, 11, 3, Steel);
        pencil.Box(90 - kick, -14, 16, 17, 4, Iron);
        pencil.Soft(figure.Main, -40, 2, -36, -28, -6, -34, 26, -30, 38, -12, 34, 2);
        pencil.Box(-8, -33, 26, 9, 4, figure.Trim);
        pencil.Box(20, -16, 20, 12, 5, pencil.Lit(figure.Glow));
        pencil.Part(Shapes.Star(-14, -14, 14), figure.Trim);
        pencil.Pin("muzzle", 98, -14);
        if (pose.Flash)
            pencil.Burst(114, -14, 24, 0xffc040);
    }
}
