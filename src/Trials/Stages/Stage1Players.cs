using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Stages;

namespace Quellmarch.Developer;

/// <summary>Follows the goals of the first stage, and replaces lost squads.</summary>
internal abstract class Stage1Player : StagePlayer
{
    private const float NearBase = 260, LeastHealth = 0.95f;

    private static readonly Vector2 forest = new(560, -430);
    private static readonly string[] gifts =
        [TriggerLogicStage1.PointBesideHero, TriggerLogicStage1.PointBesideCrystals, TriggerLogicStage1.PointBelowCrystals];

    public override bool Wins => true;

    /// <summary>If true, it only moves on when all units are healthy.</summary>
    protected virtual bool IsPatient => false;

    /// <summary>Where the squads hold the crystals, as an offset.</summary>
    protected virtual Vector2 BesideCrystals => new(-40, 0);

    protected IEnumerator<Wait> Win()
    {
        while (true)
        {
            Deploy();
            if (!IsPatient || AreAllWell()) SendSquads();
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }

    protected bool Deploy() => Deploy("ArmyMarine", PlaceOf("Checkpoint") + new Vector2(150, 60));

    /// <summary>The first squad runs back and forth in the forest until it is dead.</summary>
    protected IEnumerator<Wait> LoseFirstSquad()
    {
        while (!Deploy()) yield return Wait.Frame;
        yield return Wait.While(() => Squads.Count == 0 || Squads[0].IsTeleporting);
        for (var turn = 0; Squads.Count > 0; turn++)
        {
            SendAll(forest + new Vector2(turn % 2 * 60, turn % 3 * 40));
            yield return Wait.Seconds(0.5f);
        }
    }

    private Vector2 NextPlace() => Goal switch
    {
        0 => PlaceOf("Checkpoint") + new Vector2(150, 60),
        1 => IsBaseAttacked() ? PlaceOf("PatrolZone2") + new Vector2(60, 0) : PlaceOf("ObjectiveMoveToZoneReference"),
        2 => PlaceOf(SceneObject.Find("PickupCommandPoint") != null ? "PickupCommandPoint" : "ObjectiveMoveToZoneReference"),
        3 => PlaceOf("ObjectiveMoveToZoneReference"), // until there is enough energy for the second squad
        4 when SceneObject.Find("ArmyStage1Barrier") != null => PlaceOf("Squad1Position"),
        4 when !Player.GetMainHeroSquad()!.Object.ActiveSelf => PlaceOf("ObjectiveActivateHeroReference"),
        4 => PlaceOf("PatrolZone3"),
        _ => PlaceOf("Checkpoint2") + BesideCrystals,
    };

    /// <summary>One squad gets the command points that the player sees on the way.</summary>
    private void SendSquads()
    {
        var gift = Goal < 4 ? null : Array.Find(gifts, static name => SceneObject.Find(name) is { } point && VisiblityLayers.IsVisible(point));
        var finder = gift == null ? null : Squads.Find(static squad => squad is not HeroSquadBehaviour && !squad.IsTeleporting);
        var place = NextPlace();
        foreach (var squad in Squads)
        {
            var goal = squad == finder ? PlaceOf(gift!) : place;
            if (!squad.IsTeleporting && PostOf(squad) != goal) squad.ChangeSquadPosition(goal, showFeedback: false);
        }
    }

    private bool IsBaseAttacked()
    {
        var place = PlaceOf("Checkpoint");
        return World.GetPlayerUnits(Players.PLAYER_1).Exists(enemy =>
            enemy.IsAlive() && Vector2.Distance(enemy.Transform.Position.ToVector2(), place) < NearBase);
    }

    private bool AreAllWell() => Squads.TrueForAll(static squad => squad.squadSlots.TrueForAll(static slot =>
        slot.unit != null && slot.unit.Get<HealthBehaviour>() is { } health && health.currentHealth >= health.initHealth * LeastHealth));
}

[PlaysStage("Stage1", GameDifficulty.Normal)]
internal sealed class Stage1Winner : Stage1Player
{
    protected override IEnumerator<Wait> Play() => Win();
}

/// <summary>Doesn't know that somebody can shoot at the refinery from its other side.</summary>
[PlaysStage("Stage1", GameDifficulty.Normal, Order = 3)]
internal sealed class Stage1Loafer : Stage1Player
{
    protected override Vector2 BesideCrystals => new(-150, -40);

    protected override IEnumerator<Wait> Play() => Win();
}

/// <summary>Starts badly, but wins anyway.</summary>
[PlaysStage("Stage1", GameDifficulty.Normal, Order = 1)]
internal class Stage1Unlucky : Stage1Player
{
    protected override IEnumerator<Wait> Play()
    {
        yield return Do(LoseFirstSquad());
        yield return Do(Win());
    }
}

/// <summary>Does the same, but takes its time.</summary>
[PlaysStage("Stage1", GameDifficulty.Impossible, Order = 2)]
internal sealed class Stage1Patient : Stage1Unlucky
{
    protected override bool IsPatient => true;
}

/// <summary>Loses the first squad and leaves the rest to the swarm.</summary>
[PlaysStage("Stage1", GameDifficulty.Normal)]
internal sealed class Stage1Quitter : Stage1Player
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        yield return Do(LoseFirstSquad());
    }
}
