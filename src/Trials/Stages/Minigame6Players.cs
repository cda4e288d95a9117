using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Picks up the survivors, and fights the enemies on the road to them.</summary>
internal abstract class Minigame6Player : CarefulPlayer
{
    private const int Stops = 11; // on the survivors' road from the wreck to the ship
    private const float Sight = 260, There = 90, Shot = 120;
    private const float Crater = 130, Warned = 230; // distances to a place where a meteorite will fall

    private MeteoriteControllerScript meteorites = null!;

    protected ConvoyScript Convoy { get; private set; } = null!;

    protected override List<SquadBehaviour> Squads => World.GetSquads().FindAll(squad => squad != Convoy.convoySquad);

    protected override void OnStart()
    {
        Convoy = SceneObject.FindFirst<ConvoyScript>()!;
        meteorites = SceneObject.FindFirst<MeteoriteControllerScript>()!;
        base.OnStart();
    }

    protected IEnumerator<Wait> Fetch()
    {
        var stop = Stops;
        while (Goal == 0)
        {
            if (Squads.Count > 0 && !Squads.Exists(Dodge)) Advance(ref stop);
            yield return Wait.Seconds(0.5f);
        }
    }

    /// <summary>A warning on the ground shows where a meteorite will fall. False if it isn't in the way.</summary>
    protected bool Dodge(SquadBehaviour squad)
    {
        var here = squad.Transform.Position.ToVector2();
        foreach (var warning in meteorites.meteoriteWarningList)
        {
            var way = here - warning.Transform.Position.ToVector2();
            if (way.Length() < Crater) squad.ChangeSquadPosition(here + Vector2.Normalize(way) * Crater, showFeedback: false);
            else if (way.Length() < Warned && Vector2.Dot(squad.rallyPoint - here, way) < 0) squad.StopSquad();
            else continue;
            return true;
        }
        return false;
    }

    private void Advance(ref int stop)
    {
        var goal = PlaceOf(stop == 0 ? "CapturableConvoy" : $"Stop {stop}");
        var here = Squads[0].Transform.Position.ToVector2();
        if (FindNearest(here, Sight) is { Exists: true } enemy)
        {
            var way = here - enemy.GetPosition();
            SendAll(way.Length() > Shot ? enemy.GetPosition() + Vector2.Normalize(way) * Shot : here);
        }
        else if (AreAllNear(goal, There)) stop = Math.Max(stop - 1, 0);
        else SendAll(goal, There);
    }
}

/// <summary>Walks slightly ahead of the survivors, and meets enemies that come close to them halfway.</summary>
[PlaysStage("Minigame6", GameDifficulty.Normal)]
internal sealed class Minigame6Winner : Minigame6Player
{
    private const float Near = 330, Ahead = 110;

    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        for (var way = Fetch(); way.MoveNext();) yield return way.Current;
        while (Convoy.convoySquad.HasUnits())
        {
            var here = Convoy.convoySquad.Transform.Position.ToVector2();
            var way = Convoy.convoySquad.rallyPoint - here;
            var enemy = FindNearest(here, Near);
            var post = enemy != null ? (here + enemy.GetPosition()) / 2 : way.Length() > Ahead ? here + Vector2.Normalize(way) * Ahead : here;
            foreach (var squad in Squads)
                if (!Dodge(squad)) Lead(squad, post, here);
            if (enemy != null) UsePowers(enemy.GetPosition());
            CallHero(here);
            yield return Wait.Seconds(1);
        }
    }
}

/// <summary>Runs ahead to the ship when the survivors set out, and waits for them there.</summary>
[PlaysStage("Minigame6", GameDifficulty.Normal)]
internal sealed class Minigame6Forerunner : Minigame6Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        for (var way = Fetch(); way.MoveNext();) yield return way.Current;
        SendAll(PlaceOf("ConvoyDestination"));
    }
}
