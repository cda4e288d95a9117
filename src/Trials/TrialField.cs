using System.Text.RegularExpressions;
using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Common actions of the scenes in <c>developer/battlefield</c>.</summary>
internal static class TrialField
{
    /// <summary>The position of the pointer on the ground.</summary>
    public static Vector2 Pointer => UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(Input.Pointer);

    /// <summary>Null if the scene is already ending.</summary>
    public static SceneObject? Bring(Template unit, Vector2 place)
    {
        var o = PoolManager.Spawn(unit);
        if (o != null) o.Transform.Place(place.ToVector3());
        return o;
    }

    /// <summary>Null if no more units can be created. A unit without a path stays where the spawner is.</summary>
    public static SceneObject? Bring(Spawner spawner, string unit, int path) => spawner.SpawnUnit(new WaveSpawn(unit, 0, 0) { pathIndex = path });

    /// <summary>From the beginning of the first lane to its end.</summary>
    public static void SendDownTheLane(SceneObject unit)
    {
        var path = UniqueGameObjects.GetWorld()!.GetPath(0)!;
        unit.Transform.Place(path.GetNode(0, 0).ToVector3());
        unit.Get<FollowPathBehaviour>()!.SetNavigator(new SubpathNavigator(path.GetSubpath(0), 0));
    }

    /// <summary>Turns the name used in packs into words: "EnemyPeripheralSystemMonitor" becomes "system monitor".</summary>
    public static string NameOf(string machine) =>
        Regex.Replace(machine["EnemyPeripheral".Length..], "(?<=.)[A-Z]", " $0").ToLowerInvariant();

    public static void FormSquad(IEnumerable<SceneObject> units)
    {
        var squad = new SquadImpl(new SquadFormationFixedProvider());
        foreach (var unit in units) unit.Get<SquadUnitScript>()!.Join(squad);
    }
}
