namespace Quellmarch.Combat;

/// <summary>The position where shots leave a unit, or where a type of projectile starts. This base class changes nothing.</summary>
public class RangeAttackOffsetScript : Component
{
    public virtual Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => origin;

    /// <summary>Finds the muzzle on the pictures of a unit.</summary>
    /// <param name="offsets">Relative to the point on the ground, including the height; from aiming straight down to straight up, facing right.</param>
    /// <param name="height">The part of an offset that is height.</param>
    protected static Vector3 FindMuzzle(Vector2[] offsets, float height, Vector3 origin, Vector3 destination)
    {
        var isLeft = destination.X < origin.X;
        var fromBelow = float.RadiansToDegrees(MathF.Atan2(destination.Y - origin.Y, MathF.Abs(destination.X - origin.X))) + 90;
        var offset = offsets[Math.Clamp((int)(fromBelow * offsets.Length / 180), 0, offsets.Length - 1)];
        return origin + new Vector3(isLeft ? -offset.X : offset.X, offset.Y - height, height);
    }
}
