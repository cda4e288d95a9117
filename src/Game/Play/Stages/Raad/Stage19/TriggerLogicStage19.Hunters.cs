using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Stages;

// Thin ice carries every sound: the more squads cross it, the more hunters come to investigate.
public sealed partial class TriggerLogicStage19
{
    private const float OutOfSight = 420;
    private const int MostEnemies = 7;

    /// <summary>The packs by the number of squads, starting with the hero alone.</summary>
    [NameOf("pack")]
    private static readonly string[] hunters = ["Wolf", "Pair", "Trooper", "Patrol", "Troopers", "Troopers", "Vehicle"];

    /// <summary>The spawners that send hunters.</summary>
    public List<Spawner> dens = [];

    /// <summary>Sends hunters to the floe of one of the player's squads, from the nearest den that no one there can see.</summary>
    public void SendHunters()
    {
        var squads = world!.GetSquads();
        if (squads.Count == 0 || CountEnemies() >= MostEnemies) return;
        var place = squads[Rng.Range(0, squads.Count)].Transform.Position.ToVector2();
        var zones = new List<EnemiesPatrolZoneBehaviour>();
        SceneObject.FindAll(zones);
        var den = dens.FindAll(den => DistanceTo(den, place) > OutOfSight).MinBy(den => DistanceTo(den, place));
        if (den == null) return;
        var pack = hunters[Math.Min(squads.Count, hunters.Length) - 1];
        SendPatrol(den.Object.Name, new SendPackParameter { pack = pack, patrolId = zones.MinBy(zone => DistanceTo(zone, place))!.Object.Name });
    }

    private static float DistanceTo(Component there, Vector2 place) => Vector2.Distance(there.Transform.Position.ToVector2(), place);

    private int CountEnemies()
    {
        var count = 0;
        foreach (var enemy in world!.GetPlayerUnits(Players.PLAYER_1))
            if (enemy.targetType == TargetType.Unit && enemy.IsAlive()) count++;
        return count;
    }
}
