using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Developer;

/// <summary>Runs through the next trap when it has just opened, as soon as more than one machine is after him. Not all of them arrive.</summary>
internal sealed class Mode05Winner : StagePlayer
{
    private const float Below = 130, Company = 200, SameStep = 450, Step = 200, AtTrap = 160, Healed = 0.8f, Look = 0.25f; // seconds, the last one
    private const int TooMany = 2;

    private static readonly string[] consoles = ["SwitchZero", "SwitchOne", "SwitchTwo", "SwitchLast"];

    private readonly TrapPassage[] passages =
    [
        new("TrapPress1", new(30, -230), new(-340, -235)), new("TrapPress2", new(50, 215), new(440, 240)), new("TrapFire1", new(430, 680), new(20, 700)),
    ];

    public override bool Wins => true;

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
        var nearest = passages.MinBy(passage => Vector2.Distance(here, passage.Place))!;
        var distance = Vector2.Distance(here, nearest.Place);
        if (distance < Below) return; // nobody stops there
        var pursuers = FindEnemies(here, Company).Count;
        if (pursuers >= TooMany && distance < SameStep && MathF.Abs(here.Y - nearest.Place.Y) < Below)
        {
            var isBefore = nearest.FindNearerEnd(here) == nearest.Before;
            Send(hero, nearest.IsSafe ? isBefore ? nearest.Behind : nearest.Before : isBefore ? nearest.Before : nearest.Behind);
            return;
        }
        if (pursuers > 0)
        {
            if (hero.IsMoving()) hero.StopSquad();
            return;
        }
        if (Health < Healed && distance > AtTrap) return; // he mends while nobody is there
        var next = Array.FindIndex(consoles, static console => SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0);
        if (next < 0) return;
        var goal = PlaceOf(consoles[next]) + new Vector2(0, -45);
        if (next > 0 && passages[next - 1] is var trap && MathF.Abs(here.Y - trap.Place.Y) < Step && trap.FindNearerEnd(here) == trap.Before && !trap.IsSafe)
            goal = trap.Before;
        Send(hero, goal);
    }

    private static void Send(SquadBehaviour hero, Vector2 place)
    {
        if (hero.rallyPoint != place || !hero.IsMoving() && Vector2.Distance(hero.Transform.Position.ToVector2(), place) > 40)
            hero.ChangeSquadPosition(place, showFeedback: false);
    }
}

/// <summary>Walks up the stairs as if there were no traps.</summary>
internal sealed class Mode05Blind : StagePlayer
{
    public override bool Wins => false;

    protected override IEnumerator<Wait> Play()
    {
        foreach (var console in (string[])["SwitchZero", "SwitchOne", "SwitchTwo", "SwitchLast"])
            while (SceneObject.Find(console)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0)
            {
                SendAll(PlaceOf(console) + new Vector2(0, -45), near: 40);
                yield return Wait.Seconds(1);
            }
    }
}
