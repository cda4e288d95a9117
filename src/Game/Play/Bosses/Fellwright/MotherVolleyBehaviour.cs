using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>
/// Throws a lump of slime at each squad around her. A sign on the ground shows where it will land, so whoever walks away in time isn't hurt.
/// </summary>
public sealed class MotherVolleyBehaviour : PhasedAbility
{
    [Carries(typeof(BossBombScript))] public Template lumpTemplate = null!;
    public readonly Damage damage = new();

    /// <summary>The position of her mouth.</summary>
    public Vector3 mouth;
    public int gravity = -900;

    /// <summary>Long enough to read the sign and walk away.</summary>
    public float flightTime = 2.2f;

    /// <summary>Squads that are this close to each other get a single lump.</summary>
    public float together = 60;

    private readonly List<Vector2> places = [];

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_ATTACK_1;

    public override bool AbilityCondition()
    {
        places.Clear();
        foreach (var squad in targetable!.world!.GetSquads())
        {
            var place = squad.Transform.Position.ToVector2();
            if (squad.IsTeleporting || !Utils.IsInRange(targetable.GetPosition(), place, range.maxRange)) continue;
            if (!places.Exists(other => Utils.IsInRange(other, place, together))) places.Add(place);
        }
        return places.Count > 0;
    }

    protected override void TakeEffect()
    {
        foreach (var place in places)
        {
            var lump = PoolManager.Spawn(lumpTemplate);
            if (lump == null) return;
            var arc = lump.Get<ParabolaBehaviour>()!;
            (arc.g, arc.t1) = (gravity, flightTime);
            lump.Get<BossBombScript>()!.Fire(Object, targetable!.GetPosition().ToVector3() + mouth, place.ToVector3(), damage, targetable.EnemyPlayers);
        }
    }
}
