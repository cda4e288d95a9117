using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>Two banks and a chasm.</summary>
public sealed class Minigame11Tests : SceneTest
{
    [Fact]
    public void A_factory_that_machines_have_rebuilt_has_to_fall_again()
    {
        Play("Minigame11");
        GameLoop.RunSeconds(1);
        var first = GameObjectExtensions.Find<HealthBehaviour>("Spawner1")!;
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(0);
        first.Kill();
        GameLoop.RunSeconds(1);
        SceneObject.FindFirst<PeripheralStructureRemainsScript>()!.StartRespawning();
        GameLoop.RunSeconds(2);
        Assert.True(first.Object.ActiveInScene && first.IsAlive());
        foreach (var other in (string[])["Spawner2", "Spawner3"]) GameObjectExtensions.Find<HealthBehaviour>(other)!.Kill();
        GameLoop.RunSeconds(1);
        Assert.False(goal.IsDone);
        first.Kill();
        GameLoop.RunSeconds(1);
        Assert.True(goal.IsDone);
    }

    [Fact]
    public void The_last_doors_wait_for_the_bridge_even_if_the_hero_flies()
    {
        Play("Minigame11");
        GameLoop.RunSeconds(2);
        SceneObject.FindFirst<HeroSquadBehaviour>()!.GetHeroUnit()!.Transform.Place(SceneObject.Find("Last doors")!.Transform.Position);
        GameLoop.RunSeconds(2);
        Assert.False(SceneObject.Find("All doors")!.Get<TimeTrigger>()!.Enabled);
    }

    [Fact]
    public void A_click_on_the_banner_of_the_bridge_leads_to_its_switch()
    {
        Play("Minigame11");
        GameLoop.RunSeconds(2);
        foreach (var factory in (string[])["Spawner1", "Spawner2", "Spawner3"]) GameObjectExtensions.Find<HealthBehaviour>(factory)!.Kill();
        GameLoop.RunSeconds(1);
        var goal = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetObjective(1);
        var link = SceneObject.FindFirst<NotificationsViewScript>()!.currentNotificationView.Get<BannerLinkScript>()!;
        link.Offer(new Notification("A", "") { objective = goal });
        GameLoop.RunSeconds(2);
        Assert.True(link.arrow.ActiveSelf);
    }
}
