using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static Quellmarch.Workshop.Drawing.Tones;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>Stone that rides on cold light. What it carries decides the shape of its hull.</summary>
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

    public static void Draw(Pencil pencil, Figure figure, Pose pose) => new Vehicle(pencil, figure, pose).Float();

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
            if (figure.Has(Gear.Mortar))
                Furnace();
            else if (figure.Has(Gear.Dish))
                Bowl();
            else if (figure.Has(Gear.Crown))
                Splinters();
            else
                Wedge();
        });
    }

    /// <summary>Low and sharp, with a lance on top.</summary>
    private void Wedge()
    {
        pencil.Hard(figure.Main, -66, -12, -52, -34, -10, -42, 34, -36, 70, -12, 40, 0, -44, 2);
        pencil.Hard(figure.Trim, -52, -34, -42, -54, -8, -60, 8, -41);
        pencil.Vein(figure.Glow, 4, -50, -16, -24, -22, -12, -12, 14, -20, 40, -14);
        pencil.At(6 - kick * .6f, -48, pose.Fall * 24, Gun);
    }

    /// <summary>A block with an open fire on its back, which it throws.</summary>
    private void Furnace()
    {
        pencil.Hard(figure.Trim, -58, -30, -66, -66, -38, -48);
        pencil.Hard(figure.Trim, 18, -46, 34, -74, 42, -36);
        pencil.Glow(-12, -62, 44 + 24 * pose.Wind, figure.Glow, .5f);
        pencil.Soft(pencil.Lit(figure.Glow), -38, -46, -34, -68 - 6 * pose.Sway, -18, -60, -8, -80 + 5 * pose.Sway, 6, -60, 14, -66, 16, -44);
        pencil.Hard(figure.Main, -60, 2, -66, -26, -50, -52, 24, -52, 52, -30, 58, 0);
        pencil.Hard(figure.Trim, 26, -12, 66, -20, 72, -2, 40, 4);
        pencil.Vein(figure.Glow, 5, -54, -20, -36, -34, -22, -18, -4, -36, 12, -18, 32, -28);
        pencil.At(18 - kick, -50, -38 + pose.Fall * 50, () =>
        {
            pencil.Hard(figure.Main, -14, 12, -10, -14, 34, -13, 38, 11);
            pencil.Ball(37, -1, 6, 12, pencil.Lit(figure.Glow));
            pencil.Pin("muzzle", 42, -1);
            if (pose.Flash)
                pencil.Burst(52, -1, 24, figure.Glow);
        });
    }

    /// <summary>A round shell in which stones circle around the crystal.</summary>
    private void Bowl()
    {
        Stones(behind: true);
        Crystal();
        Stones(behind: false);
        pencil.Soft(figure.Main, -74, -40, -52, -22, 0, -26, 52, -22, 74, -40, 66, -4, 30, 8, -30, 8, -66, -4);
        pencil.Vein(figure.Glow, 4, -58, -20, -36, -8, -12, -14, 8, -4, 30, -12, 56, -20);

        void Stones(bool behind)
        {
            for (var i = 0; i < 5; i++)
            {
                var angle = (pose.Phase + i / 5f) * Tau;
                if (Sin(angle) < 0 == behind)
                    pencil.Stone(Cos(angle) * 50 * (1 - pose.Fall * .3f), -62 + Sin(angle) * 12 + pose.Fall * 30, 18, 15, figure.Trim);
            }
        }
    }

    /// <summary>Two halves that only light holds together.</summary>
    private void Splinters()
    {
        var apart = 7 + pose.Breath * 2 + pose.Wind * 7;
        pencil.Glow(0, -24, 40, figure.Glow, .7f);
        pencil.Hard(figure.Main, -apart, 2, -apart - 46, -2, -apart - 62, -22, -apart - 40, -62, -apart - 12, -38);
        pencil.Hard(figure.Trim, apart, 2, apart + 8, -40, apart + 34, -56, apart + 64, -12, apart + 40, 2);
        pencil.Vein(figure.Glow, 4, -apart - 48, -16, -apart - 30, -28, -apart - 14, -12);
        pencil.Vein(figure.Glow, 4, apart + 12, -12, apart + 28, -26, apart + 44, -12);
        Crystal();
    }

    private void Gun()
    {
        pencil.Hard(figure.Main, -20, 6, -12, -16, 12, -20, 62, -8, 62, -2, 16, 8);
        pencil.Vein(figure.Glow, 5, -2, -6, 26, -8, 58, -5);
        pencil.Pin("muzzle", 64, -5);
        if (pose.Flash)
            pencil.Shot(64, -5, 18, figure.Glow);
    }

    /// <summary>A splinter that hangs over the hull: shots and rays start from it.</summary>
    private void Crystal()
    {
        var at = figure.InRig(figure.Muzzle);
        at.Y += 22 + pose.Fall * 100;
        pencil.Glow(at.X, at.Y, 44 + 26 * pose.Wind, figure.Glow, .5f);
        pencil.Hard(pencil.Lit(figure.Glow), at.X - 13, at.Y + 2, at.X, at.Y - 26, at.X + 13, at.Y - 2, at.X + 1, at.Y + 30);
        pencil.Pin("muzzle", at.X, at.Y);
        if (pose.Flash)
            pencil.Burst(at.X, at.Y, 26, figure.Glow);
    }
}
