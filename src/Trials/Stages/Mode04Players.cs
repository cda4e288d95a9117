using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Stays in the ring. One squad leaves it to attack enemies that shoot from far away, as long as another one can stay.</summary>
[PlaysStage("Mode04", GameDifficulty.Normal)]
internal sealed class Mode04Winner : StagePlayer
{
    private const float Sight = 330, Ring = 90;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        while (true)
        {
            var sniper = FindEnemies(point, Sight).Find(static enemy => enemy.Object.Name == "Spitterbug");
            var squads = Squads;
            if (FindEnemies(point, Sight / 2).Count > 3) UseHeroPowers();
            foreach (var squad in squads)
            {
                var place = sniper != null && squads.Count > 1 && squad == squads[^1] ? sniper.GetPosition() : point + new Vector2(0, Ring / 3);
                if (Vector2.Distance(squad.rallyPoint, place) > Ring / 2) squad.ChangeSquadPosition(place, showFeedback: false);
            }
            CallHero(point);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>
/// Leaves one squad in the ring and places the others on the roads, to stop the swarm early. It never comes from the same side twice.
/// </summary>
[PlaysStage("Mode04", GameDifficulty.Normal)]
internal sealed class Mode04Doorkeepers : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        string[] roads = ["SpawnerExt3", "SpawnerExt0"];
        while (true)
        {
            var squads = Squads;
            for (var i = 0; i < squads.Count; i++)
            {
                var post = i == 0 ? point : Vector2.Lerp(point, PlaceOf(roads[i - 1]), 0.6f);
                if (squads[i].rallyPoint != post) squads[i].ChangeSquadPosition(post, showFeedback: false);
            }
            CallHero(point);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Goes into the ring and never leaves it, whoever shoots from outside.</summary>
[PlaysStage("Mode04", GameDifficulty.Normal)]
internal sealed class Mode04Statues : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        foreach (var squad in Squads) squad.ChangeSquadPosition(point, showFeedback: false);
        while (true)
        {
            CallHero(point);
            yield return Wait.Seconds(1);
        }
    }
}
