using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Developer;

/// <summary>Stays in the ring with everybody. Only to those who shoot from afar somebody goes out.</summary>
internal sealed class Mode4Winner : StagePlayer
{
    private const float Sight = 330, Ring = 90;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        while (true)
        {
            var sniper = FindEnemies(point, Sight).Find(static enemy => enemy.Object.Name == "Spitterbug");
            foreach (var squad in Squads)
            {
                var place = sniper != null && squad == Squads[^1] ? sniper.GetPosition() : point + new Vector2(0, Ring / 3);
                if (Vector2.Distance(squad.rallyPoint, place) > Ring / 2) squad.ChangeSquadPosition(place, showFeedback: false);
            }
            CallHero(point);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Leaves the hero in the ring, and posts each squad in a road, to stop them early. They never come twice from one side.</summary>
internal sealed class Mode4Doorkeepers : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        var point = PlaceOf("CheckpointLarge");
        string[] roads = ["SpawnerExt3", "SpawnerExt0", "SpawnerExt7"];
        SendAll(point);
        while (!AreAllNear(point, 200)) yield return Wait.Seconds(1);
        for (var i = 1; i < Squads.Count; i++) Squads[i].ChangeSquadPosition(Vector2.Lerp(point, PlaceOf(roads[i]), 0.6f), showFeedback: false);
    }
}
