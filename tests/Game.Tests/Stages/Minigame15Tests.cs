using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Pilots between doors, two of which have a switch.</summary>
public sealed class Minigame15Tests : SceneTest
{
    [Theory]
    [InlineData("SwitchMid", "DoorBottomLeft")]
    [InlineData("SwitchTop", "DoorTopRight")]
    public void Somebody_comes_out_of_a_door_that_machines_have_opened_again(string console, string door)
    {
        Play("Minigame15");
        GameLoop.RunSeconds(4);
        Find(console).CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Find(console).Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(1);
        Assert.True(SceneObject.Find(door)!.GetInChildren<Spawner>()!.IsSpawning());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Nobody_is_sent_to_the_upper_switch_when_the_factory_beside_it_has_fallen()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(2);
        var director = (TriggerLogicMinigame15)TriggerLogic.Current!;
        Find("SwitchTop").CaptureForSoldiers();
        GameObjectExtensions.Find<HealthBehaviour>("SpawnerBottomRight")!.Kill();
        GameLoop.RunSeconds(6);
        director.WarnOfTop();
        GameLoop.RunSeconds(0.5);
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.DoesNotContain(flags, static flag => flag.IsShowing && flag.MarkedPlace == Find("SwitchTop").Transform.Position.ToVector2());
    }

    [Fact]
    public void The_flag_of_the_last_raid_on_the_upper_switch_stays_until_machines_are_there()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(12);
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var squad in world.GetSquads()) squad.ForceRelocate(new(-590, -300));
        foreach (var console in (string[])["SwitchMid", "SwitchTop"]) Find(console).CaptureForSoldiers();
        TriggerProcessorScript.GetTriggerProcessor()!.GetEvent("Second raid on the middle switch")!.RaiseTriggerEvent();
        GameLoop.RunSeconds(4);
        TriggerProcessorScript.GetTriggerProcessor()!.GetEvent("Second raid on the top switch")!.RaiseTriggerEvent();
        var place = Find("SwitchTop").Transform.Position.ToVector2();
        Assert.True(WaitFor(40, () => world.GetPlayerUnits(Players.PLAYER_1).Exists(machine => Utils.IsInRange(place, machine.GetPosition(), 150))));
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        Assert.Contains(flags, flag => flag.IsShowing && flag.MarkedPlace == place);
    }

    [Fact]
    public void What_somebody_has_begun_at_a_switch_is_given_up_when_nobody_can_throw_it_anymore()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(2);
        var console = Find("SwitchMid");
        UniqueGameObjects.GetWorld()!.GetSquads()[0].ForceRelocate(console.Transform.Position.ToVector2());
        GameLoop.RunSeconds(3);
        Assert.True(console.IsCapturing());
        console.Close();
        Assert.False(console.IsCapturing());
    }

    [Theory]
    [InlineData(Players.PLAYER_0, true)]
    [InlineData(Players.PLAYER_1, false)]
    public void The_alarm_of_the_base_is_for_the_players_own(string owner, bool isWatched)
    {
        Play("Minigame15");
        GameLoop.RunSeconds(2);
        Find("CheckpointLarge").Capture(owner);
        GameLoop.RunSeconds(5);
        Assert.Equal(isWatched, !((TriggerLogicMinigame15)TriggerLogic.Current!).AlarmedHealths.IsEmpty);
    }

    [Fact]
    public void If_the_pilot_who_calls_the_mecha_falls_the_other_one_does()
    {
        Play("Minigame15");
        GameLoop.RunSeconds(2);
        ((TriggerLogicMinigame15)TriggerLogic.Current!).EnableMechsForPilots();
        GameLoop.RunSeconds(0.3);
        var world = UniqueGameObjects.GetWorld()!;
        foreach (var squad in world.GetSquads().ToList()) squad.squadSlots[0].unit!.GetHealthComponent()!.ForceKill();
        Assert.True(WaitFor(8, () => world.GetSquads().Exists(static squad => squad.Object.Name.Contains("MechaBrawler"))));
    }

    private static CapturableScript Find(string name) => SceneObject.Find(name)!.Get<CapturableScript>()!;
}
