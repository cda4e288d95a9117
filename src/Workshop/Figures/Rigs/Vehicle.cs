using Quellmarch.Workshop.Drawing;
using static System.MathF;

namespace Quellmarch.Workshop.Figures.Rigs;

/// <summary>
/// A stone hull of the Raad. When empty, it is closed and dark. Each driver makes it grow into his own shape, which is
/// recognizable from afar. <see cref="Pose.Raise"/> says how far it is closed.
/// </summary>
internal sealed class Vehicle
{
    /// <summary>The height of hulls in the air and on the ground, in game units.</summary>
    private const float Flying = 40, Lying = 8;

    // Each hull has ten corners, from the stern over the top to the bow and back below, so that one can turn into another.
    private static readonly float[] closed = [-64, 8, -52, -10, -20, -22, 18, -20, 48, -10, 64, 8, 48, 20, 14, 25, -20, 25, -50, 20];
    private static readonly float[] dart = [-100, -4, -66, -20, -30, -34, 6, -24, 40, -17, 52, 0, 40, 17, 4, 24, -34, 26, -72, 14];
    private static readonly float[] block = [-70, 4, -76, -26, -52, -46, -8, -52, 34, -48, 44, 0, 34, 44, -8, 46, -50, 42, -76, 28];
    private static readonly float[] orb = [-40, 0, -33, -23, -12, -39, 14, -38, 33, -22, 40, 2, 32, 25, 12, 38, -14, 38, -33, 24];
    private static readonly float[] spire = [-31, 4, -28, -20, -10, -42, 10, -48, 27, -24, 32, 2, 21, 36, 5, 74, -6, 72, -22, 38];

    private readonly Pencil pencil;
    private readonly Figure figure;
    private readonly Pose pose;
    private readonly float grown;

    private Vehicle(Pencil pencil, Figure figure, Pose pose)
    {
        this.pencil = pencil;
        this.figure = figure;
        this.pose = pose;
        grown = 1 - pose.Raise;
    }

    /// <summary>Without a driver. It lights up when one arrives.</summary>
    public static void Empty(Pencil pencil, Figure figure, Pose pose)
    {
        pencil.Power *= pose.Wind;
        new Vehicle(pencil, figure, pose with { Raise = 1 }).Place(static vehicle => vehicle.Shell(), Lying);
    }

    public static void Ion(Pencil pencil, Figure figure, Pose pose) => new Vehicle(pencil, figure, pose).Place(static vehicle => vehicle.Fork());

    public static void Pyron(Pencil pencil, Figure figure, Pose pose) => new Vehicle(pencil, figure, pose).Place(static vehicle => vehicle.Furnace());

    public static void Gravity(Pencil pencil, Figure figure, Pose pose) => new Vehicle(pencil, figure, pose).Place(static vehicle => vehicle.Ring());

    public static void Quantum(Pencil pencil, Figure figure, Pose pose) => new Vehicle(pencil, figure, pose).Place(static vehicle => vehicle.Splinter());

    /// <summary>Destroyed ones fall to the ground.</summary>
    private void Place(Action<Vehicle> draw, float height = Flying)
    {
        var isFlying = height > Lying;
        var y = -float.Lerp(height, Lying, pose.Fall * pose.Fall) / figure.Scale + (isFlying ? pose.Breath * 3 : 0);
        pencil.At(-6 * pose.Hurt - 8 * pose.Hit, y, 5 * pose.Go - 6 * pose.Hurt + (isFlying ? 14 : 0) * pose.Fall, () => draw(this));
    }

    /// <summary>When destroyed, it is on the ground in two halves.</summary>
    private void Shell()
    {
        if (pose.Fall == 0)
        {
            Hull(closed);
            return;
        }
        pencil.At(-14 * pose.Fall, 2 * pose.Fall, -16 * pose.Fall, () =>
            pencil.Hard(figure.Main, -64, 8, -52, -10, -20, -22, 4, -21, -6, -5, 8, 6, -2, 25, -20, 25, -50, 20));
        pencil.At(16 * pose.Fall, 4 * pose.Fall, 20 * pose.Fall, () =>
            pencil.Hard(figure.Main, 4, -21, 18, -20, 48, -10, 64, 8, 48, 20, 14, 25, -2, 25, 8, 6, -6, -5));
    }

