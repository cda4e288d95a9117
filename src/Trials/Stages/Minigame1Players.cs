using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Keeps all units around the dish, and moves them to the side from which the large enemies come. Those that want the dish get the most
/// squads. When no enemies are visible, it checks each road.
/// </summary>
[PlaysStage("Minigame1", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame1Winner : StagePlayer
{
    private const float Sight = 900, Near = 480, AlongRoad = 0.6f, Large = 1000; // the last one is health
    private const float Ring = 110, Reach = 20, Apart = 35, Step = 90;
    private const int Roads = 6, Patience = 25; // the second is in seconds
    private const int ForTheDish = 5, ForOthers = 3; // squads
    private const int Stragglers = 3;

    private readonly Dictionary<SquadBehaviour, TargetableBehaviour> opponents = [], attacked = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var dish = PlaceOf("ArmyStructureSatcom");
        for (var quiet = 0; ; quiet++)
        {
            if (FindEnemies(dish, Sight).Count > 0) quiet = 0;
            Divide(dish);
            if (quiet > Patience)
                for (var i = 0; i < Squads.Count; i++) Send(Squads[i], PlaceOf($"SpawnerExt{i % Roads}") * AlongRoad);
            CallHero(dish + new Vector2(0, -90));
            UsePowersOnCrowds();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Each squad fights its opponent to the end, from a place near the dish.</summary>
    private void Divide(Vector2 dish)
    {
        foreach (var (squad, enemy) in opponents.ToList())
            if (squad == null || enemy == null || !enemy.IsAlive()) opponents.Remove(squad!);
        var large = FindEnemies(dish, Near).Where(static enemy => enemy.Get<HealthBehaviour>()!.GetTotalHealth() > Large)
            .OrderBy(static enemy => !WantsDish(enemy)).ThenBy(enemy => Vector2.Distance(enemy.GetPosition(), dish));
        foreach (var enemy in large)
        {
            var missing = (WantsDish(enemy) ? ForTheDish : ForOthers) - opponents.Values.Count(other => other == enemy);
            foreach (var squad in Squads.Where(squad => !squad.IsTeleporting && !opponents.ContainsKey(squad))
                .OrderBy(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition())).Take(missing).ToList())
                opponents[squad] = enemy;
        }
        var isLast = FindEnemies(dish, Sight).Count <= Stragglers; // they may shoot from where nobody reaches them
        foreach (var (squad, enemy) in opponents)
        {
            var toEnemy = Vector2.Normalize(enemy.GetPosition() - dish);
            var across = new Vector2(-toEnemy.Y, toEnemy.X) * (Squads.IndexOf(squad) % ForTheDish - ForTheDish / 2) * Apart;
            if (attacked.GetValueOrDefault(squad) == enemy) continue;
            if (isLast || Vector2.Distance(squad.Transform.Position.ToVector2(), enemy.GetPosition()) < squad.GetEffectiveRange() - Reach)
            {
                attacked[squad] = enemy;
                Attack(squad, enemy);
            }
            else Send(squad, dish + toEnemy * Ring + across);
        }
    }

    private static bool WantsDish(TargetableBehaviour enemy) => enemy.Object.Name == "Hammergrub";

    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        if (Vector2.Distance(squad.rallyPoint, place) > Step) squad.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Leads all units up one road to meet the enemies early. That leaves five other roads.</summary>
[PlaysStage("Minigame1", GameDifficulty.Normal)]
internal sealed class Minigame1Vanguard : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("SpawnerExt5") * 0.8f);
        yield break;
    }
}
