using Quellmarch.Developer;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The consequences when a base or Old Grumble himself falls at the wrong moment.</summary>
public sealed class Stage8Tests : SceneTest
{
    private static TriggerLogicStage8 Stage => (TriggerLogicStage8)TriggerLogic.Current!;

    private static FellwrightBossControllerImplementation Boss => Stage.bossControllerObject.Get<FellwrightBossControllerImplementation>()!;

    private static bool HasCome => Stage.bossControllerObject.ActiveSelf;

    [Fact]
    public void He_waits_until_a_lost_base_is_taken_again()
    {
        Play("Stage8");
        GameLoop.RunSeconds(2);
        Break("Checkpoint2");
        GameLoop.RunSeconds(1);
        Take("Checkpoint1");
        Take("Checkpoint2");
        GameLoop.RunSeconds(5); // until there is a refinery
        Break("Checkpoint2");
        GameLoop.RunSeconds(1);
        Stage.PreBossPackDeath = true;
        GameLoop.RunSeconds(12);
        var goals = Stage.MissionsManager.GetMainMission();
        Assert.Equal((false, 0, 2), (HasCome, goals.GetCurrentObjectiveIndex(), goals.GetCurrentObjective().CurrentProgress));
        Take("Checkpoint2");
        Assert.True(WaitFor(60, static () => HasCome));
        Assert.Equal(1, goals.GetCurrentObjectiveIndex());
    }

    [Fact]
    public void He_goes_on_two_seconds_after_the_base_beside_him_has_fallen()
    {
        CallHim();
        GameLoop.RunSeconds(4); // until he is up
        Break("Checkpoint2");
        GameLoop.RunSeconds(1.5);
        Assert.Equal(0, Stage.CurrentLocation);
        GameLoop.RunSeconds(5);
        Assert.Equal(1, Stage.CurrentLocation);
    }

    [Fact]
    public void The_warning_of_his_blast_stays_until_he_blasts()
    {
        CallHim();
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        var warning = Localization.GetLocalizedString("NOTICE_GRUMBLE_NEXT_TITLE");
        Boss.ForceBlast(12);
        WaitFor(20, IsWarned);
        GameLoop.RunSeconds(8);
        Assert.True(IsWarned());
        Assert.Equal(2, banner.descriptionText.Layout.LineCount);
        WaitFor(20, static () => Stage.CurrentLocation != 0);
        GameLoop.RunSeconds(2);
        Assert.False(IsWarned());

        bool IsWarned() => banner.IsActive && banner.titleText.Text == warning;
    }

    [Fact]
    public void Whoever_falls_first_has_decided_the_stage()
    {
        CallHim();
        Boss.Health.Kill();
        Break("Checkpoint0");
        GameLoop.RunSeconds(20);
        Assert.True(GameSceneScript.GetInstance().Outcome?.Successful);
        Assert.Empty(complaints);
    }

    [Fact]
    public void At_home_he_charges_his_last_blast_when_he_comes_up_for_the_third_time()
    {
        CallHim();
        for (var place = 1; place < 3; place++)
        {
            Boss.ForceBlast(1);
            Assert.True(WaitFor(60, () => Boss.CurrentLocation == place && Boss.CurrentState == FellwrightBossStates.Attacking));
        }
        Assert.Null(Clock);
        for (var i = 0; i < 2; i++)
        {
            Boss.EnterHiddenState();
            Assert.True(WaitFor(20, static () => Boss.CurrentState == FellwrightBossStates.Attacking));
        }
        Assert.True(WaitFor(10, static () => Clock != null));
        GameLoop.RunSeconds(2);
        var left = Clock!.total - Clock.current;
        GameLoop.RunSeconds(left - 1);
        Assert.Equal(2, Stage.CurrentLocation);
        GameLoop.RunSeconds(3);
        Assert.Equal(3, Stage.CurrentLocation);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_blast_does_not_take_the_view_away_from_the_lost_main_base()
    {
        CallHim();
        Break("Checkpoint0");
        GameLoop.RunSeconds(0.5);
        var view = UniqueGameObjects.GetScrollManager()!;
        var home = view.Destination;
        Stage.OnLocationDestroyed(Boss);
        Assert.Equal(home, view.Destination);
    }

    /// <summary>Somebody who took the east first comes there late.</summary>
    [Fact]
    public void His_song_stays_when_somebody_first_takes_the_road_to_the_north()
    {
        Play("Stage8");
        GameLoop.RunSeconds(2);
        Stage.MissionsManager.GetMainMission().MarkObjectiveDone(0); // he comes
        var road = SceneObject.Find("Triggers")!.Child("AreaTrigger1")!.Get<TriggerEvent>()!;
        road.RaiseTriggerEvent();
        Assert.False(road.WasTriggered());
    }

    [Fact]
    public void The_first_shot_at_an_enemy_base_starts_the_song_of_battle()
    {
        Play("Stage8");
        GameLoop.RunSeconds(2);
        PointAt("Checkpoint1").GetStructure()!.Get<HealthBehaviour>()!.doDamage(new DamageData { damage = 1 });
        GameLoop.RunSeconds(0.5);
        Assert.True(SceneObject.Find("Triggers")!.Child("AreaTrigger1")!.Get<TriggerEvent>()!.WasTriggered());
    }

    private static Accumulator? Clock => UniqueGameObjects.GetTimerView()!.GetTimer();

    private static CheckpointScript PointAt(string name) => SceneObject.Find(name)!.Get<CheckpointScript>()!;

    private static void Take(string checkpoint) => PointAt(checkpoint).GetCapturableScript()!.Capture(Players.PLAYER_0);

    private static void Break(string checkpoint) => PointAt(checkpoint).GetStructure()!.Get<HealthBehaviour>()!.ForceKill();

    private void CallHim()
    {
        Play("Stage8");
        GameLoop.RunSeconds(2);
        new SceneObject("Shortcut").Add<BossStartFightShortcutLogic>().SkipToBossActivation();
        Assert.True(WaitFor(60, static () => HasCome));
        GameLoop.RunSeconds(2);
    }
}
