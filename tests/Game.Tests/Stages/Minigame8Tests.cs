using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Minigame8Tests : SceneTest
{
    private const float Crossing = -100; // the middle switch is below, the refinery above

    private static readonly Vector2 home = new(0, 330);

    [Fact]
    public void Machines_that_drive_the_player_from_the_middle_switch_go_home_even_if_they_take_it()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        foreach (var side in (string[])["SwitchLeft", "SwitchRight"]) SceneObject.Find(side)!.Get<CapturableScript>()!.CaptureForSoldiers();
        foreach (var door in (string[])["Door left", "Door right"]) SceneObject.Find(door)!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(5);
        var middle = SceneObject.Find("SwitchCentral")!;
        var console = middle.Get<CapturableScript>()!;
        Assert.True(console.Enabled);
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "ArmyMarine");
        var home = squad.rallyPoint;
        squad.ForceRelocate(middle.Transform.Position.ToVector2());
        GameLoop.RunSeconds(12);
        Assert.InRange(console.captureCooldown.current, 3, 13);
        squad.ForceRelocate(home);
        GameLoop.RunSeconds(20);
        Assert.True(CountBelow() > 3);
        GameLoop.RunSeconds(90);
        Assert.NotEqual(Players.PLAYER_0, console.currentPlayer);
        Assert.True(console.IsCapturable());
        Assert.InRange(CountBelow(), 0, 8);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_squad_that_is_sent_across_a_closed_press_crosses_it_once_it_opens()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        var press = SceneObject.Find("PeripheralTrapPressLeft1")!;
        var trap = press.Get<PeripheralTrapScript>()!;
        var place = press.Transform.Position.ToVector2();
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "ArmyMarine");
        squad.ForceRelocate(place + new Vector2(0, 150));
        for (var i = 0; i < 400 && trap.CurrentState != PeripheralTrapScript.TrapState.ACTIVE; i++) GameLoop.RunSeconds(0.1f);
        GameLoop.RunSeconds(0.3f);
        squad.ChangeSquadPosition(place - new Vector2(0, 132), showFeedback: false);
        GameLoop.RunSeconds(12);
        Assert.All(squad.squadSlots, slot => Assert.True(slot.unit != null && slot.unit.Transform.Position.Y < place.Y - 60));
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_goal_counts_the_side_switches()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(2);
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(0);
        for (var thrown = 0; thrown <= 2; thrown++)
        {
            if (thrown > 0) SceneObject.Find(thrown == 1 ? "SwitchRight" : "SwitchLeft")!.Get<CapturableScript>()!.CaptureForSoldiers();
            if (thrown == 1) GameLoop.RunSeconds(1);
            if (thrown == 1) SceneObject.Find("SwitchRight")!.Get<CapturableScript>()!.Capture(Players.PLAYER_1); // its bridge stays
            GameLoop.RunSeconds(2);
            Assert.EndsWith($" {thrown}/2", Objective.FormatObjectiveDescriptionWithProgress(goal));
            Assert.Equal(thrown == 2, goal.IsDone);
        }
    }

    [Fact]
    public void Squads_in_a_corridor_have_ground_under_both_feet()
    {
        const float Left = -945, Right = -735, Foot = 10;
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().FindAll(static squad => squad is not HeroSquadBehaviour);
        foreach (var squad in squads)
        {
            foreach (var slot in squad.squadSlots) slot.unit!.GetTargetable()!.CanBeTarget = false;
            squad.ChangeSquadPosition(SceneObject.Find("SwitchLeft")!.Transform.Position.ToVector2(), showFeedback: false);
        }
        var seen = 0;
        for (var time = 0f; time < 60; time += 0.5f)
        {
            GameLoop.RunSeconds(0.5f);
            foreach (var slot in squads.SelectMany(static squad => squad.squadSlots))
            {
                if (slot.unit == null || slot.unit.Transform.Position is not { Y: > -370 and < 90 } place) continue;
                Assert.InRange(place.X, Left + Foot, Right - Foot);
                seen++;
            }
        }
        Assert.True(seen > 100);
        Assert.Empty(complaints);
    }

    /// <summary>Whenever a press closes on one side, the other side has the shorter way. That is no reason to turn around.</summary>
    [Fact]
    public void Squads_on_their_way_home_wait_at_lit_presses_and_never_turn_around()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        foreach (var door in (string[])["Door left", "Door right"]) SceneObject.Find(door)!.Get<SwitchableScript>()!.TurnOn();
        GameLoop.RunSeconds(5);
        var squads = UniqueGameObjects.GetWorld()!.GetSquads().FindAll(static squad => squad is not HeroSquadBehaviour);
        var soldiers = squads.Sum(static squad => squad.Count);
        foreach (var squad in squads)
        {
            squad.ForceRelocate(SceneObject.Find("SwitchCentral")!.Transform.Position.ToVector2());
            foreach (var slot in squad.squadSlots) slot.unit!.GetTargetable()!.CanBeTarget = false; // only the presses can kill them
        }
        GameLoop.RunSeconds(1);
        foreach (var squad in squads) squad.ChangeSquadPosition(home, showFeedback: false);
        var farthest = new float[squads.Count];
        for (var time = 0f; time < 80 && squads.Exists(static squad => !IsHome(squad)); time += 0.5f)
        {
            GameLoop.RunSeconds(0.5f);
            for (var i = 0; i < squads.Count; i++)
            {
                if (squads[i].Transform.Position.Y > -200) continue;
                var aside = MathF.Abs(squads[i].Transform.Position.X);
                Assert.True(aside > farthest[i] - 100, $"{squads[i].squadType} back to {aside} from {farthest[i]}");
                farthest[i] = Math.Max(farthest[i], aside);
            }
        }
        Assert.All(squads, static squad => Assert.True(IsHome(squad), $"{squad.squadType} at {squad.Transform.Position}"));
        Assert.Equal(soldiers, squads.Sum(CountLiving));
        Assert.Empty(complaints);
    }

    /// <summary>Only who holds it for most of a minute calls the last ones, and again in the next minute if he had to leave.</summary>
    [Fact]
    public void The_last_rush_sets_out_in_each_minute_that_soldiers_hold_the_middle_switch_and_never_for_machines()
    {
        var (middle, squad) = PlayToMiddle();
        var rush = SceneObject.Find("Last rush")!.Get<TriggerWithActions>()!;
        PutMachineAt(middle);
        GameLoop.RunSeconds(45);
        Assert.True(middle.GetCapturePlayer() == Players.PLAYER_1 && middle.GetCurrentCapture() > 0.67f);
        Assert.True(rush.Enabled);

        for (var minute = 0; minute < 2; minute++)
        {
            Send(squad, middle);
            GameLoop.RunSeconds(2);
            Assert.True(rush.Enabled);
            Assert.True(WaitFor(60, () =>
            {
                KillMachines(); // they would stop the clock
                return !rush.Enabled;
            }));
            Assert.NotEqual(Players.PLAYER_0, middle.currentPlayer);
            squad.ForceRelocate(home);
            GameLoop.RunSeconds(2);
        }
    }

    /// <summary>They are for the last seconds at the refinery. What is still waiting when the switch is thrown never comes.</summary>
    [Fact]
    public void All_of_the_last_rush_have_left_when_the_middle_switch_is_thrown()
    {
        var (middle, squad) = PlayToMiddle();
        GameLoop.RunSeconds(30); // until the doors have nobody else to send
        Send(squad, middle);
        Assert.True(WaitFor(65, () =>
        {
            KillMachines(); // they would stop the clock
            return middle.captureCooldown.current > 59;
        }));
        Assert.False(TriggerLogic.Current!.Get<StageWaves>()!.GetAttack("Last rush")!.IsSpawning);
    }

    [Fact]
    public void Machines_come_again_with_the_next_try()
    {
        var (middle, squad) = PlayToMiddle();
        Send(squad, middle);
        GameLoop.RunSeconds(12);
        squad.ForceRelocate(home);
        GameLoop.RunSeconds(28);
        KillMachines();
        Send(squad, middle);
        GameLoop.RunSeconds(2);
        Assert.True(SceneObject.Find("SpawnerExt2")!.Get<Spawner>()!.IsSpawning());
    }

    [Fact]
    public void A_machine_at_the_switch_that_was_held_does_not_stop_the_last_clock()
    {
        var (middle, _) = PlayToMiddle();
        middle.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        var machine = PutMachineAt(middle);
        GameLoop.RunSeconds(1.5);
        machine.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.NotNull(UniqueGameObjects.GetTimerView()!.GetTimer());
    }

    /// <summary>Both side switches are thrown. Nobody of the squad can fall.</summary>
    private (CapturableScript Middle, SquadBehaviour Squad) PlayToMiddle()
    {
        Play("Minigame8");
        GameLoop.RunSeconds(1);
        foreach (var side in (string[])["SwitchLeft", "SwitchRight"]) SceneObject.Find(side)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(5);
        var middle = SceneObject.Find("SwitchCentral")!.Get<CapturableScript>()!;
        Assert.True(middle.Enabled);
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().First(static squad => squad.squadType == "ArmyMarine");
        foreach (var slot in squad.squadSlots) slot.unit!.Get<HealthBehaviour>()!.invulnerable = true;
        return (middle, squad);
    }

    private static void Send(SquadBehaviour squad, CapturableScript console)
    {
        squad.ForceRelocate(console.Transform.Position.ToVector2());
        squad.ChangeSquadPosition(console.Transform.Position.ToVector2(), showFeedback: false);
    }

    private static void KillMachines()
    {
        foreach (var enemy in UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).ToList())
            if (enemy.targetType == TargetType.Unit) enemy.health!.Kill();
    }

    private static SceneObject PutMachineAt(CapturableScript console)
    {
        var machine = SceneObject.Find("SpawnerExt2")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("peripheral/slavebot", 0, 0) { pathIndex = Utils.NO_PATH })!;
        machine.Transform.Place(console.Transform.Position);
        return machine;
    }

    private static int CountLiving(SquadBehaviour squad) =>
        squad.squadSlots.Count(static slot => slot.unit != null && slot.unit.GetHealthComponent()!.IsAlive());

    private static bool IsHome(SquadBehaviour squad) => MathF.Abs(squad.Transform.Position.Y - home.Y) < 60;

    private static int CountBelow() =>
        UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1).Count(static unit => unit.IsAlive() && unit.GetPosition().Y < Crossing
            && MathF.Abs(unit.GetPosition().X) < 300);
}
