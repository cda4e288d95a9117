using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Developer;

/// <summary>Records where units walk over rocks and walls, or stand on them. Units that come out of a building or pass a gate don't count.</summary>
internal sealed class GroundWatch(List<string> notes)
{
    private const double LookAgain = 0.2, Long = 1; // seconds
    private const float Neighborhood = 300, Tolerance = 0.1f; // game units; mesh units

    private readonly Dictionary<(string Unit, int Column, int Row), (string Since, Vector2 Place, double Time)> climbs = [];
    private readonly List<TargetableBehaviour> units = [];
    private readonly List<GroundArea> areas = [];
    private double next;

    public void Look()
    {
        if (Time.Now < next) return;
        next = Time.Now + LookAgain;
        var world = UniqueGameObjects.GetWorld()!;
        var bounds = world.GetWorldBounds();
        units.Clear();
        world.CollectAllUnits(units);
        foreach (var unit in units)
        {
            var place = unit.Transform.Position.ToVector2();
            var walks = unit.targetType == TargetType.Unit && unit.movementSpaceType == MovementSpaceType.Ground && unit.NavMovementBehaviour != null;
            if (!walks || !unit.IsAlive() || !bounds.Contains(new Vector3(place, bounds.Center.Z))) continue;
            if (SceneGround.Current.Sample(place, Tolerance, AreaMask.Walkable, out _) || !IsRock(place)) continue;
            var key = (unit.Object.Name, (int)MathF.Floor(place.X / Neighborhood), (int)MathF.Floor(place.Y / Neighborhood));
            var (since, first, time) = climbs.GetValueOrDefault(key, (StoryRecord.Clock, place, 0));
            climbs[key] = (since, first, time + LookAgain);
        }
    }

    public void End()
    {
        foreach (var (key, (since, place, time)) in climbs)
            if (time > Long) notes.Add($"{since} {key.Unit} off the ground for {time:0} s, first at {place.X:0}, {place.Y:0}");
    }

    private bool IsRock(Vector2 place)
    {
        areas.Clear();
        SceneObject.FindAll(areas);
        return !areas.Exists(area => area.Kind == GroundKind.Walkable && Covers(area, place)) ||
            areas.Exists(area => area.Kind == GroundKind.NotWalkable && Covers(area, place));
    }

    private static bool Covers(GroundArea area, Vector2 place) =>
        Outlines.Contains([.. area.Points.Select(point => Vector2.Transform(point, area.Transform.Matrix))], place);
}
