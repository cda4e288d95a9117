using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Goes around the western half of the sixth stage's ring road, stops when it meets enemies, and frees the Ambassadress.</summary>
internal abstract class Stage6Player : StagePlayer
{
    protected const string Lady = "Ambassadress";
    private const string Refinery = "Checkpoint1", Prison = "Checkpoint0", Platform = "ArmyDeployStructure";
    private const int Captured = 4; // the place beside the refinery
    private const float Near = 110, Sight = 200, Reach = 160, Healed = 0.9f;

    // From the ship up the west side to the prison.
    private static readonly Vector2[] way =
    [
        new(-160, -690), new(-420, -540), new(-680, -440), new(-870, -170), new(-900, -10), new(-900, 110), new(-930, 330), new(-790, 420), new(-650, 440),
        new(-440, 440), new(-200, 440), new(30, 560), new(40, 670),
    ];

    private int place;
    private bool hunts;

    private static bool IsFilm => TriggerLogic.Current!.InCinematicMode;

    protected bool IsFree => Goal > 0;

    protected override List<SquadBehaviour> Squads => World.GetSquads().FindAll(squad => IsFree || squad.squadType != Lady);

    protected SquadBehaviour LadysSquad => World.GetSquads().Find(static squad => squad.squadType == Lady)!;

    /// <summary>One step there or back, if no enemies are in the way and all units are healthy. She stays in the middle of the group.</summary>
    protected void GoOn(int direction)
    {
        if (IsFilm) return;
        Spend();
        var enemy = World.GetPlayerUnits(Players.PLAYER_1)
            .Where(static enemy => enemy.health != null && enemy.IsAlive() && VisiblityLayers.IsVisible(enemy.Object)).MinBy(GetDistance);
        var distance = enemy == null ? float.MaxValue : GetDistance(enemy);
        hunts = distance < Sight && (distance > Reach || hunts && enemy!.targetType == TargetType.Structure); // these enemies don't come closer
        if (Squads.Count == 0) place = IsMine(Refinery) ? Captured : 0; // starts again
        if (hunts) Hunt(enemy!);
        else AttackMove(way[place]);
        if (distance < Sight || !AreAllNear(way[place], Near) || place == Captured && !IsFree && !IsMine(Refinery)) return;
        if (place == way.Length - 1 && !IsFree || place > 0 && Health < Healed) return;
        place = Math.Clamp(place + direction, 0, way.Length - 1);
    }

    /// <summary>Some enemies spit farther than soldiers can shoot, and don't come closer.</summary>
    private void Hunt(TargetableBehaviour enemy)
    {
        var hunters = Squads.Find(static squad => squad.squadType == "ArmyMarine" && !squad.IsTeleporting);
        if (hunters != null) hunters.ChangeSquadPosition(enemy.Transform.Position.ToVector2(), showFeedback: false);
    }

    protected override float Health => HealthOf(Squads.Where(static squad => squad.squadType != Lady));

    /// <summary>The distance to the nearest squad.</summary>
    private float GetDistance(TargetableBehaviour enemy)
    {
        var place = enemy.Transform.Position.ToVector2();
        return Squads.Select(squad => Vector2.Distance(squad.Transform.Position.ToVector2(), place)).DefaultIfEmpty(float.MaxValue).Min();
    }

    private static bool IsMine(string checkpoint) => SceneObject.Find(checkpoint)!.Get<CapturableScript>()!.GetCurrentPlayer() == Players.PLAYER_0;

    private void Spend()
    {
        CallHero(IsMine(Refinery) ? PlaceOf(Refinery) + new Vector2(60, -60) : way[0]);
        if (!IsMine(Refinery) && SceneObject.Find(Platform) == null) return;
        var home = IsMine(Refinery) ? PlaceOf(Refinery) + new Vector2(60, -60) : PlaceOf(Platform) + new Vector2(0, -100);
        BuildTower(Refinery, TowerType.MINIGUN);
        BuildTower(Prison, TowerType.MINIGUN);
        while (Deploy("ArmyMarine", home)) { }
    }
}

/// <summary>Brings her back through the neck, and waits with her at the ramp.</summary>
[PlaysStage("Stage6", GameDifficulty.Normal)]
internal sealed class Stage6Winner : Stage6Player
{
    public override bool Wins => true;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            GoOn(IsFree ? -1 : 1);
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
    }
}

/// <summary>Frees her, and sends her ahead alone to where the boulders sleep.</summary>
[PlaysStage("Stage6", GameDifficulty.Normal)]
internal sealed class Stage6Impatient : Stage6Player
{
    private static readonly Vector2 amongBoulders = new(470, 470);

    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        while (!IsFree)
        {
            GoOn(1);
            yield return Wait.Seconds(0.5f); // pause before looking again
        }
        LadysSquad.ChangeSquadPosition(amongBoulders, showFeedback: false);
    }
}
