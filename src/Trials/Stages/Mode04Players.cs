using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// The slowest squad never leaves the ring. The others go out to whoever shoots from far away, and come back when the ring is crowded.
/// </summary>
[PlaysStage("Mode04", GameDifficulty.Normal)]
internal sealed class Mode04Winner : StagePlayer
{
    private const float Sight = 420, Ring = 90, Crowd = 7, Reach = 150;

    private readonly List<TargetableBehaviour> snipers = [];

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        while (true)
        {
            snipers.Clear();
            snipers.AddRange(FindEnemies(point, Sight).Where(static enemy => enemy.Object.Name == "Spitterbug"));
            var crowd = FindEnemies(point, Reach).Count;
            if (crowd > 3) UseHeroPowers();
            UsePowersOnCrowds(4);
            var squads = Squads.OrderByDescending(static squad => squad.squadFamily == SquadFamily.MECHA).ToList();
            for (var i = 0; i < squads.Count; i++)
            {
                var post = PostOf(squads[i]);
                var next = i > 0 && crowd < Crowd ? snipers.MinBy(enemy => Vector2.Distance(enemy.GetPosition(), post)) : null;
                if (next != null) snipers.Remove(next);
                var place = next != null ? Vector2.Lerp(next.GetPosition(), point, 0.3f) : point + new Vector2(0, Ring / 3);
                if (Vector2.Distance(post, place) > Ring / 2) squads[i].ChangeSquadPosition(place, showFeedback: false);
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
                var post = i == 0 ? point : Vector2.Lerp(point, PlaceOf(roads[(i - 1) % roads.Length]), 0.6f);
                if (PostOf(squads[i]) != post) squads[i].ChangeSquadPosition(post, showFeedback: false);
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
