using Quellmarch.Battlefield;

namespace Quellmarch.Army;

/// <summary>Calculates where a guardian stands after a leap.</summary>
internal static class GuardianSteps
{
    private const float SearchRange = 120;

    /// <summary>A point at this distance in front of the place, on the side where he comes from; never inside a rock.</summary>
    public static Vector2 StopBefore(Vector2 place, Vector2 from, float distance)
    {
        var way = place - from;
        var length = way.Length();
        if (length > 0) place -= way * (distance / length);
        var world = UniqueGameObjects.GetWorld();
        return world != null && world.ValidatePosition(place, SearchRange, out var valid) ? valid : place;
    }
}
