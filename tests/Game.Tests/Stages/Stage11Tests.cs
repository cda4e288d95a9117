using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage11Tests : SceneTest
{
    /// <summary>Squads can walk through the beams, and the hero can land beyond the bridges.</summary>
    [Theory]
    [InlineData("SwitchBarrierAreaOneOff", 1)]
    [InlineData("SwitchBridgeOne", 2)]
    [InlineData("SwitchCoreBottomRight", 3)]
    public void A_switch_that_is_thrown_early_ticks_off_all_goals_on_the_way_to_it(string console, int goal)
    {
        Play("Stage11");
        GameLoop.RunSeconds(2);
        SceneObject.Find(console)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(3); // a bridge takes a while
        Assert.Equal(goal, ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjectiveIndex());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData("SwitchBridgeOne SwitchBarrierAreaOneOff", "SwitchBridgeTwo", false)] // one bridge is enough
    [InlineData("SwitchBarrierAreaOneOff", "SwitchBridgeTwo", true)]
    [InlineData("SwitchCoreBottomRight", "SwitchCoreBottomLeft", true)]
    public void A_flag_stands_on_a_console_that_is_still_needed_whatever_was_thrown_before(string thrown, string console, bool isNeeded)
    {
        Play("Stage11");
        GameLoop.RunSeconds(2);
        foreach (var name in thrown.Split(' '))
        {
            SceneObject.Find(name)!.Get<CapturableScript>()!.CaptureForSoldiers();
            GameLoop.RunSeconds(3);
        }
        Assert.Equal(isNeeded, SceneObject.Find(console)!.Get<ConsoleMark>()!.Enabled);
    }

    /// <summary>The alarm has shut the door beside the console.</summary>
    [Fact]
    public void The_first_machines_that_come_for_a_console_take_a_door_that_is_open()
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        SceneObject.Find("SwitchCoreBottomLeft")!.Get<CapturableScript>()!.CaptureForSoldiers();
        Assert.True(WaitFor(13, static () => SceneObject.Find("DoorTop")!.Get<Spawner>()!.IsSpawning()));
    }

    [Theory]
    [InlineData("Stage11")]
    [InlineData("Mode06")]
    public void Machines_from_the_door_on_the_right_do_not_step_into_the_air(string scene)
    {
        Play(scene);
        GameLoop.RunSeconds(1);
        var machine = GameObjectExtensions.Find<Spawner>("DoorRight")!.SpawnUnit(new WaveSpawn("EnemyPeripheralSlavebot", 0, 0) { pathIndex = 1 })!;
        for (var i = 0; i < 40; i++)
        {
            GameLoop.RunSeconds(0.1);
            Assert.True(SceneGround.Current.Sample(machine.Transform.Position.ToVector2(), 0.5f, AreaMask.Walkable, out _));
        }
    }

    /// <summary>Those from the far door need longer than usual.</summary>
    [Fact]
    public void A_flag_warns_of_machines_until_they_are_at_the_console()
    {
        Play("Stage11");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchCoreBottomLeft")!;
        console.Get<CapturableScript>()!.CaptureForSoldiers();
        var place = console.Transform.Position.ToVector2();
        Assert.True(WaitFor(60, () => UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_1)
            .Exists(unit => unit.targetType == TargetType.Unit && Utils.IsInRange(place, unit.GetPosition(), 125))));
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.Contains(flags, flag => flag.IsShowing && flag.MarkedPlace == place);
    }
}
