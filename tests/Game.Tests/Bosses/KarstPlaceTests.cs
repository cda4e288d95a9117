using Quellmarch.Bosses;
using Quellmarch.Engine;
using Quellmarch.Game.Tests.Heroes;
using Quellmarch.Presentation;

namespace Quellmarch.Game.Tests.Bosses;

/// <summary>What lies around Karst, on the ground where developers try it.</summary>
public sealed class KarstPlaceTests() : HeroTest("karst_place")
{
    [Fact]
    public void A_wall_bursts_until_it_may_fall_and_is_gone_when_the_smoke_is()
    {
        var wall = All<RaadBossWallScript>()[0];
        var barriers = wall.GetBarriers();
        Assert.Equal(5, barriers.Length);
        Assert.All(barriers, static barrier => Assert.Equal(0, Bursts(barrier)));

        wall.DestroyWall();
        GameLoop.RunSeconds(0.05);
        Assert.All(barriers, static barrier => Assert.Equal(1, Bursts(barrier)));
        GameLoop.RunSeconds(8);
        Assert.All(barriers, static barrier => Assert.True(barrier.model.ActiveSelf && Bursts(barrier) >= 4));

        wall.FinishExplosions();
        GameLoop.RunSeconds(0.3);
        var last = barriers.Select(Bursts).ToList();
        Assert.All(barriers, static barrier => Assert.False(barrier.model.ActiveSelf));
        Assert.DoesNotContain(All<NamedAnimationPlayer>(), player => player.looped && player.Object.GetInParents<RaadBossWallScript>() == wall);
        GameLoop.RunSeconds(2.7);
        Assert.True(wall.Object.ActiveSelf);
        Assert.Equal(last, barriers.Select(Bursts));
        GameLoop.RunSeconds(0.4);
        Assert.False(wall.Object.ActiveSelf);
        Assert.Empty(complaints);
    }

    private static int Bursts(RaadBossWallBarrierScript barrier) =>
        Enumerable.Range(0, barrier.explosions.Transform.ChildCount).Count(i => barrier.explosions.Transform.Child(i).Object.ActiveSelf);
}
