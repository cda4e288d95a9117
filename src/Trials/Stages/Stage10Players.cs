using Quellmarch.Battlefield;
using Quellmarch.Engine.Ground;
using Quellmarch.Meta;
using Quellmarch.Squads;
using Quellmarch.Structures;
using Quellmarch.Units;

namespace Quellmarch.Developer;

/// <summary>Climbs the stairs of the tenth stage. Some units stay at home, and each squad waits at a trap until it has just opened.</summary>
internal abstract class Stage10Player : StagePlayer
{
    private const float Below = -450, AtTrap = 175, Waiting = 60, Ahead = 170, Company = 400, Weak = 0.35f, Healed = 0.7f;
    private const float AtLast = 110; // well within the range for capturing the last crystals

    private const string Guards = "MasterGuardian", Sender = "Task master";

    // The first ones break factories and clear the crystals. Later, energy is plentiful and command points are not.
    private static readonly string[] army = ["ArmyGunner", "ArmyMarine", "ArmyMarine", "MechaFlamewalker"];

    private static readonly string[] bases = ["Checkpoint3", "Checkpoint0", "Checkpoint1"];

    private static readonly Vector2 home = new(-470, -600), firstConsole = new(120, -635), last = new(-690, 690);

    private readonly TrapPassage[] passages =
    [
        new("TrapPress1", new(50, -230), new(-355, -235)), new("TrapPress2", new(45, 205), new(465, 250)), new("TrapFire1", new(440, 670), new(10, 700)),
    ];

    private readonly HashSet<SquadBehaviour> hurt = [];
    private int deployed;
    private bool isResting;

    /// <summary>The squads that go up.</summary>
    protected override List<SquadBehaviour> Squads => World.GetSquads().FindAll(squad => !CaresForHome || squad.squadType != Guards);

    protected virtual bool CaresForHome => true;

