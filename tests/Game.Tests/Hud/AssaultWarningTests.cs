using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>The clock at a gate through which enemies will come.</summary>
public sealed class AssaultWarningTests : SceneTest
{
    [Fact]
    public void A_clock_counts_the_last_seconds_before_each_raid_unless_its_nest_is_gone()
    {
        Play("outpost");
        GameLoop.RunSeconds(40);
        Assert.False(IsSeen());
        GameLoop.RunSeconds(25);
        Assert.True(IsSeen());
        GameLoop.RunSeconds(15); // the raid has begun
        Assert.False(IsSeen());
        GameLoop.RunSeconds(60);
        Assert.True(IsSeen());
        SceneObject.Find("Nest")!.Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(5);
        Assert.False(IsSeen());
    }

    private static bool IsSeen() => SceneObject.Find("Next raid")!.Child("Clock")!.ActiveSelf;
}
