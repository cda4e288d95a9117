using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Keeps all units around the dish while the swarm attacks, and goes out to enemies that shoot from far away. When no enemies are visible,
/// it checks each road.
/// </summary>
[PlaysStage("Minigame1", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Minigame1Winner : StagePlayer
{
    private const float Ring = 200, Sight = 900, Steps = 35, AlongRoad = 0.6f;
    private const int Stragglers = 3, Roads = 6, Patience = 25; // the last one is in seconds

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var dish = PlaceOf("ArmyStructureSatcom");
        var posts = Squads.Select(static squad => (Squad: squad, Place: squad.rallyPoint)).ToList();
        var stood = Vector2.Zero;
        for (var quiet = 0; ; quiet++)
        {
            var enemies = FindEnemies(dish, Sight);
            if (enemies.Count > 0) quiet = 0;
            var nearest = enemies.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), dish));
            var shells = nearest != null && Vector2.Distance(nearest.GetPosition(), stood) < Steps && Vector2.Distance(stood, dish) > Ring; // others run
            stood = nearest == null ? Vector2.Zero : nearest.GetPosition();
            for (var i = 0; i < posts.Count; i++)
            {
                var (squad, place) = posts[i];
                if (squad == null) continue;
                if (quiet > Patience) place = PlaceOf($"SpawnerExt{i % Roads}") * AlongRoad;
                else if (shells && enemies.Count <= Stragglers) place = stood;
                if (squad.rallyPoint != place) squad.ChangeSquadPosition(place, showFeedback: false);
            }
            CallHero(dish + new Vector2(0, -90));
            yield return Wait.Seconds(1);
        }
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
