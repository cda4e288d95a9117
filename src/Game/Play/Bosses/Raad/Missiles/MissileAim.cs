namespace Quellmarch.Bosses;

internal static class MissileAim
{
    /// <summary>A point in front of the target, at this distance from it on the thrower's side. It is never behind the thrower.</summary>
    public static Vector3 StopShort(Vector3 target, Vector3 thrower, float distance)
    {
        var way = new Vector3(thrower.X - target.X, thrower.Y - target.Y, 0);
        var length = way.Length();
        return length <= distance ? target + way : target + way * (distance / length);
    }
}
