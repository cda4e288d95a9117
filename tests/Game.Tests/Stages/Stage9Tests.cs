using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage9Tests : SceneTest
{
    private static NotificationViewScript Banner => SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView;

    private static bool IsAlarm => Banner.IsStaying && Banner.descriptionText.Text == "The machines are taking it back!";

    /// <summary>The player can be anywhere, and has seconds to come back.</summary>
    [Fact]
    public void A_banner_says_at_once_that_the_machines_are_taking_the_console()
    {
        var console = TakeConsole();
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("a", "b") { duration = 200 });
        WaitFor(120, () => console.GetCapturePlayer() == Players.PLAYER_1);
        GameLoop.RunSeconds(2);
        Assert.True(IsAlarm);
    }

    [Fact]
    public void Another_machine_that_stays_at_the_console_sounds_the_alarm_again()
    {
        var console = TakeConsole();
        GameLoop.RunSeconds(12); // until nobody talks about goals anymore
        var first = Send();
        GameLoop.RunSeconds(1);
        first.Get<HealthBehaviour>()!.ForceKill();
        Assert.True(WaitFor(3, () => console.GetCapturePlayer() != Players.PLAYER_1));
        Send();
        Assert.True(WaitFor(3, static () => !IsAlarm));
        Assert.True(WaitFor(6, static () => IsAlarm));

        SceneObject Send()
        {
            var machine = PoolManager.Spawn(Assets.LoadTemplate("peripheral/slavebot")!)!;
            machine.Transform.Place(console.Transform.Position);
            Assert.True(WaitFor(5, () => console.GetCapturePlayer() == Players.PLAYER_1));
            return machine;
        }
    }

    [Fact]
    public void Machines_that_go_on_after_a_fight_at_the_console_sound_the_alarm_again()
    {
        var console = TakeConsole();
        GameLoop.RunSeconds(12);
        var machine = PoolManager.Spawn(Assets.LoadTemplate("peripheral/slavebot")!)!;
        machine.Get<HealthBehaviour>()!.invulnerable = true;
        machine.Transform.Place(console.Transform.Position);
        Assert.True(WaitFor(5, static () => IsAlarm));
        GameLoop.RunSeconds(1);
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad is not HeroSquadBehaviour)!;
        squad.ForceRelocate(console.Transform.Position.ToVector2());
        GameLoop.RunSeconds(10);
        Assert.False(IsAlarm);
        foreach (var slot in squad.squadSlots.ToList()) slot.unit!.GetHealthComponent()!.ForceKill();
        Assert.True(WaitFor(4, static () => IsAlarm));
    }

    /// <summary>Then the player can't do anything anymore.</summary>
    [Fact]
    public void No_flag_counts_down_while_the_eye_looks_at_those_who_have_lost()
    {
        var console = TakeConsole();
        SceneObject.Find("Crawler80")!.Get<TimeTrigger>()!.cooldown.current = 70;
        var flag = SceneObject.Find("Crawler80 comes")!.Get<TimeTriggerAssaultWarningScript>()!.indicator.Object;
        GameLoop.RunSeconds(0.5);
        Assert.True(flag.ActiveSelf);
        console.Capture(Players.PLAYER_1);
        GameLoop.RunSeconds(0.5);
        Assert.False(flag.ActiveSelf);
        Assert.True(WaitFor(30, static () => GameSceneScript.GetInstance().Outcome is { Successful: false }));
    }

    /// <summary>A raid on crystals that he doesn't have goes for others.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_flag_only_stands_where_somebody_will_come(bool hasUpperCrystals)
    {
        var console = TakeConsole();
        console.SetCapturable(false);
        if (hasUpperCrystals) SceneObject.Find("Checkpoint4")!.Get<CapturableScript>()!.Capture(Players.PLAYER_0);
        foreach (var raid in (string[])["Raid200", "Raid instead"])
            SceneObject.Find("Triggers")!.Child(raid)!.GetInChildren<TimeTrigger>()!.cooldown.current = 190;
        GameLoop.RunSeconds(0.5);
        Assert.Equal((hasUpperCrystals, !hasUpperCrystals), (IsSeen("Raid200 comes"), IsSeen("Raid instead comes")));

        static bool IsSeen(string flag) => SceneObject.Find(flag)!.Get<TimeTriggerAssaultWarningScript>()!.indicator.Object.ActiveSelf;
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)] // the second one finds the nearest site taken
    public void Each_crawler_goes_to_the_nearest_tower_and_takes_only_its_site(int crawlers)
    {
        Play("Stage9");
        GameLoop.RunSeconds(5);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var crystals = SceneObject.Find("Checkpoint1")!;
        crystals.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(3);
        player.energy!.SetCurrentEnergy(500);
        var sites = crystals.Get<CheckpointScript>()!.GetTowerHolders();
        foreach (var site in sites) Assert.NotNull(player.BuildTower(TowerType.MINIGUN, site));
        GameLoop.RunSeconds(3);

        for (var i = 1; i <= crawlers; i++)
        {
            var crawler = PoolManager.Spawn(Assets.LoadTemplate("peripheral/crawler")!)!;
            crawler.Transform.Place(sites[0].Transform.Position - new Vector3(50 * i, 0, 0));
            crawler.Get<HealthBehaviour>()!.invulnerable = true;
        }
        WaitFor(60, () => sites.Count(static site => site.IsBlocked) == crawlers);
        GameLoop.RunSeconds(6); // until the towers are gone
        Assert.True(sites[0].IsBlocked);
        Assert.Equal(crawlers, sites.Count(static site => site.IsBlocked));
        Assert.Equal(sites.Select(static site => site.IsBlocked), sites.Select(static site => site.IsEmpty));
        Assert.Empty(complaints);
    }

    private CapturableScript TakeConsole()
    {
        Play("Stage9");
        GameLoop.RunSeconds(5);
        var console = SceneObject.Find("EyeSwitch")!.Get<CapturableScript>()!;
        console.Enabled = true;
        console.Capture(Players.PLAYER_0);
        return console;
    }
}
