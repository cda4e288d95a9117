using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Three switches, and three eyes that watch over them.</summary>
public sealed class Minigame16Tests : SceneTest
{
    [Fact]
    public void Both_lines_of_the_eyes_can_be_read_before_the_outcome_covers_them()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(4);
        SceneObject.Find("Bell")!.Get<TriggerEvent>()!.RaiseTriggerEvent();
        var bubble = SceneObject.FindFirst<UnitDialogAnimatorCanvas>()!;
        var label = bubble.dialog.Get<Label>()!;
        var seconds = new Dictionary<string, float>();
        for (var end = Time.Now + 20; GameSceneScript.GetInstance().Outcome == null; GameLoop.Run(1))
        {
            Assert.True(Time.Now < end);
            if (bubble.canvasGroup.Alpha > 0.9f) seconds[label.Text] = seconds.GetValueOrDefault(label.Text) + Time.Delta;
        }
        Assert.Equal(2, seconds.Count);
        Assert.All(seconds, static line => Assert.InRange(line.Value, ReadingTime.Of(line.Key) - 0.5f, 5));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Who_leaves_the_red_circle_is_safe_from_the_overseer_and_who_stays_is_hurt()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var place = SceneObject.Find("SwitchMid")!.Transform.Position.ToVector2();
        var (stays, leaves) = (GetSquad("MechaShellstorm"), GetSquad("ArmyMarine"));
        Send(stays, place + new Vector2(40, 0));
        Send(leaves, place - new Vector2(40, 0));
        SceneObject.Find("Last visit")!.Get<OverseerVisit>()!.LookIn();
        GameLoop.RunSeconds(1);
        Assert.NotNull(SceneObject.Find("Last sight"));
        leaves.ChangeSquadPosition(place - new Vector2(240, 60), showFeedback: false);
        GameLoop.RunSeconds(12);
        Assert.Null(SceneObject.Find("Last sight"));
        Assert.Null(SceneObject.Find("Overseer"));
        Assert.InRange(GetHealth(stays), 0, 0.7f);
        Assert.Equal(1, GetHealth(leaves));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_switch_stands_still_while_the_overseer_looks_at_it_even_if_somebody_stays()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchLeft")!.Get<CapturableScript>()!;
        var visit = SceneObject.Find("Visit on the left")!.Get<OverseerVisit>()!;
        Send(GetSquad("MechaShellstorm"), console.Transform.Position.ToVector2());
        GameLoop.RunSeconds(5);
        visit.Come();
        GameLoop.RunSeconds(1);
        var done = console.captureCooldown.current;
        Assert.InRange(done, 3, 7);
        GameLoop.RunSeconds(4);
        Assert.Equal(done, console.captureCooldown.current);
        Assert.False(TriggerLogicMinigame16.IsUndone(console));
        visit.Leave();
        GameLoop.RunSeconds(3);
        Assert.InRange(console.captureCooldown.current - done, 1, 3);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_switch_is_only_turned_back_while_a_machine_is_alone_there()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchRight")!.Get<CapturableScript>()!;
        var place = console.Transform.Position.ToVector2();
        var guardians = GetSquad("MasterGuardian");
        Send(guardians, place);
        Assert.False(WaitFor(4, () => TriggerLogicMinigame16.IsUndone(console)));
        Assert.True(console.PlayerHasCapture());
        Send(guardians, place - new Vector2(500, 300));
        Assert.False(WaitFor(2, () => TriggerLogicMinigame16.IsUndone(console)));
        var machine = SceneObject.Find("DoorRight")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("peripheral/slavebot", 0, 0) { pathIndex = Utils.NO_PATH })!;
        machine.Transform.Place(new Vector3(place, 0));
        Assert.True(WaitFor(1, () => TriggerLogicMinigame16.IsUndone(console)));
    }

    [Fact]
    public void The_panel_of_an_overseer_who_has_left_stays_away_when_the_hud_comes_back()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var banners = RectTransform.Of(SceneObject.Find("NotificationsView")!);
        var usual = banners.AnchoredPosition;
        var visit = SceneObject.Find("Visit on the left")!.Get<OverseerVisit>()!;
        visit.Come();
        GameLoop.RunSeconds(2);
        var panel = SceneObject.FindFirst<BossFightView>()!.Get<HudAnimationScript>()!;
        Assert.False(panel.IsHidden);
        visit.Leave();
        GameLoop.RunSeconds(1);
        UniqueGameObjects.GetGameHud()!.Hide(animate: true);
        GameLoop.RunSeconds(1);
        UniqueGameObjects.GetGameHud()!.Show();
        GameLoop.RunSeconds(1);
        Assert.True(panel.IsHidden);
        UniqueGameObjects.GetTimerView()!.StartTimer(new Accumulator { total = 60 });
        GameLoop.RunSeconds(1);
        Assert.Equal(usual, banners.AnchoredPosition);
    }

    [Fact]
    public void One_of_the_guardians_stays_at_the_switch_when_somebody_shoots_at_them()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchRight")!.Get<CapturableScript>()!;
        var place = console.Transform.Position.ToVector2();
        var guardians = GetSquad("MasterGuardian");
        Send(guardians, place);
        var machine = SceneObject.Find("DoorRight")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("peripheral/slavebot", 0, 0) { pathIndex = Utils.NO_PATH })!;
        machine.Get<HealthBehaviour>()!.currentHealth = 1e6f;
        machine.Transform.Place(new Vector3(place + new Vector2(170, 0), 0));
        var (isLeft, hasFought) = (false, false);
        for (var i = 0; i < 20; i++)
        {
            GameLoop.RunSeconds(0.5f);
            isLeft |= i > 4 && !console.IsHeldBy(Players.PLAYER_0);
            hasFought |= guardians.squadSlots.Exists(slot => Vector2.Distance(slot.unit!.Transform.Position.ToVector2(), place) > console.range);
        }
        Assert.True(hasFought);
        Assert.False(isLeft);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Machines_undo_only_a_little_of_what_was_done_at_a_switch()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        var console = SceneObject.Find("SwitchRight")!.Get<CapturableScript>()!;
        var place = console.Transform.Position.ToVector2();
        var guardians = GetSquad("MasterGuardian");
        Send(guardians, place);
        GameLoop.RunSeconds(20);
        var done = console.captureCooldown.current;
        Assert.InRange(done, 15, 21);
        Send(guardians, place - new Vector2(500, 300));
        var machine = SceneObject.Find("DoorRight")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("peripheral/slavebot", 0, 0) { pathIndex = Utils.NO_PATH })!;
        machine.Get<HealthBehaviour>()!.currentHealth = 1e6f;
        machine.Transform.Place(new Vector3(place, 0));
        GameLoop.RunSeconds(25);
        Assert.InRange(done - console.captureCooldown.current, 8, 11);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_clock_of_the_last_switch_stops_when_machines_throw_it_for_themselves()
    {
        var console = PlayToLastHour();
        var place = console.Transform.Position.ToVector2();
        var marines = GetSquad("ArmyMarine");
        Send(marines, place);
        GameLoop.RunSeconds(3);
        Assert.NotNull(UniqueGameObjects.GetTimerView()!.GetTimer());
        Send(marines, place - new Vector2(0, 500));
        PutMachineAt(console);
        GameLoop.RunSeconds(8);
        Assert.Null(UniqueGameObjects.GetTimerView()!.GetTimer());
    }

    /// <summary>Also if they have only touched it, and machines throw it for themselves.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_last_hour_begins_with_soldiers_at_the_last_switch(bool isTouched)
    {
        var console = PlayToLastHour();
        if (isTouched)
        {
            var (marines, place) = (GetSquad("ArmyMarine"), console.Transform.Position.ToVector2());
            Send(marines, place);
            GameLoop.RunSeconds(3);
            Send(marines, place - new Vector2(0, 500));
        }
        for (var i = 0; i < 3; i++) PutMachineAt(console);
        GameLoop.RunSeconds(20);
        Assert.True(console.capturePlayer == Players.PLAYER_1 && console.GetCurrentCapture() > 0.08f);
        Assert.True(SceneObject.Find("Five past")!.Get<TriggerWithActions>()!.Enabled);
    }

    private CapturableScript PlayToLastHour()
    {
        Play("Minigame16");
        GameLoop.RunSeconds(1);
        foreach (var side in (string[])["SwitchLeft", "SwitchRight"]) SceneObject.Find(side)!.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(1);
        return SceneObject.Find("SwitchMid")!.Get<CapturableScript>()!;
    }

    private static void PutMachineAt(CapturableScript console)
    {
        var machine = SceneObject.Find("DoorTop")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("peripheral/slavebot", 0, 0) { pathIndex = Utils.NO_PATH })!;
        machine.Get<HealthBehaviour>()!.currentHealth = 1e6f;
        machine.Transform.Place(console.Transform.Position);
    }

    private static SquadBehaviour GetSquad(string type) => UniqueGameObjects.GetWorld()!.GetSquads().First(squad => squad.squadType == type);

    private static void Send(SquadBehaviour squad, Vector2 place)
    {
        squad.ForceRelocate(place);
        squad.ChangeSquadPosition(place, showFeedback: false);
    }

    private static float GetHealth(SquadBehaviour squad) =>
        squad.squadSlots.Average(static slot => slot.unit == null ? 0 : slot.unit.Get<HealthBehaviour>()!.GetFactor());
}
