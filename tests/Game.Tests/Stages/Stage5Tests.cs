using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage5Tests : SceneTest
{
    private static TriggerLogicCampaign Director => (TriggerLogicCampaign)TriggerLogic.Current!;

    private static int Goal => Director.MissionsManager.GetMainMission().GetCurrentObjectiveIndex();

    [Fact]
    public void The_door_waits_until_the_player_has_thrown_both_switches()
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        foreach (var (lever, player, goal) in ((string, string, int)[])
            [("ArmySwitch1", Players.PLAYER_1, 1), ("ArmySwitch1", Players.PLAYER_0, 2), ("ArmySwitch1", Players.PLAYER_0, 2), ("ArmySwitch2", Players.PLAYER_0, 3)])
        {
            Find<CapturableScript>(lever).Capture(player);
            Assert.Equal((goal, goal == 3), (Goal, Find<Trigger>("AreaTriggerPath1").Enabled));
            Assert.True(HasFlag(goal)); // a click on the goal's banner leads there
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hero_in_orbit_springs_no_ambush(bool isCalledHome)
    {
        Begin();
        var squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
        squad.ForceRelocate(new Vector2(-600, 230));
        GameLoop.RunSeconds(3);
        if (isCalledHome) squad.Recall();
        else squad.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        foreach (var place in (string[])["Checkpoint0", "ArmySwitch1", "ArmySwitch2"]) Find<CapturableScript>(place).Capture(Players.PLAYER_0);
        Assert.True(Find<Trigger>("AreaTriggerPath1").Enabled);
        GameLoop.RunSeconds(6);
        Assert.NotNull(SceneObject.Find("BigObstacle1"));
    }

    [Fact]
    public void Whoever_flies_over_the_doors_sets_nothing_off_behind_them_until_the_first_is_open()
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        var flyer = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        Fly(isOpen: false);
        foreach (var lever in (string[])["ArmySwitch1", "ArmySwitch2"]) Find<CapturableScript>(lever).Capture(Players.PLAYER_0);
        Fly(isOpen: false);
        flyer.ForceRelocate(new(-300, 230)); // whoever is behind the first door can open it, too
        GameLoop.RunSeconds(5);
        Fly(isOpen: true);

        void Fly(bool isOpen)
        {
            foreach (var place in (Vector2[])[new(400, -80), new(430, 300), new(100, 300)])
            {
                flyer.ForceRelocate(place);
                GameLoop.RunSeconds(1);
            }
            foreach (var name in (string[])["AreaTriggerPath2", "AreaTrigger0", "AreaTrigger7"])
                Assert.Equal((name, isOpen), (name, SceneObject.Find("Triggers")!.Child(name)!.Get<TriggerEvent>()!.WasTriggered()));
        }
    }

    /// <summary>They would stand in the middle of the explosion.</summary>
    [Fact]
    public void Flags_leave_before_the_view_goes_to_what_explodes_there()
    {
        Begin();
        foreach (var lever in (string[])["ArmySwitch1", "ArmySwitch2"]) Find<CapturableScript>(lever).Capture(Players.PLAYER_0);
        Assert.True(HasFlag(3));
        Find<TriggerEvent>("AreaTriggerPath1").RaiseTriggerEvent();
        GameLoop.RunSeconds(1.5);
        Assert.False(HasFlag(3));
        Find<TriggerEvent>("AreaTriggerPath2").RaiseTriggerEvent();
        Assert.True(HasFlag(5));
        Find<CapturableScript>("ArmySwitchFinal").Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(0.5);
        Assert.False(HasFlag(5));
    }

    [Fact]
    public void The_alarm_at_the_button_does_not_wait_for_other_banners()
    {
        Begin();
        Find<ArmyFinalSwitch>("ArmySwitchFinal").InitSwitch();
        GameLoop.RunSeconds(3);
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("a", "b") { duration = 30 });
        var runner = PoolManager.Spawn(Assets.LoadTemplate("fellwright/vilerunner")!)!;
        runner.Transform.Place(SceneObject.Find("ArmySwitchFinal")!.Transform.Position);
        var banner = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;
        Assert.True(WaitFor(5, () => banner.IsStaying && banner.titleText.Text == Localization.GetLocalizedString("STAGE_5_ALARM_TITLE")));
        runner.Get<HealthBehaviour>()!.ForceKill();
        Assert.True(WaitFor(3, () => !banner.IsStaying || banner.titleText.Text == "a"));
    }

    [Fact]
    public void The_alarm_at_the_button_ends_with_the_last_insect_there()
    {
        Begin();
        Find<ArmyFinalSwitch>("ArmySwitchFinal").InitSwitch();
        GameLoop.RunSeconds(3);
        var (button, alarm) = (Find<CapturableScript>("ArmySwitchFinal"), UniqueGameObjects.GetHudAlertView()!.defeatConditionAlertAnimator);
        var runner = PoolManager.Spawn(Assets.LoadTemplate("fellwright/vilerunner")!)!;
        runner.Transform.Place(button.Transform.Position);
        Assert.True(WaitFor(5, () => alarm.IsPlaying("DefeatConditionAlert")));
        button.captureCooldown.current = 30;
        runner.Get<HealthBehaviour>()!.ForceKill();
        GameLoop.RunSeconds(2);
        Assert.False(WaitFor(4, () => alarm.IsPlaying("DefeatConditionAlert")));
        Assert.True(button.PlayerHasCapture());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_hammergrub_is_only_announced_to_those_who_have_a_refinery(bool hasRefinery)
    {
        Begin();
        Find<CapturableScript>("Checkpoint0").Capture(Players.PLAYER_0);
        GameLoop.RunSeconds(2);
        if (!hasRefinery) Find<CheckpointScript>("Checkpoint0").GetStructure()!.Get<HealthBehaviour>()!.ForceKill();
        GameLoop.RunSeconds(0.5);
        Find<CapturableScript>("ArmySwitch1").Capture(Players.PLAYER_0);
        Assert.Equal(hasRefinery, WaitFor(2, static () => SceneObject.FindFirst<ContextPopupTextScript>() is { IsShowing: true }));
    }

    [Fact]
    public void A_nest_answers_its_first_wound_together_with_its_partner_if_that_one_stands()
    {
        Begin();
        var sent = new List<string>();
        foreach (var name in (string[])["Spawner3", "Spawner4", "Spawner7", "Spawner8"])
            Find<Spawner>(name).EventPackInstanceSpawnStarted.Add((spawner, _) => sent.Add(spawner.Object.Name));
        Find<HealthBehaviour>("Spawner8").ForceKill();
        foreach (var name in (string[])["Spawner3", "Spawner3", "Spawner7"]) Find<HealthBehaviour>(name).doDamage(new DamageData { damage = 10 });
        Assert.Equal(["Spawner3", "Spawner4", "Spawner7"], sent);
    }

    /// <summary>They are only shot at when they are marked, and no other stage has any.</summary>
    [Fact]
    public void The_award_for_jellyfish_can_be_won()
    {
        Begin();
        var medal = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_BOTHER_JELLYFISHES)!;
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var floaters = new List<FellwrightFloaterScript>();
        SceneObject.FindAll(floaters);
        foreach (var floater in floaters)
        {
            var target = floater.Get<TargetableBehaviour>()!;
            var shooters = player.SpawnSquad(SquadType.ARMY_RANGER, target.GetPosition())!;
            player.ToggleManualTarget(target);
            WaitFor(20, () => !target.IsAlive());
            player.RecallSquad(shooters);
        }
        Assert.True(medal.IsCompleted());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)] // too many others are on the field
    public void The_swarm_takes_the_button_when_the_player_has_lost_everybody(bool canCome)
    {
        Begin();
        if (!canCome) SceneObject.Find("SpawnerExt3")!.DestroyNow();
        var button = Find<CapturableScript>("ArmySwitchFinal");
        Find<ArmyFinalSwitch>("ArmySwitchFinal").InitSwitch();
        var soldiers = UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0).ToArray();
        foreach (var soldier in soldiers) soldier.Transform.Place(button.Transform.Position);
        GameLoop.RunSeconds(8); // they have pressed it for longer than the swarm will need
        Assert.Equal(Players.PLAYER_0, button.GetCapturePlayer());
        foreach (var unit in soldiers)
            if (unit.health != null) unit.health.ForceKill();
        GameLoop.RunSeconds(1);
        Assert.True(UniqueGameObjects.GetInputBlocker()!.IsBlocked()); // a hero in orbit could land at the button
        WaitFor(40, static () => GameSceneScript.GetInstance().Outcome != null);
        Assert.False(GameSceneScript.GetInstance().Outcome?.Successful);
    }

    [Fact]
    public void Whoever_presses_the_button_first_has_decided_the_stage()
    {
        Begin();
        var button = Find<CapturableScript>("ArmySwitchFinal");
        button.Capture(Players.PLAYER_0);
        button.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(15);
        Assert.True(GameSceneScript.GetInstance().Outcome?.Successful);
        Assert.NotNull(SceneObject.Find("Rock1"));
    }

    private static bool HasFlag(int goal)
    {
        var flags = new List<ObjectiveIndicatorScript>();
        SceneObject.FindAll(flags);
        return flags.Exists(flag => flag.IsFor(Director.MissionsManager.GetMainMission().GetObjective(goal)));
    }

    private static T Find<T>(string name) where T : class => SceneObject.Find(name)!.Get<T>()!;

    private void Begin()
    {
        Play("Stage5");
        GameLoop.RunSeconds(9.5); // they have landed
    }
}
