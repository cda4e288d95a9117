using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Runs to the wreck along the road, fights where somebody stands on it, and brings the survivors home.</summary>
internal abstract class Minigame6Player : StagePlayer
{
    private const int Points = 11;     // of the road, from the wreck to the ship
    private const float Sight = 260, There = 90, Shot = 120;

    protected ConvoyScript Convoy { get; private set; } = null!;

    protected override List<SquadBehaviour> Squads => World.GetSquads().FindAll(squad => squad != Convoy.convoySquad && squad.IsSelectable());

    protected override void OnStart()
    {
        Convoy = SceneObject.FindFirst<ConvoyScript>()!;
        base.OnStart();
    }

    protected IEnumerator<Wait> Fetch()
    {
        var (wreck, ship) = (PlaceOf("CapturableConvoy"), PlaceOf("ConvoyDestination"));
        for (var point = Points; point >= 0; point--)
        {
            var place = point == 0 ? wreck : PlaceOf($"Stop {point}");
            while (!AreAllNear(place, There) && Goal == 0)
            {
                if (Squads.Count == 0) (point, place) = (Points, PlaceOf($"Stop {Points}")); // he has fallen, and begins again at the ship
                var here = Squads.Count > 0 ? Squads[0].Transform.Position.ToVector2() : place;
                var enemy = FindNearest(here, Sight);
                SendAll(enemy == null ? place : Approach(here, enemy.GetPosition()), There);
                CallHero(ship);
                yield return Wait.Seconds(0.5f);
            }
        }
        while (Goal == 0)
        {
            SendAll(wreck, There);
            CallHero(ship);
            yield return Wait.Seconds(1);
        }
    }

    private static Vector2 Approach(Vector2 here, Vector2 enemy) =>
        Vector2.Distance(here, enemy) <= Shot ? here : enemy + Vector2.Normalize(here - enemy) * Shot;

    protected static float TriggerLogicTime() => Quellmarch.Scripting.TriggerLogic.Current!.PlayedTime;

    protected TargetableBehaviour? FindNearest(Vector2 place, float range) =>
        FindEnemies(place, range).MinBy(enemy => Vector2.Distance(enemy.GetPosition(), place));
}

/// <summary>Stays a little before the survivors, and goes for whoever comes near them.</summary>
internal sealed class Minigame6Winner : Minigame6Player
{
    private const float Near = 330;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        for (var way = Fetch(); way.MoveNext();) yield return way.Current;
        while (true)
        {
            var survivors = Convoy.convoySquad;
            if (survivors == null || !survivors.HasUnits()) yield break;
            var here = survivors.Transform.Position.ToVector2();
            var way = survivors.rallyPoint - here;
            var enemy = FindNearest(here, Near);
            Notes.Add($"DBG {TriggerLogicTime():F0} at {here} alive {Convoy.Healths.Count(h => h.IsAlive())} hp {Convoy.Healths.Sum(h => h.IsAlive() ? h.GetFactor() : 0):F2} army {Squads.Count} {Health:F2} enemies {FindEnemies(here, Near).Count}");
            var post = way.Length() < 60 ? here : here + Vector2.Normalize(way) * 110;
            foreach (var squad in Squads)
            {
                var place = enemy == null ? post : here + (enemy.GetPosition() - here) * 0.5f;
                if (Vector2.Distance(squad.rallyPoint, place) > 50) squad.ChangeSquadPosition(place, showFeedback: false);
            }
            CallHero(here);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Runs ahead to the ship when the survivors set out, and waits for them there.</summary>
internal sealed class Minigame6Forerunner : Minigame6Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        for (var way = Fetch(); way.MoveNext();) yield return way.Current;
        while (true)
        {
            SendAll(PlaceOf("ConvoyDestination"));
            CallHero(PlaceOf("ConvoyDestination"));
            yield return Wait.Seconds(1);
        }
    }
}
