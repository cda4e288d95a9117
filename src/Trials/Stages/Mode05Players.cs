using Quellmarch.Battlefield;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>
/// Uses the traps: the hero stands behind one, so that his pursuers stop in it to reach him. At the last console, which takes long, he stays and uses
/// all he has, until the flag there announces too many.
/// </summary>
[PlaysStage("Mode05", GameDifficulty.Normal, GameDifficulty.Easy)]
internal sealed class Mode05Winner : StagePlayer
{
    private const float InTrap = 130, Sight = 350, SameStep = 150, AtEnd = 140, Healed = 0.7f, Hurt = 0.5f, Close = 0.85f;
    private const float Look = 0.25f, Patience = 8, LongPatience = 20; // seconds
    private const int TooMany = 2, Crowd = 6;
    private const float Last = 110, Beside = 130; // from the last console: where he captures it, and where a gun can land

    private static readonly Vector2 atConsole = new(0, -45);
    private static readonly string[] consoles = ["SwitchZero", "SwitchOne", "SwitchTwo", "SwitchLast"];

    private readonly TrapPassage[] passages =
    [
        new("TrapPress1", new(20, -230), new(-330, -275)), new("TrapPress2", new(60, 215), new(430, 205)), new("TrapFire1", new(410, 700), new(70, 700)),
        new("TrapFire2", new(-330, 710), new(-680, 700)),
    ];

    private bool isLastTrapUsed;
    private float health; // at the last look
    private float waited; // for how many seconds he has seen enemies that don't hurt him
    private float waitedAtLastTrap;
    private bool isHunting;

    public override bool Wins => true;

    /// <summary>Whether the flag at the last console is running down.</summary>
    private static bool IsWarned => SceneObject.Find("Second crowd")?.Get<TimeTrigger>() is { } flag && !flag.cooldown.IsEmpty() && !flag.cooldown.IsFull();

    protected override IEnumerator<Wait> Play()
    {
        while (true)
        {
            foreach (var passage in passages) passage.Look();
            if (Squads.Count > 0) Lead(Squads[0]);
            yield return Wait.Seconds(Look);
        }
    }

    private void Lead(SquadBehaviour hero)
    {
        var here = hero.Transform.Position.ToVector2();
        var isCrowded = passages[^1].IsSafe && FindEnemies(here, Sight).Count > (Health < Healed ? TooMany : Crowd); // the fire has to help
        if (IsWarned)
        {
            Pass(hero, passages[^1], passages[^1].Before);
            return;
        }
        if (Vector2.Distance(here, PlaceOf(consoles[^1])) < Last && !isCrowded)
        {
            Hold(hero, PlaceOf(consoles[^1]));
            return;
        }
        var trap = passages.MinBy(passage => Vector2.Distance(here, passage.Place))!;
        if (hero.IsMoving() && Vector2.Distance(here, trap.Place) < InTrap) return; // no one stops below a trap
        if (Fight(hero, here, trap)) return;
        if (Health < Healed) return; // he recovers while no one is there
        GoOn(hero, here, trap);
    }

    /// <summary>Attacks his pursuers, or lures them into the trap. False if nobody keeps him here.</summary>
    private bool Fight(SquadBehaviour hero, Vector2 here, TrapPassage trap)
    {
        var pursuers = FindEnemies(here, Sight);
        if (Health < health || pursuers.Count > TooMany) waited = 0;
        else if (pursuers.Count > 0) waited += Look;
        health = Health;
        isHunting = pursuers.Count is > 0 and <= TooMany && Health > Hurt && (isHunting || waited > Patience);
        if (isHunting && Vector2.Distance(here, trap.Place) < 2 * Sight)
        {
            Hunt(hero, trap, pursuers[0].GetPosition());
            return true;
        }
        if (pursuers.Count >= TooMany && MathF.Abs(here.Y - trap.Place.Y) < SameStep && Vector2.Distance(here, trap.Place) < Sight)
        {
            var middle = pursuers.Aggregate(Vector2.Zero, static (sum, enemy) => sum + enemy.GetPosition()) / pursuers.Count;
            Pass(hero, trap, trap.FindNearerEnd(middle) == trap.Before ? trap.Behind : trap.Before);
            isLastTrapUsed |= trap == passages[^1] && trap.FindNearerEnd(here) == trap.Behind && pursuers.Count > TooMany;
            return true;
        }
        if (pursuers.Exists(enemy => Reaches(hero, enemy.GetPosition())))
        {
            if (hero.IsMoving()) hero.StopSquad();
            return true;
        }
        var end = trap.FindNearerEnd(here);
        var isChased = pursuers.Count > 0 && trap.FindNearerEnd(pursuers[0].GetPosition()) != end;
        if (!isChased || trap.Waited >= Patience || Vector2.Distance(here, end) >= AtEnd) return false;
        trap.Waited += Look;
        Send(hero, end); // if more enemies are behind the first one, they have to come through the trap too
        return true;
    }

