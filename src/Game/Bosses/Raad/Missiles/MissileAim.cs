using System.Numerics;

namespace Quellmarch.Bosses;

internal static class MissileAim
{
    /// <summary>A place so far before the target, seen from the thrower, but not behind him.</summary>
    public static Vector3 StopShort(Vector3 target, Vector3 thrower, float distance)
    {
        var way = new Vector3(thrower.X - target.X, thrower.Y - target.Y, 0);
        var length = way.Length();
        return length <= distance ? target + way : target + way * (distance / length);
    }
}
