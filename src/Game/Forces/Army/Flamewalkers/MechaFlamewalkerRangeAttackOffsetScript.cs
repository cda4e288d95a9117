using Quellmarch.Combat;

namespace Quellmarch.Army;

/// <summary>The positions of the nozzle on the pictures of a flamewalker, for each direction.</summary>
public class MechaFlamewalkerRangeAttackOffsetScript : RangeAttackOffsetScript
{
    // Relative to the point on the ground, including the height; from aiming straight down to straight up, facing right.
    private static readonly Vector2[] offsetsFlamewalker =
    [
        new(22, 13), new(22, 13), new(22, 13), new(38, 16), new(38, 16), new(38, 16), new(40, 20), new(40, 20), new(40, 20),
        new(16, 50), new(16, 50), new(15, 52), new(4, 60), new(0, 62), new(-2, 64)
    ];

    /// <summary>The part of an offset that is height.</summary>
    public float height = 20;

    public override Vector3 OffsetInDirection(Vector3 origin, Vector3 destination)
    {
        var isLeft = destination.X < origin.X;
        var fromBelow = float.RadiansToDegrees(MathF.Atan2(destination.Y - origin.Y, MathF.Abs(destination.X - origin.X))) + 90;
        var offset = offsetsFlamewalker[Math.Clamp((int)(fromBelow * offsetsFlamewalker.Length / 180), 0, offsetsFlamewalker.Length - 1)];
        return origin + new Vector3(isLeft ? -offset.X : offset.X, offset.Y - height, height);
    }
}
