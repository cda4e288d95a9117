using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Command;

/// <summary>
/// The player's bases, in the order in which a key shows them: first what must not fall, then the others, then platforms of their own, such as the
/// one before a ship. A dish that must not fall only counts once it works.
/// </summary>
internal static class Bases
{
    private const float SamePlace = 3;
    private const float BesideBase = 250; // where each base has its platform

    /// <summary>The base after the one in the middle of the view, otherwise the first; null if the player has none.</summary>
    public static Vector2? FindNext(CameraScrollBehaviour view)
    {
        var places = new List<Vector2>();
        foreach (var place in FindAll())
            if (!places.Exists(other => Vector2.Distance(view.BindCameraPositionToBounds(other), view.BindCameraPositionToBounds(place)) < SamePlace))
                places.Add(place); // zoomed out, two can have the same view
        if (places.Count == 0) return null;
        var shown = places.FindIndex(place => IsCentered(view, place));
        return places[(shown + 1) % places.Count];
    }

    /// <summary>Whether the view is there, or as near as the edge of the map allows.</summary>
    public static bool IsCentered(CameraScrollBehaviour view, Vector2 place) =>
        Vector2.Distance(view.BindCameraPositionToBounds(place), view.Destination) < SamePlace;

    private static List<Vector2> FindAll()
    {
        var (places, alarms, points) = (new List<Vector2>(), new List<MainRefineryAlertScript>(), new List<CheckpointScript>());
        SceneObject.FindAll(alarms);
        SceneObject.FindAll(points);
        points.RemoveAll(static point => point.currentPlayer != Players.PLAYER_0 || point.GetStructure() == null);
        foreach (var alarm in alarms)
        {
            var point = alarm.GetInParents<CheckpointScript>();
            var counts = point == null ? alarm.GetInParents<TargetableBehaviour>() is not { Enabled: false } : points.Remove(point);
            if (counts) places.Add(alarm.Transform.Position.ToVector2());
        }
        foreach (var point in points) places.Add(point.Transform.Position.ToVector2());
        var platforms = new List<UnitDeployerScript>();
        SceneObject.FindAll(platforms);
        foreach (var platform in platforms)
        {
            var here = platform.Transform.Position.ToVector2();
            if (platform.Enabled && !places.Exists(place => Vector2.Distance(place, here) < BesideBase)) places.Add(here);
        }
        return places;
    }
}
