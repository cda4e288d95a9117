using Quellmarch.Engine.Ground;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>A hero, a walking turret, and snipers.</summary>
public sealed class Minigame10Tests : SceneTest
{
    [Fact]
    public void It_is_lost_when_both_have_fallen()
    {
        Play("Minigame10");
        GameLoop.RunSeconds(5);
        SceneObject.FindFirst<PowerDropgunScript>()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(4);
        Assert.False(GenericLogic.IsGameFinished);
        SceneObject.FindFirst<HeroSquadBehaviour>()!.GetHeroUnit()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(4);
        Assert.True(GenericLogic.IsGameFinished);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_sniper_stays_in_sight_after_he_has_lost_his_target()
    {
        Play("Minigame10");
        GameLoop.RunSeconds(5);
        var (hero, sniper) = (SceneObject.FindFirst<HeroSquadBehaviour>()!, SceneObject.Find("Supressor1")!.Get<TargetableBehaviour>()!.Visible!);
        Assert.False(sniper.IsVisible());
        hero.GetHeroUnit()!.Transform.SetPosition2(new(-300, -620)); // in the open
        GameLoop.RunSeconds(6);
        Assert.True(sniper.IsVisible());
        hero.GetHeroUnit()!.Transform.SetPosition2(new(-1000, -500));
        GameLoop.RunSeconds(8);
        Assert.True(sniper.IsVisible());
    }

    [Fact]
    public void Only_the_turret_gets_through_the_armor_of_snipers()
    {
        Play("Minigame10");
        GameLoop.RunSeconds(5);
        var sniper = SceneObject.Find("Supressor1")!.Get<HealthBehaviour>()!;
        SceneObject.FindFirst<HeroSquadBehaviour>()!.GetHeroUnit()!.Transform.SetPosition2(new(20, -600));
        GameLoop.RunSeconds(6);
        Assert.InRange(sniper.GetFactor(), 0.7f, 0.99f);
        SceneObject.FindFirst<PowerDropgunScript>()!.Transform.SetPosition2(new(20, -640));
        GameLoop.RunSeconds(5);
        Assert.False(sniper.IsAlive());
    }

    [Fact]
    public void A_falling_barrier_repairs_the_turret_or_brings_a_new_one()
    {
        Play("Minigame10");
        GameLoop.RunSeconds(5);
        var turret = SceneObject.FindFirst<PowerDropgunScript>()!.Get<HealthBehaviour>()!;
        turret.SetFactor(0.5f);
        SceneObject.Find("Barrier1")!.Get<PeripheralBarrierScript>()!.TurnOff();
        GameLoop.RunSeconds(1);
        Assert.True(turret.IsFull());
        turret.Kill();
        GameLoop.RunSeconds(1);
        Assert.Null(SceneObject.FindFirst<PowerDropgunScript>());
        SceneObject.Find("Barrier2")!.Get<PeripheralBarrierScript>()!.TurnOff();
        GameLoop.RunSeconds(3);
        Assert.True(SceneObject.FindFirst<PowerDropgunScript>()!.Get<HealthBehaviour>()!.IsFull());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_way_to_the_ship_leads_through_the_whole_last_yard()
    {
        Play("Minigame10");
        GameLoop.RunSeconds(2);
        SceneObject.Find("Barrier3")!.Get<PeripheralBarrierScript>()!.TurnOff();
        GameLoop.RunSeconds(1);
        var way = new GroundPath();
        Assert.True(SceneGround.Current.FindPath(new(240, 430), new(1010, -250), AreaMask.Walkable, way));
        Assert.InRange(PathImplementation.Measure(way), 1600, 1900);
    }

    /// <summary>The turret's light reaches farther.</summary>
    [Theory]
    [InlineData(200, -100, 400, -20)] // across the wall
    [InlineData(95, -450, 95, -330)]  // behind the first barrier
    public void A_hero_who_returns_lands_where_the_turret_can_get_to(int x, int y, int cutOffX, int cutOffY)
    {
        Play("Minigame10");
        GameLoop.RunSeconds(5);
        SceneObject.FindFirst<PowerDropgunScript>()!.Transform.SetPosition2(new(x, y));
        GameLoop.RunSeconds(1);
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        Assert.True(player.CanDeployHero(new(x, y - 50)));
        Assert.True(player.IsVisible(new(cutOffX, cutOffY)));
        Assert.False(player.CanDeployHero(new(cutOffX, cutOffY)));
    }
}
