using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

public sealed class LarvaTests : HeroTest
{
    [Fact]
    public void It_writhes_where_it_fell_breaks_down_and_fades()
    {
        var (death, animator) = Larva();
        death.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.True(death.IsInDeathLocation);
        Assert.True(animator.IsPlaying("fellwright_unit_larva_death_middle"));
        GameLoop.RunSeconds(0.8);
        Assert.Equal("fellwright_unit_larva_death_end", animator.CurrentClip!.Name);
        GameLoop.RunSeconds(2.5);
        Assert.True(death.IsDeathComplete);
        Assert.True(death.Object.ActiveInScene);
        GameLoop.RunSeconds(2);
        Assert.False(death.Object.ActiveInScene);

        var (next, _) = Larva();
        Assert.Equal(death, next);
        Assert.Equal((false, true, 1f), (next.IsDeathComplete, next.Get<TargetableBehaviour>()!.CanBeTarget, animator.Sprite!.Alpha));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_stage_lets_it_crawl_somewhere_and_keeps_the_body()
    {
        var (death, _) = Larva();
        death.SetHandleDeath(false);
        death.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(2);
        Assert.False(death.IsInDeathLocation);

        var end = place + new Vector2(60, 0);
        death.StartDeath(end, 0.5f);
        GameLoop.RunSeconds(0.3);
        Assert.False(death.IsInDeathLocation);
        death.StartDeath(place, 9); // too late
        for (var i = 0; i < 50 && !death.IsInDeathLocation; i++) GameLoop.RunSeconds(0.1);
        Assert.Equal(0, Vector2.Distance(end, death.Transform.Position.ToVector2()), 2f);
        GameLoop.RunSeconds(6);
        Assert.True(death.IsDeathComplete);
        Assert.True(death.Object.ActiveInScene);
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_throws_slime_at_those_whom_it_can_not_bite()
    {
        var victim = Enemy(new Vector2(150, 0), "army/recruit");
        victim.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_0);
        var (larva, _) = Larva();
        larva.Get<NavMovementBehaviour>()!.CanMove = false;
        GameLoop.RunSeconds(7);
        Assert.InRange(victim.initHealth - victim.currentHealth, 200, 3000);
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_spits_at_those_who_fly_every_three_seconds()
    {
        var victim = Enemy(new Vector2(100, 0), "army/recruit").Get<TargetableBehaviour>()!;
        victim.ChangePlayer(Players.PLAYER_0);
        (victim.movementSpaceType, victim.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 60));
        var (larva, _) = Larva();
        larva.Get<NavMovementBehaviour>()!.CanMove = false;
        var shots = 0;
        larva.Get<LarvaRangeAttackBehaviourWithReloadAndProjectile>()!.RaiseFireEvent.Add((_, _) => shots++);
        GameLoop.RunSeconds(30);
        Assert.InRange(shots, 8, 11);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Behind_each_dead_egg_the_ground_opens()
    {
        for (var life = 0; life < 2; life++)
        {
            var egg = Spawn("fellwright/larva_egg").Get<LarvaEggControllerScript>()!;
            GameLoop.RunSeconds(0.2);
            egg.KillEgg();
            GameLoop.RunSeconds(0.5);
            var shell = Assert.Single(All<LarvaDeadEggDecalControllerScript>());
            Assert.False(shell.nav.ActiveInScene);
            GameLoop.RunSeconds(0.7);
            Assert.True(shell.nav.ActiveInScene);
            PoolManager.ReturnToPoolOrDestroy(shell.Object);
            GameLoop.RunSeconds(0.1);
        }
        Assert.Empty(complaints);
    }

    private (LarvaDeathControllerScript Death, SpriteAnimator Animator) Larva()
    {
        var larva = Spawn("fellwright/larva");
        GameLoop.RunSeconds(0.2);
        return (larva.Get<LarvaDeathControllerScript>()!, larva.GetInChildren<SpriteAnimator>()!);
    }

    private SceneObject Spawn(string template)
    {
        var spawned = PoolManager.Spawn(Assets.LoadTemplate(template)!)!;
        spawned.Transform.Place(place.ToVector3());
        return spawned;
    }
}