    /// <summary>Two prongs in front, with an arc between them.</summary>
    private void Fork()
    {
        pencil.Hard(figure.Trim, -76, -12, -96 * grown, -44 * grown, -40, -24);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var reach = 30 + 82 * grown;
            pencil.At(0, side * 20 * grown, side * 12 * pose.Fall, () =>
                pencil.Hard(figure.Trim, 4, side * -8, 20, side * 9, 58 * grown, side * 16, reach, side * 5, reach - 6, side * -6, 52 * grown, side * 2));
        }
        Hull(dart);
        if (grown < .6f)
            return;
        var power = .5f + .5f * pose.Wind;
        pencil.Glow(100, 0, 34 + 26 * pose.Wind, figure.Glow, .8f * power);
        if (pencil.Power > .5f)
        {
            Arc(100, -18, 100, 18, 4 + 3 * pose.Wind);
            Arc(72, -14, 74, 16, 3);
        }
        pencil.Pin("muzzle", 104, 0);
        if (pose.Flash)
            pencil.Burst(108, 0, 26, figure.Glow);
    }

    /// <summary>Broad, with a fire inside that is visible from the front.</summary>
    private void Furnace()
    {
        for (var i = 0; i < 2; i++)
            pencil.Hard(figure.Trim, -54 + i * 30, -36 * grown, -60 + i * 30, -72 * grown, -44 + i * 30, -76 * grown, -30 + i * 30, -40 * grown);
        Hull(block);
        if (grown < .3f)
            return;
        // The mouth is a funnel whose rim sticks out in front.
        pencil.Hard(figure.Trim, 16, -34 * grown, 62 * grown, -60 * grown, 80 * grown, -50 * grown, 88 * grown, 0,
            80 * grown, 50 * grown, 62 * grown, 58 * grown, 16, 34 * grown);
        pencil.Part(Shapes.Oval(72 * grown, 0, 15 * grown, 42 * grown), pencil.Lit(figure.Glow),
            () => pencil.Glow(72, 8, 34, Colour.White, .5f + .4f * pose.Wind));
        pencil.Glow(78, 0, 56 + 30 * pose.Wind, figure.Glow, .6f);
        foreach (var y in (ReadOnlySpan<float>)[-20, 0, 20])
            pencil.Mark(figure.Trim.Dark, 6, 60 * grown, y * grown, 86 * grown, y * grown);
        pencil.Pin("muzzle", 84, 0);
        if (pose.Flash)
            pencil.Flame(84, 0, 1);
    }

    /// <summary>Upright: stones that circle an orb.</summary>
    private void Ring()
    {
        Hull(orb);
        pencil.Glow(0, 0, 36 + 16 * pose.Wind, figure.Glow, .35f);
        pencil.Ball(4, 0, 13, 13, pencil.Lit(figure.Glow));
        const int stones = 8;
        for (var i = 0; i < stones; i++)
        {
            var angle = (i + pose.Phase) * Tau / stones - PI / 2;
            var far = 30 + (44 + 8 * pose.Wind) * grown;
            float x = Cos(angle) * far, y = Sin(angle) * far + pose.Fall * (10 - Sin(angle) * 34);
            pencil.At(x, y, i * 45 + pose.Phase * 45, () => pencil.Stone(0, 10 * grown, 27 * grown, 21 * grown, i % 2 == 0 ? figure.Main : figure.Trim));
            pencil.Glow(x, y, 12, figure.Glow, .5f * grown);
        }
        Muzzle(0);
    }

    /// <summary>Tall and narrow, with a shining splinter floating above it.</summary>
    private void Splinter()
    {
        Hull(spire);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            pencil.Hard(figure.Trim, side * 20, -10 * grown, side * 44 * grown, 2, side * 36 * grown, 30 * grown, side * 18, 34 * grown);
        Muzzle(24 * grown);
    }

    /// <summary>Above the hull, where the game starts its shots.</summary>
    private void Muzzle(float splinter)
    {
        var at = figure.InRig(figure.Muzzle);
        at.Y += Flying / figure.Scale;
        if (splinter > 2)
        {
            var y = at.Y - 10 + pose.Breath * 3 + pose.Fall * 90 + (1 - grown) * 60;
            pencil.Glow(at.X, y, 44 + 26 * pose.Wind, figure.Glow, .55f);
            var half = splinter * .55f;
            pencil.Hard(pencil.Lit(figure.Glow), at.X - half, y + 2, at.X + 2, y - splinter * 1.2f, at.X + half, y - 2, at.X, y + splinter);
        }
        pencil.Pin("muzzle", at.X, at.Y);
        if (pose.Flash)
            pencil.Burst(at.X, at.Y, 26, figure.Glow);
    }

    /// <summary>The part of the hull that has grown so far, with light in its cracks.</summary>
    private void Hull(float[] own)
    {
        Span<float> corners = stackalloc float[own.Length];
        for (var i = 0; i < own.Length; i++)
            corners[i] = float.Lerp(closed[i], own[i], grown);
        pencil.Glow(0, corners[15] + 6, 40, figure.Glow, .45f); // it floats on light
        float[] across = [corners[0] * .7f, 2, corners[4] * .8f, corners[5] * .5f, 0, 4, corners[8] * .7f, corners[9] * .4f, corners[10] * .75f, 4];
        pencil.Part(Shapes.Hard(corners), figure.Main, () => pencil.Vein(figure.Glow, 5, across));
        if (pencil.Power < .1f)
            pencil.Mark(figure.Main.Dark, 4, across); // the cracks stay
    }

    private void Arc(float x, float top, float x2, float bottom, float width)
    {
        var step = (bottom - top) / 4;
        var wave = pose.Phase > 0 || pose.Breath > 0 ? 1 : -1;
        pencil.Vein(figure.Glow, width, x, top, x + 7 * wave, top + step, x - 6 * wave, top + step * 2, x + 6 * wave, top + step * 3, x2, bottom);
    }
}