    protected virtual Vector2 LastPlace => last;

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            Spend();
            foreach (var passage in passages) passage.Look();
            isResting = Squads.Count == 0 || (isResting ? Health < Healed : Health < Weak);
            var (up, place) = (Squads, FindPlace());
            foreach (var squad in World.GetSquads())
                if (!squad.IsTeleporting) Lead(squad, up.Contains(squad) ? place : home);
            MarkSender();
            yield return Wait.Seconds(0.25f); // pause before looking again
        }
    }

    private void Spend()
    {
        var place = IsOurs("Checkpoint3") ? Beside("Checkpoint3") : IsOurs("Checkpoint1") ? Beside("Checkpoint1") : home;
        while (Deploy(army[deployed % army.Length], place)) deployed++;
        CallHero(place);
        if (!CaresForHome || Player.currentCommandPoints > 0) return;
        foreach (var held in bases)
            if (BuildTower(held, TowerType.MINIGUN)) return;
    }

    private Vector2 FindPlace() => Goal switch
    {
        0 => firstConsole,
        1 => FindSideTrip("EnemyPeripheralSpawnerZero", "Checkpoint1", "PickupCommandPoint") ?? passages[0].Behind,
        2 => FindSideTrip("EnemyPeripheralSpawnerOneLeft", "Checkpoint3", "PickupCommandPoint2") ?? passages[1].Behind,
        3 => passages[2].Behind,
        _ => LastPlace,
    };

    /// <summary>Null once the gift has been collected. Whatever is lost there afterward isn't taken back.</summary>
    private static Vector2? FindSideTrip(string spawner, string crystals, string gift)
    {
        if (SceneObject.Find(gift) is not { } found) return null;
        if (IsOurs(crystals)) return found.Transform.Position.ToVector2();
        return SceneObject.Find(spawner) is { } factory && factory.Get<Spawner>() is { } machines && machines.IsAlive()
            ? Beside(spawner) : Beside(crystals);
    }

    private static bool IsOurs(string place) => SceneObject.Find(place)!.Get<CheckpointScript>()!.currentPlayer == Players.PLAYER_0;

    private static bool IsFree(string place) => SceneObject.Find(place)!.Get<CheckpointScript>()!.NotControlled;

    private static Vector2 Beside(string place) => PlaceOf(place) + new Vector2(0, -50);

    /// <summary>
    /// Clicks a sender in range, so that everybody shoots at him first. Those he sends are nearer, and he never runs out of them.
    /// </summary>
    private void MarkSender()
    {
        var senders = Squads.SelectMany(squad => FindEnemies(squad.Transform.Position.ToVector2(), squad.GetEffectiveRange()))
            .Where(static enemy => enemy.Object.Name == Sender).ToList();
        if (senders.Count > 0 && !senders.Exists(Player.IsManualTarget)) Player.ToggleManualTarget(senders[0]);
    }

    /// <summary>No one stops below a trap, and units only shoot while they aren't moving.</summary>
    private void Lead(SquadBehaviour squad, Vector2 place)
    {
        if (squad.Order.Delay is { } delay && delay.Gate != null) return; // it waits for a trap, and goes on by itself
        var here = squad.Transform.Position.ToVector2();
        if (Array.Find(passages, passage => Vector2.Distance(here, passage.Place) < AtTrap) is { } near)
        {
            if (!squad.IsMoving()) squad.ChangeSquadPosition(near.FindNearerEnd(here), showFeedback: false);
            return;
        }
        var (from, to) = (FindPart(here), FindPart(place));
        if (from == passages.Length && place == last && IsFree("CheckpointFinal")) // half a minute is left
        {
            if (HasToGo(squad, last, AtLast)) squad.ChangeSquadPosition(last, showFeedback: false);
            return;
        }
        var range = squad.GetEffectiveRange();
        if (!isResting && FindWayTo(here, Sender) is { } way && FindPart(way) == from && SceneGround.Current.Contains(way, AreaMask.Walkable))
        {
            if (!squad.IsMoving()) squad.ChangeSquadPosition(way, showFeedback: false);
            return;
        }
        if (StepsBack(squad))
        {
            var refuge = FindRefuge(here, from);
            if (HasToGo(squad, refuge, Waiting)) squad.ChangeSquadPosition(refuge, showFeedback: false);
            return;
        }
        if (FindEnemies(here, range).Exists(enemy => squad.CanReach(enemy) && Utils.IsInRange(here, enemy.GetPosition(), range))
            || isResting && place != home && from > 0)
        {
            if (squad.IsMoving()) squad.StopSquad();
            return;
        }
        if (from != to)
        {
            var passage = passages[Math.Min(from, to)];
            var (first, second) = from < to ? (passage.Before, passage.Behind) : (passage.Behind, passage.Before);
            place = passage.IsSafe && AreTogether(first, from) ? second : first;
        }
        if (IsAhead(here, place, from))
        {
            if (squad.IsMoving()) squad.StopSquad();
        }
        else if (HasToGo(squad, place, Waiting)) squad.ChangeSquadPosition(place, showFeedback: false);
    }

    /// <summary>A squad that is hurt recovers before it goes on.</summary>
    private bool StepsBack(SquadBehaviour squad)
    {
        var health = HealthOf([squad]);
        if (health < Weak) hurt.Add(squad);
        else if (health > Healed) hurt.Remove(squad);
        return hurt.Contains(squad);
    }

    /// <summary>The nearest towers on the same part of the stairs, or its beginning.</summary>
    private Vector2 FindRefuge(Vector2 here, int part) => part switch
    {
        0 when IsOurs("Checkpoint1") && here.Y > Below => Beside("Checkpoint1"),
        0 => home,
        1 when IsOurs("Checkpoint3") => Beside("Checkpoint3"),
        _ => passages[part - 1].Behind,
    };

    /// <summary>Nobody runs far ahead of the others.</summary>
    private bool IsAhead(Vector2 here, Vector2 place, int part)
    {
        var left = Vector2.Distance(here, place);
        return left > Ahead && Squads.Exists(other => !hurt.Contains(other) && !other.IsTeleporting && other.Transform.Position.ToVector2() is var there
            && FindPart(there) == part && Vector2.Distance(there, place) > left + Ahead && Vector2.Distance(there, here) < Company);
    }

    /// <summary>Checks all squads on that part of the stairs. No one waits for squads that are far away.</summary>
    private bool AreTogether(Vector2 place, int part) => !Squads.Exists(squad => squad.Transform.Position.ToVector2() is var here
        && FindPart(here) == part && Vector2.Distance(here, place) is > Waiting and < Company);

    /// <summary>The number of traps between the place and the bottom of the stairs.</summary>
    private int FindPart(Vector2 place) => place.Y switch
    {
        < Below => 0,
        < 0 => place.X > passages[0].Place.X ? 0 : 1,
        < 480 => place.X < passages[1].Place.X ? 1 : 2,
        _ => place.X > passages[2].Place.X ? 2 : 3,
    };
}

/// <summary>Moves on as soon as possible, up to the last refinery.</summary>
[PlaysStage("Stage10", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Stage10Winner : Stage10Player
{
    public override bool Wins => true;
}

/// <summary>Takes all units along, opens the last bridge, and waits below it for something to happen.</summary>
[PlaysStage("Stage10", GameDifficulty.Normal)]
internal sealed class Stage10Loiterer : Stage10Player
{
    public override bool Wins => false;

    protected override bool CaresForHome => false;

    protected override Vector2 LastPlace => new(10, 700);
}
