using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// The clicks of somebody who chooses his enemies himself, as most people do: again and again, each squad that stands gets the weakest one whom it can hit.
/// </summary>
/// <param name="findEnemies">Those that the player can see, so far around a place.</param>
internal sealed class EnemyClicks(ArmyPlayerController player, Func<Vector2, float, List<TargetableBehaviour>> findEnemies)
{
    /// <summary>How long the player looks on after his clicks, in seconds.</summary>
    public const float Interval = 2.5f;

    private const float Near = 60;

    private readonly Dictionary<SquadBehaviour, Fight> fights = [];

    /// <summary>Once for each of them that isn't busy.</summary>
    public void Click(IEnumerable<SquadBehaviour> squads)
    {
        foreach (var squad in squads)
        {
            if (squad.IsTeleporting || squad.IsMoving() || !squad.HasLivingUnits()) continue;
            var fight = FindFight(squad);
            if (fight == null && Vector2.Distance(squad.Transform.Position.ToVector2(), squad.rallyPoint) > Near) continue; // it is on its way
            if (squad.Order.Target != null && fight == null || SeesMark(squad)) continue; // the player has a better reason for that one
            if (FindInReach(squad).MinBy(static enemy => enemy.health!.GetCurrentHealth()) is not { Exists: true } weakest) continue;
            var post = fight?.Post ?? squad.rallyPoint;
            StagePlayer.Attack(squad, weakest);
            fights[squad] = new Fight(squad.Order, post);
        }
    }

    /// <summary>Whether the squad still has the enemy on whom the player has clicked, or could have the next one: nobody shoots while he walks.</summary>
    public bool IsFighting(SquadBehaviour squad) =>
        FindFight(squad) is { } fight && (fight.Order.Target is { } enemy && enemy.IsAlive() || FindInReach(squad).Any());

    /// <summary>Where the squad was sent before the clicks. Null if it has to be called back there, or has got another order.</summary>
    public Vector2? FindPost(SquadBehaviour squad) => FindFight(squad) is { } fight
        && (Vector2.Distance(squad.Transform.Position.ToVector2(), fight.Post) <= Near || IsFighting(squad)) ? fight.Post : null;

    /// <summary>Whoever has somebody marked in reach shoots at him first, unless he is sent against somebody else.</summary>
    private bool SeesMark(SquadBehaviour squad) => player.GetManualTargets()
        .Exists(mark => mark.IsAlive() && squad.CanReach(mark) && mark.CollidesRange(squad.Transform.Position.ToVector2(), squad.GetEffectiveRange()));

    private IEnumerable<TargetableBehaviour> FindInReach(SquadBehaviour squad)
    {
        var (here, range) = (squad.Transform.Position.ToVector2(), squad.GetEffectiveRange());
        return findEnemies(here, range).Where(enemy => squad.CanReach(enemy) && Utils.IsInRange(here, enemy.GetPosition(), range));
    }

    private Fight? FindFight(SquadBehaviour squad) => fights.GetValueOrDefault(squad) is { } fight && fight.Order == squad.Order ? fight : null;

    private sealed record Fight(SquadOrder Order, Vector2 Post);
}
