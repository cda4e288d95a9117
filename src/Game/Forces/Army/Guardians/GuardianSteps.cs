using Quellmarch.Battlefield;

namespace Quellmarch.Army;

/// <summary>Calculates where a guardian stands after a leap.</summary>
internal static class GuardianSteps
{
    private const float SearchRange = 120;

    /// <summary>
    /// A point at this distance in front of the place, on the side where he comes from; never inside a rock. If the enemy has meanwhile passed a
    /// barrier, he stays.
    /// </summary>
    public static Vector2 StopBefore(Vector2 place, TargetableBehaviour guardian, float distance)
    {
        var from = guardian.GetPosition();
        var way = place - from;
        var length = way.Length();
        if (length > 0) place -= way * (distance / length);
        var world = UniqueGameObjects.GetWorld();
        if (world != null && world.ValidatePosition(place, SearchRange, out var valid)) place = valid;
        return guardian.CanLeapTo(place) ? place : from;
    }
}