    /// <summary>To the next console, through the traps on the way there.</summary>
    private void GoOn(SquadBehaviour hero, Vector2 here, TrapPassage trap)
    {
        if (trap == passages[^1] && trap.FindNearerEnd(here) == trap.Behind && !isLastTrapUsed && waitedAtLastTrap < LongPatience)
        {
            waitedAtLastTrap += Look;
            Send(hero, trap.Behind); // the last console takes long, so his pursuers have to be crushed first
            return;
        }

        var next = Array.FindIndex(consoles, static console => SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0);
        if (next < 0) return;
        var isBehind = trap.FindNearerEnd(here) == trap.Behind;
        if (next > 0 && !isBehind && MathF.Abs(here.Y - trap.Place.Y) < SameStep) Pass(hero, trap, trap.Behind);
        else if (next == consoles.Length - 1 && isBehind && trap == passages[^2]) Send(hero, passages[^1].Before); // two traps guard the last one
        else if (next == 0 || isBehind && (trap == passages[next - 1] || trap == passages[^1])) Send(hero, PlaceOf(consoles[next]) + atConsole);
        else Send(hero, passages[next - 1].Before);
    }

    private void Hold(SquadBehaviour hero, Vector2 console)
    {
        Send(hero, console + atConsole);
        var enemies = FindEnemies(console, Sight);
        if (enemies.Count < TooMany) return;
        UseHeroPowers();
        ThrowGun(console + Vector2.Normalize(enemies[0].GetPosition() - console) * Beside);
    }

    private static bool Reaches(SquadBehaviour hero, Vector2 enemy) =>
        Utils.IsInRange(hero.Transform.Position.ToVector2(), enemy, Close * hero.GetEffectiveRange());

    /// <summary>Goes to enemies that don't follow him.</summary>
    private void Hunt(SquadBehaviour hero, TrapPassage trap, Vector2 enemy)
    {
        var here = hero.Transform.Position.ToVector2();
        if (Reaches(hero, enemy)) hero.StopSquad();
        else if (MathF.Abs(enemy.Y - trap.Place.Y) < SameStep && trap.FindNearerEnd(enemy) != trap.FindNearerEnd(here))
            Pass(hero, trap, trap.FindNearerEnd(enemy));
        else Send(hero, enemy);
    }

    /// <summary>Only crosses the trap when it has just opened.</summary>
    private void Pass(SquadBehaviour hero, TrapPassage trap, Vector2 end)
    {
        var near = trap.FindNearerEnd(hero.Transform.Position.ToVector2());
        Send(hero, near == end || trap.IsSafe ? end : near);
    }

    private void Send(SquadBehaviour hero, Vector2 place)
    {
        if (HasToGo(hero, place, near: 40)) hero.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Thinks that an open press is a quiet place.</summary>
[PlaysStage("Mode05", GameDifficulty.Normal)]
internal sealed class Mode05Sleeper : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        SendAll(PlaceOf("SwitchZero") + new Vector2(0, -45));
        while (SceneObject.Find("SwitchZero")!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0) yield return Wait.Seconds(1);
        while (true)
        {
            SendAll(PlaceOf("TrapPress1"), near: 40); // the bridge takes a while to come up
            yield return Wait.Seconds(1);
        }
    }
}
