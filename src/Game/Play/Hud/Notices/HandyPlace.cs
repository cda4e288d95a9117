using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>Where a banner leads if any of several places would do, such as "your base".</summary>
internal static class HandyPlace
{
    /// <summary>
    /// The one on the screen that is nearest to its middle. If none is there, the one nearest to the fight, or else to where most of the player's squads are.
    /// </summary>
    [Living]
    public static T? Find<T>(List<T> places, Vector2? fight = null) where T : Component
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return places.Count == 0 ? null : places[0];
        var (view, best, shortest) = (camera.View, (T?)null, (IsAway: true, Way: float.PositiveInfinity));
        foreach (var place in places)
        {
            var at = place.Transform.Position.ToVector2();
            var way = view.Contains(at) ? (false, Vector2.Distance(at, view.Center))
                : (true, fight is { } there ? Vector2.Distance(at, there) : GetWayToSquads(at));
            if (best == null || way.CompareTo(shortest) < 0) (best, shortest) = (place, way);
        }
        return best;
    }

    private static float GetWayToSquads(Vector2 from)
    {
        if (UniqueGameObjects.GetWorld() is not { } world) return 0;
        var sum = 0f;
        foreach (var squad in world.GetSquads())
            if (squad.targetable is { Exists: true, playerName: Players.PLAYER_0 }) sum += Vector2.Distance(squad.Transform.Position.ToVector2(), from);
        return sum;
    }
}
