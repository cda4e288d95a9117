using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Meta;
using Quellmarch.Stages;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>What hides in the stages, in the yard where all of it stands.</summary>
public sealed class CuriosTests : SceneTest
{
    private const float LongestClip = 6; // seconds, with what follows it

    private static readonly Vector2 body = new(0, 14); // from the ground

    public CuriosTests()
    {
        Play("yard");
        GameLoop.RunSeconds(1);
    }

    [Theory]
    [InlineData(typeof(CameoOneDecoScript), AchievementsIdentifiers.ACHIEVEMENT_CAMEO_ONE, 1)]
    [InlineData(typeof(CameoTwoDecoScript), AchievementsIdentifiers.ACHIEVEMENT_CAMEO_TWO, 1)]
    [InlineData(typeof(CameoThreeDecoScript), AchievementsIdentifiers.ACHIEVEMENT_CAMEO_THREE, 1)]
    [InlineData(typeof(MonolythBehaviour), AchievementsIdentifiers.ACHIEVEMENT_SPACE_MONKEYS_MONOLITH, 1)]
    [InlineData(typeof(VisitorTrioDecoBehaviour), AchievementsIdentifiers.ACHIEVEMENT_TOY_BOX, 3)]
    [InlineData(typeof(SpecialTurtleScript), AchievementsIdentifiers.ACHIEVEMENT_STAGE_13_TURTLES, 3)]
    [InlineData(typeof(ChanceGameDecoBehaviour), AchievementsIdentifiers.ACHIEVEMENT_CHATTY_ROBOT, 7)] // by then he has answered
    public void Clicks_win_a_medal(Type type, string achievement, int mostClicks)
    {
        var medal = Medal(achievement);
        for (var click = 0; click < mostClicks && !medal.IsCompleted(); click++)
        {
            Click(Find(type));
            GameLoop.RunSeconds(LongestClip);
        }
        Assert.True(medal.IsCompleted());
        Assert.Empty(complaints);
    }

    [Fact]
    public void All_five_captains_go_home()
    {
        var captains = new List<BeamedCaptainBehaviour>();
        SceneObject.FindAll(captains);
        Assert.Equal(5, captains.Count);
        foreach (var captain in captains)
        {
            Assert.False(Medal(AchievementsIdentifiers.ACHIEVEMENT_TRANSPORT_MISSING_CAPTAINS).IsCompleted());
            Click(captain);
            GameLoop.RunSeconds(LongestClip);
        }
        Assert.True(Medal(AchievementsIdentifiers.ACHIEVEMENT_TRANSPORT_MISSING_CAPTAINS).IsCompleted());
        Assert.Null(SceneObject.FindFirst<BeamedCaptainBehaviour>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_worm_waits_for_a_click_and_throws_at_the_swarm()
    {
        var worm = (WormBehaviour)Find(typeof(WormBehaviour));
        GameLoop.RunSeconds(3);
        Assert.Equal(WormBehaviour.WormState.Idle, worm.CurrentState);
        Assert.Equal(worm.WaitingPlace.X, worm.Transform.Position.X, 2f);
        var victim = PoolManager.Spawn(Assets.LoadTemplate("fellwright/vilerunner")!)!;
        victim.Transform.Place((worm.WaitingPlace - worm.explosionOffset).ToVector3());
        Click(worm);
        Click(worm); // he is busy
        GameLoop.RunSeconds(2);
        Assert.False(victim.Get<HealthBehaviour>()!.IsAlive());
        Assert.Equal(1, Medal(AchievementsIdentifiers.ACHIEVEMENT_WORM_GRENADES).Current);
        GameLoop.RunSeconds(3);
        Assert.Equal(WormBehaviour.WormState.Init, worm.CurrentState);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Soldiers_pick_up_gems()
    {
        var gems = new List<GemStoneDecoScript>();
        SceneObject.FindAll(gems);
        Click(gems[0]);
        GameLoop.RunSeconds(2);
        Assert.NotNull(gems[0]); // by no click
        foreach (var gem in gems) gem.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(LongestClip);
        Assert.True(Medal(AchievementsIdentifiers.ACHIEVEMENT_FIND_GEM_STONES).IsCompleted());
        Assert.Null(SceneObject.FindFirst<GemStoneDecoScript>());
        Assert.Empty(complaints);
    }

    private static IAchievement Medal(string id) => GameManager.GetInstance().GetAchievements().GetAchievement(id)!;

    private static DelegatedTouchBehaviour Find(Type type)
    {
        var all = new List<DelegatedTouchBehaviour>();
        SceneObject.FindAll(all);
        return all.Find(type.IsInstanceOfType)!;
    }

    private static void Click(DelegatedTouchBehaviour curio)
    {
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(curio.Transform.Position.ToVector2());
        GameLoop.RunSeconds(0.2);
        InputFeed.Click(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(curio.Transform.Position.ToVector2() + body));
        GameLoop.RunSeconds(0.2);
    }
}
