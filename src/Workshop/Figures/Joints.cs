using Quellmarch.Workshop.Drawing;
using SkiaSharp;
using static System.MathF;

namespace Quellmarch.Workshop.Figures;

/// <summary>The arithmetic of limbs.</summary>
public static class Joints
{
    /// <summary>Slow at both ends.</summary>
    public static float Ease(float t)
    {
        t = Math.Clamp(t, 0, 1);
        return t * t * (3 - 2 * t);
    }

    /// <summary>The knee or elbow between two bones of the same length; <paramref name="side"/> is 1 or -1.</summary>
    public static SKPoint Bend(SKPoint from, SKPoint to, float bone, float side)
    {
        float x = to.X - from.X, y = to.Y - from.Y, reach = Max(.1f, Sqrt(x * x + y * y));
        var bulge = Sqrt(Max(0, bone * bone - reach * reach / 4)) * side;
        return new SKPoint((from.X + to.X) / 2 - y / reach * bulge, (from.Y + to.Y) / 2 + x / reach * bulge);
    }

    /// <summary>An arm or leg of two bones.</summary>
    public static void Bones(this Pencil pencil, SKPoint from, SKPoint to, float bone, float side, float upper, float lower, Tone tone)
    {
        var joint = Bend(from, to, bone, side);
        pencil.Limb(from, joint, upper, tone);
        pencil.Limb(joint, to, lower, tone);
    }

    /// <summary>A foot at a phase of its step (0 to 1): it slides back on the ground, then swings forward through the air.</summary>
    public static SKPoint Step(float phase, float stride, float lift)
    {
        phase -= Floor(phase);
        var swing = phase * 2 - 1;
        return phase < .5f
            ? new SKPoint(stride * (1 - 4 * phase), 0)
            : new SKPoint(-stride * Cos(PI * swing), -lift * Sin(PI * swing));
    }

    /// <summary>A place in a part that is turned by degrees around its joint, as its parent sees it.</summary>
    public static SKPoint Turned(SKPoint joint, float degrees, float x, float y)
    {
        var angle = degrees * PI / 180;
        return new SKPoint(joint.X + x * Cos(angle) - y * Sin(angle), joint.Y + x * Sin(angle) + y * Cos(angle));
    }

    /// <summary>The point between two others.</summary>
    public static SKPoint Between(SKPoint from, SKPoint to, float part) =>
        new(from.X + (to.X - from.X) * part, from.Y + (to.Y - from.Y) * part);
}
