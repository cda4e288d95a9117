using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Tinka's way through the archive.</summary>
public sealed class Minigame7Tests : SceneTest
{
    [Fact]
    public void A_squad_at_the_last_console_shuts_the_last_door()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(1);
        var door = GameObjectExtensions.Find<PeripheralDoorScript>("SpawnerExtBottom")!;
        Assert.Equal(PeripheralDoorScript.State.Opened, door.doorState);
        GameObjectExtensions.Find<CapturableScript>("PeripheralSwitch3")!.CaptureForSoldiers();
        GameLoop.RunSeconds(3);
        Assert.Equal(PeripheralDoorScript.State.Closed, door.doorState);
    }

    /// <summary>It can be there before the player, who needs the bridge.</summary>
    [Fact]
    public void A_bridge_stays_open_even_if_a_machine_has_touched_its_console_before()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(1);
        var console = GameObjectExtensions.Find<CapturableScript>("PeripheralSwitch1CapturableTrigger")!;
        var bridge = SceneObject.Find("Bridge 1")!.Get<SwitchableScript>()!;
        console.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(1);
        Assert.True(console.IsCapturable());
        console.CaptureForSoldiers();
        GameLoop.RunSeconds(5);
        Assert.Equal((SwitchState.TurnedOn, false), (bridge.state, console.IsCapturable()));
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(GameDifficulty.Easy)]
    [InlineData(GameDifficulty.Normal)]
    public void Her_first_switch_starts_the_same_clock_on_every_difficulty(GameDifficulty difficulty)
    {
        Play("Minigame7");
        GameQuality.GameDifficulty = difficulty;
        GameLoop.RunSeconds(1);
        var clock = UniqueGameObjects.GetTimerView()!;
        GameObjectExtensions.Find<CapturableScript>("TechnicianFirstSwitchCapturableTrigger")!.CaptureForSoldiers();
        GameLoop.RunSeconds(2);
        Assert.Null(clock.GetTimer());
        GameLoop.RunSeconds(2);
        Assert.Equal(210, clock.GetTimer()!.total);
    }

    /// <summary>The region that turns it on before is only on the southern way.</summary>
    [Fact]
    public void The_clock_marks_the_switch_of_the_bridge_to_the_last_room()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(1);
        GameObjectExtensions.Find<CapturableScript>("TechnicianFirstSwitchCapturableTrigger")!.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        Assert.True(GameObjectExtensions.Find<ConsoleMark>("PeripheralSwitch2CapturableTrigger")!.Enabled);
    }

    [Fact]
    public void Whoever_brings_Tinka_to_her_last_switch_first_is_told_that_a_clock_has_to_run()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(2);
        PlaceTinka("TechnicianVictorySwitchCapturableTrigger");
        var words = Localization.GetLocalizedString("MINIGAME_7_TOO_EARLY");
        Assert.True(WaitFor(15, () =>
        {
            var hints = new List<ContextPopupTextScript>();
            SceneObject.FindAll(hints);
            return hints.Exists(hint => hint.IsShowing && hint.description.GetText().Text == words);
        }));
    }

    [Fact]
    public void Tinka_stops_working_as_soon_as_she_leaves_a_switch()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(2);
        var idle = SceneObject.Find("Technician")!.Get<IdleBehaviour>()!;
        var rest = idle.GetIdleClip();
        PlaceTinka("TechnicianFirstSwitchCapturableTrigger");
        GameLoop.RunSeconds(12);
        Assert.NotEqual(rest, idle.GetIdleClip());
        PlaceTinka("SquadPositionAlien");
        GameLoop.RunSeconds(1);
        Assert.Equal(rest, idle.GetIdleClip());
    }

    [Fact]
    public void Nobody_promises_another_squad_where_none_can_be_called()
    {
        Play("Minigame7");
        GameLoop.RunSeconds(6);
        foreach (var slot in UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad.squadType == "MasterGuardian")!.squadSlots.ToArray())
            if (slot.unit != null) slot.unit.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(8); // the goal is announced first
        Assert.Equal("It was a good squad.", SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView.descriptionText.Text);
    }

    /// <summary>Nobody can hurt her there.</summary>
    private static void PlaceTinka(string at)
    {
        var tinka = SceneObject.Find("Technician")!;
        tinka.Get<HealthBehaviour>()!.invulnerable = true;
        var squad = (HeroSquadBehaviour)tinka.Get<SquadMemberBehaviour>()!.Squad!;
        squad.ForceRelocate(SceneObject.Find(at)!.Transform.Position.ToVector2());
    }
}
