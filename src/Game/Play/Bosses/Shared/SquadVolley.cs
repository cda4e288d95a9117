using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Bosses;

/// <summary>
/// Something heavy for each of the player's squads near a boss. A sign on the ground shows where it will land, so whoever walks away in time isn't hurt.
/// </summary>
public sealed class SquadVolley
{
    [Carries(typeof(BossBombScript))] public Template template = null!;
    public readonly Damage damage = new();
    public int gravity = -900;

    /// <summary>Long enough to read the sign and walk away.</summary>
    public float flightTime = 2.2f;

    /// <summary>Squads that are this close to each other get a single one.</summary>
    public float together = 60;

    private readonly List<Vector2> places = [];

    /// <summary>Aims at where the squads are now. Returns false if none of them is in range.</summary>
    public bool Aim(World world, Vector2 center, float range)
    {
        places.Clear();
        foreach (var squad in world.GetSquads())
        {
            var place = squad.Transform.Position.ToVector2();
            if (squad.IsTeleporting || !Utils.IsInRange(center, place, range)) continue;
            if (!places.Exists(other => Utils.IsInRange(other, place, together))) places.Add(place);
        }
        return places.Count > 0;
    }

    public void Throw(SceneObject source, Vector3 origin, List<string> targetPlayers)
    {
        foreach (var place in places)
        {
            var load = PoolManager.Spawn(template);
            if (load == null) return;
            var arc = load.Get<ParabolaBehaviour>()!;
            (arc.g, arc.t1) = (gravity, flightTime);
            load.Get<BossBombScript>()!.Fire(source, origin, place.ToVector3(), damage, targetPlayers);
        }
    }
}
