using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class NamedAnimationTests
{
    private readonly List<string> logged = [];

    public NamedAnimationTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            Enumerable.Range(0, 30).Select(i => new SheetEntry($"walk_{i:D4}", new PixelRect(i, 0, 1, 1), default, default, false)).ToList());
        SpriteCache.Instance.LoadSpriteSheet(sheet);
        var frames = Enumerable.Range(0, 30).Select(i => new ClipFrame(new SpriteHandle(sheet, i))).ToArray();
        SpriteCache.Instance.animations["walk"] = new Engine.Sprites.Clip { Name = "walk", WrapMode = WrapMode.Once, Frames = frames };
    }

    [Theory]
    [InlineData(false, false, 15, 15)]
    [InlineData(false, true, 15, 0)]
    [InlineData(true, true, -1, 0)]
    public void A_start_time_can_hold_for_the_first_play_only(bool random, bool onlyFirstTime, int first, int second)
    {
        var player = Figure().Add<NamedAnimationPlayer>();
        player.animationName = "walk";
        (player.randomStartTime, player.randomStartOnlyFirstTime, player.clipStartTime) = (random, onlyFirstTime, 0.5f);

        player.PlayAnimation();
        if (first >= 0) Assert.Equal(first, player.spriteAnimator!.CurrentFrame);
        player.PlayAnimation();
        Assert.Equal(second, player.spriteAnimator!.CurrentFrame);
    }

    [Fact]
    public void A_looped_player_plays_again_from_pause_to_pause()
    {
        var player = Figure().Add<NamedAnimationPlayer>();
        (player.animationName, player.looped, player.loopMinDelay, player.loopMaxDelay) = ("walk", true, 2, 2);
        var ends = 0;
        player.Get<SpriteAnimator>()!.Completed.Add((_, _) => ends++);

        GameLoop.RunSeconds(7.5);
        Assert.Equal(4, ends); // started at 0, 2, 4 and 6 s
    }

    [Fact]
    public void An_automatic_player_plays_at_its_very_first_enabling_and_can_switch_itself_off()
    {
        var o = Template.Build("effect", t =>
        {
            t.Add<Sprite>();
            t.Add<SpriteAnimator>();
            var player = t.Add<AutoAnimationPlayerBehaviour>();
            (player.clipName, player.startFrame, player.disableOnAnimationComplete) = ("walk", 20, true);
        }).Instantiate();

        Assert.Equal(20, o.Get<SpriteAnimator>()!.CurrentFrame);
        Assert.True(o.Get<SpriteAnimator>()!.IsPlaying("walk"));
        GameLoop.RunSeconds(0.5);
        Assert.False(o.ActiveSelf);
    }

    [Fact]
    public void What_is_missing_is_logged_with_the_name_of_the_object()
    {
        Log.Written.Add(Hear);
        var player = Figure().Add<NamedAnimationPlayer>();
        player.animationName = "run";
        player.PlayAnimation();
        player.Object.Add<NamedSpriteComponent>().SetSpriteWithName("nobody");
        Log.Written.Remove(Hear);

        Assert.Contains(logged, m => m.StartsWith("NamedAnimationPlayer: Couldn't play animation named run on start for gameobjet: figure"));
        Assert.Contains(logged, m => m.Contains("named nobody for object figure") && m.Contains("Failed to get sprite nobody"));
    }

    [Fact]
    public void The_soft_death_takes_the_place_of_the_plain_one()
    {
        var clips = SpriteCache.Instance.animations;
        var soft = clips["army_marine_soft_death"] = new Engine.Sprites.Clip { Name = "army_marine_soft_death" };
        clips["army_marine_death"] = new Engine.Sprites.Clip { Name = "army_marine_death" };

        AnimationsDataBehaviour.CensorDeaths();
        AnimationsDataBehaviour.CensorDeaths();

        Assert.Same(soft, SpriteCache.Instance.GetAnimation("army_marine_death"));
        Assert.Same(soft, SpriteCache.Instance.GetAnimation("army_marine_soft_death"));
        Assert.Equal("army_marine_death", soft.Name);
    }

    private void Hear(LogEntry entry) => logged.Add(entry.Message);

    private static SceneObject Figure()
    {
        var o = new SceneObject("figure");
        o.Add<Sprite>();
        o.Add<SpriteAnimator>();
        return o;
    }
}
