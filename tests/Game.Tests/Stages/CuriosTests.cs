using Quellmarch.Engine.Content;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Workshop.Checking;

namespace Quellmarch.Game.Tests.Stages;

/// <summary>The hidden things of the stages, in the yard that has all of them.</summary>
public sealed class CuriosTests : SceneTest
{
    private const float LongestClip = 6; // seconds, including what follows it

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
    [InlineData(typeof(ChanceGameDecoBehaviour), AchievementsIdentifiers.ACHIEVEMENT_CHATTY_ROBOT, 7)] // he has answered by then
    public void Clicks_win_an_award(Type type, string achievement, int mostClicks)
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
        Assert.NotNull(gems[0]); // not opened by a click
        foreach (var gem in gems) gem.Get<CapturableScript>()!.CaptureForSoldiers();
        GameLoop.RunSeconds(LongestClip);
        Assert.True(Medal(AchievementsIdentifiers.ACHIEVEMENT_FIND_GEM_STONES).IsCompleted());
        Assert.Null(SceneObject.FindFirst<GemStoneDecoScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_content_check_finds_whom_nobody_can_find()
    {
        var folder = Directory.CreateTempSubdirectory("curios-").FullName;
        foreach (var part in (string[])["scenes", "templates"]) Directory.CreateDirectory(System.IO.Path.Combine(folder, part));
        File.WriteAllText(System.IO.Path.Combine(folder, "templates", "grenade.json"), "{ }");
        File.WriteAllText(System.IO.Path.Combine(folder, "scenes", "shore.json"), """
            [
              {
                "name": "Ground",
                "components": [
                  { "type": "GroundPicture", "picture": "shore", "planet": "Fellwright", "area": [0, 0, 400, 400] },
                  { "type": "GroundArea", "points": [[100, 0], [400, 0], [400, 400], [100, 400]] }
                ]
              },
              { "name": "Worm", "position": [120, 200], "components": [{ "type": "WormBehaviour", "granadeTemplate": "grenade" }] },
              { "name": "First", "position": [200, 200], "components": [{ "type": "BeamedCaptainBehaviour", "_type": "Bowler" }] },
              { "name": "Second", "position": [300, 200], "components": [{ "type": "BeamedCaptainBehaviour", "_type": "Bowler" }] }
            ]
            """);
        var rules = new ContentRules();
        CurioCheck.AddTo(rules, new CheckedContent(folder));
        var problems = ContentCheck.Run(folder, rules).ConvertAll(static problem => problem.ToString());
        Directory.Delete(folder, recursive: true);
        Assert.Contains(problems, static problem => problem.Contains("[80, 200], lies off the walkable ground"));
        Assert.Single(problems, static problem => problem.Contains("Second") && problem.Contains("another captain is a Bowler too"));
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
