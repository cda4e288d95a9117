using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Old bugs with squads, pools and the attribution of damage. Each case has its own scene, because others would take its squads.</summary>
public sealed class OldDefectsTests : SceneTest
{
    [Theory]
    [InlineData(Key.Alpha1, 15)]
    [InlineData(Key.Alpha2, 12)]
    [InlineData(Key.Alpha3, 13)]
    [InlineData(Key.Alpha4, 18)]
    [InlineData(Key.Alpha5, 8)]
    public void Old_defects_of_squads_stay_mended(Key squadCase, float seconds)
    {
        PlayCase(squadCase, seconds);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Fire_does_not_blame_a_Flamewalker_who_has_left()
    {
        PlayCase(Key.Alpha6, 15);
        Assert.Empty(complaints);
        Assert.True(SceneObject.FindFirst<BugFlamewalkerFireAreaTestScript>()!.LateBlows > 0, "nothing burned after he had left");
    }

    private void PlayCase(Key key, float seconds)
    {
        Play("trials/defects/old_defects");
        GameLoop.RunSeconds(0.5f);
        InputFeed.Tap(key);
        GameLoop.RunSeconds(seconds);
    }
}
