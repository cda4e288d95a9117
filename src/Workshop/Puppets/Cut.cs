using System.Numerics;
using Quellmarch.Workshop.Drawing;
using static System.MathF;

namespace Quellmarch.Workshop.Puppets;

/// <summary>The common code of all cut-out creatures: placing parts, stretching limbs, easing.</summary>
internal static class Cut
{
    /// <summary>A part at its place. A <paramref name="side"/> of -1 mirrors it; <paramref name="high"/> squeezes it.</summary>
    public static Placement Put(string part, float x, float y, float turn = 0, float side = 1, float size = 1, float high = 1, float alpha = 1) =>
        new(part, Matrix3x2.CreateScale(side * size, size * high) * Matrix3x2.CreateRotation(turn * PI / 180) * Matrix3x2.CreateTranslation(x, y),
            alpha);

    /// <summary>A limb that is drawn hanging down with the given <paramref name="length"/>, stretched from one joint to the next.</summary>
    public static Placement Bone(string part, float length, Vector2 from, Vector2 to, float side = 1)
    {
        var way = to - from;
        return new(part, Matrix3x2.CreateScale(side, way.Length() / length) * Matrix3x2.CreateRotation(Atan2(-way.X,
            way.Y)) * Matrix3x2.CreateTranslation(from));
    }

    /// <summary>Left and right.</summary>
    public static readonly int[] Sides = [-1, 1];

    public static Placement Point(string name, float x, float y) => new(name, Matrix3x2.CreateTranslation(x, y), IsPoint: true);

    /// <summary>The same creature in a different size. Its ink line is scaled too.</summary>
    public static Puppet Sized(this Puppet puppet, float size) => puppet with
    {
        Parts = [.. puppet.Parts.Select(part => new PuppetPart(part.Name, (int)Ceiling(part.Width * size), (int)Ceiling(part.Height * size), pencil =>
        {
            pencil.Canvas.Save();
            pencil.Canvas.Scale(size);
            part.Draw(pencil);
            pencil.Canvas.Restore();
        }))],
        Moves = [.. puppet.Moves.Select(move => move with { Pose = time => move.Pose(time).Select(one =>
            one with { Place = one.Place with { M31 = one.Place.M31 * size, M32 = one.Place.M32 * size } }) })]
    };

    /// <summary>The elbow between two bones of equal length.</summary>
    public static Vector2 Elbow(Vector2 from, Vector2 to, float bone, float side)
    {
        Vector2 way = to - from, across = new Vector2(-way.Y, way.X) / Max(1, way.Length());
        return (from + to) / 2 + across * side * Sqrt(Max(0, bone * bone - way.LengthSquared() / 4));
    }

    /// <summary>A part attached to another part: it moves with its parent.</summary>
    public static Placement On(this Matrix3x2 parent, Placement part) => part with { Place = part.Place * parent };

    public static Matrix3x2 At(float x, float y, float turn) => Matrix3x2.CreateRotation(turn * PI / 180) * Matrix3x2.CreateTranslation(x, y);

    /// <summary>Slow at both ends.</summary>
    public static float Ease(float t) => (t = Math.Clamp(t, 0, 1)) * t * (3 - 2 * t);

    /// <summary>0 before <paramref name="from"/>, 1 after <paramref name="to"/>, slow at both ends.</summary>
    public static float Phase(float t, float from, float to) => Ease((t - from) / (to - from));

    /// <summary>The value at <paramref name="t"/> among keys sorted by time, with slow movement around each of them.</summary>
    public static float Keys(float t, params ReadOnlySpan<(float At, float Value)> keys)
    {
        for (var i = 1; i < keys.Length; i++)
            if (t < keys[i].At)
                return keys[i - 1].Value + (keys[i].Value - keys[i - 1].Value) * Phase(t, keys[i - 1].At, keys[i].At);
        return keys[^1].Value;
    }

    public static Tone Flat(uint colour) => new(colour, colour, colour);
}
