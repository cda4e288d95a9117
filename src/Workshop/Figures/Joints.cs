using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>Calculations for limbs.</summary>
public static class Joints
{
    /// <summary>Slow at both ends.</summary>
    public static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The knee or elbow between two bones of the same length. <paramref name="side"/> is 1 or -1.</summary>
    public static SKPoint Bend(SKPoint from, SKPoint to, float bone, float side)
    {
        float x = to.X - from.X, y = to.Y - from.Y, reach = Max(.1f, Sqrt(x * x + y * y));
        var bulge = Sqrt(Max(0, bone * bone - reach * reach / 4)) * side;
        return new SKPoint((from.X + to.X) / 2 - y / reach * bulge, (from.Y + to.Y) / 2 + x / reach * bulge);
    }

    /// <summary>An arm or leg made of two bones.</summary>
    public static void Bones(this Pencil pencil, SKPoint from, SKPoint to, float bone, float side, float upper, float lower, Tone tone)
    {
        var joint = Bend(from, to, bone, side);
        if (pencil.IsFine)
        {
            pencil.Part(Shapes.Taper(joint, to, lower * 1.1f, lower * .8f), tone);
            pencil.Part(Shapes.Taper(from, joint, upper * 1.15f, lower * 1.15f), tone);
            return;
        }
        pencil.Limb(from, joint, upper, tone);
        pencil.Limb(joint, to, lower, tone);
    }

    /// <summary>
    /// Where a walking foot is, relative to its rest position: it stays behind with the ground, then swings forward through the air.
    /// <paramref name="ahead"/> is its lead over the other feet, in cycles.
    /// </summary>
    public static SKPoint Step(this Figure figure, Pose pose, float ahead, float lift)
    {
        var phase = pose.Phase + ahead;
        phase -= Floor(phase);
        var reach = pose.Ground * pose.Stance / 2 / figure.Scale;
        if (phase < pose.Stance)
            return new SKPoint(reach * (1 - 2 * phase / pose.Stance), 0);
        var swing = (phase - pose.Stance) / (1 - pose.Stance) * PI;
        return new SKPoint(-reach * Cos(swing), -lift * pose.Go * Sin(swing));
    }

    /// <summary>A place in a part that is rotated around its joint, as the parent part sees it.</summary>
    public static SKPoint Turned(SKPoint joint, float degrees, float x, float y)
    {
        var angle = degrees * PI / 180;
        return new SKPoint(joint.X + x * Cos(angle) - y * Sin(angle), joint.Y + x * Sin(angle) + y * Cos(angle));
    }

    /// <summary>A point between two others.</summary>
    public static SKPoint Between(SKPoint from, SKPoint to, float part) =>
        new(from.X + (to.X - from.X) * part, from.Y + (to.Y - from.Y) * part);
}
