using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage9Tests : SceneTest
{
    /// <summary>The player can be anywhere, and has seconds to come back.</summary>
    [Fact]
    public void A_banner_says_that_the_machines_are_taking_the_console()
    {
        Play("Stage9");
        GameLoop.RunSeconds(5);
        var console = SceneObject.Find("EyeSwitch")!.Get<CapturableScript>()!;
        console.Enabled = true;
        console.Capture(Players.PLAYER_0);
        WaitFor(120, () => console.GetCapturePlayer() == Players.PLAYER_1);
        GameLoop.RunSeconds(2);
        Assert.Equal("The machines are taking it back!", SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView.descriptionText.Text);
    }

    [Fact]
    public void A_crawler_goes_to_the_nearest_tower_and_takes_only_its_site()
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

        var crawler = PoolManager.Spawn(Assets.LoadTemplate("peripheral/crawler")!)!;
        crawler.Transform.Place(sites[0].Transform.Position - new Vector3(50, 0, 0));
        WaitFor(40, () => sites[0].IsBlocked);
        GameLoop.RunSeconds(6); // until the tower is gone
        Assert.Equal(sites.Select((_, number) => number == 0), sites.Select(static site => site.IsBlocked));
        Assert.Equal(sites.Select((_, number) => number == 0), sites.Select(static site => site.IsEmpty));
        Assert.Empty(complaints);
    }
}
