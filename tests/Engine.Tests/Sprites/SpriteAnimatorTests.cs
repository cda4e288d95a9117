using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Tests.Sprites;

public sealed class SpriteAnimatorTests
{
    private readonly SpriteCollection sheet;
    private readonly Sprite sprite;
    private readonly SpriteAnimator animator;
    private readonly List<string> heard = [];

    public SpriteAnimatorTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            Enumerable.Range(0, 10).Select(i => new SheetEntry($"s{i}", default, default, default, false)).ToList());
        var o = new SceneObject("figure");
        sprite = o.Add<Sprite>();
        animator = o.Add<SpriteAnimator>();
        animator.FrameEvent.Add((_, clip, frame) => heard.Add(clip.Frames[frame].EventInfo));
        animator.Completed.Add((_, clip) => heard.Add("end of " + clip.Name));
    }

    [Theory]
    [InlineData(WrapMode.Loop, "0 1 2 3 0 1 2 3 0", true)]
    [InlineData(WrapMode.LoopSection, "0 1 2 3 2 3 2 3 2", true)]
    [InlineData(WrapMode.PingPong, "0 1 2 3 2 1 0 1 2", true)]
    [InlineData(WrapMode.Once, "0 1 2 3 3 3 3 3 3", false)]
    [InlineData(WrapMode.Single, "0 0 0 0 0 0 0 0 0", false)]
    public void Each_wrap_mode_shows_its_frames_for_a_thirtieth_of_a_second(WrapMode mode, string frames, bool playsOn)
    {
        animator.Play(NewClip("clip", 4, mode));
        GameLoop.Run(1);

        var shown = new List<int>();
        for (var i = 0; i < 9; i++)
        {
            shown.Add(sprite.SpriteIndex);
            GameLoop.Run(2);
        }

        Assert.Equal(frames, string.Join(' ', shown));
        Assert.Equal(playsOn, animator.Playing);
        Assert.Equal(mode == WrapMode.Once ? ["end of clip"] : [], heard);
    }

    [Fact]
    public void A_slow_frame_raises_every_event_it_passed_once_and_in_order()
    {
        Time.Scale = 10;
        animator.Play(NewClip("hit", 8, WrapMode.Once, 0, 2, 5, 7));
        GameLoop.Frame(0.1);
        GameLoop.Frame(0.1);

        Assert.Equal(["e0", "e2", "e5", "e7", "end of hit"], heard);
        GameLoop.Run(30);
        Assert.Equal(5, heard.Count);
    }

    [Fact]
    public void Playing_the_running_clip_goes_on_but_starts_over_inside_its_end()
    {
        var walk = NewClip("walk", 4, WrapMode.Loop);
        animator.Play(walk);
        GameLoop.Run(5);
        animator.Play(walk);
        GameLoop.Run(1);
        Assert.Equal(3, animator.CurrentFrame);

        var hit = NewClip("hit", 2, WrapMode.Once);
        var again = 2;
        animator.Completed.Add((a, clip) =>
        {
            Assert.False(a.IsPlaying(clip));
            if (again-- > 0) a.Play(clip);
        });
        animator.Play(hit);
        GameLoop.Run(60);
        Assert.Equal(["end of hit", "end of hit", "end of hit"], heard);
    }

    [Fact]
    public void A_handler_that_ends_the_clip_or_switches_the_object_off_hears_no_more_of_it()
    {
        var first = NewClip("first", 8, WrapMode.Once, 1, 2, 3);
        animator.FrameEvent.Add((a, clip, frame) =>
        {
            if (clip == first && frame == 2) a.Play(NewClip("second", 8, WrapMode.Once, 0, 1, 2));
            else if (clip != first && frame == 1) a.Object.SetActive(false);
        });
        Time.Scale = 10;
        animator.Play(first);
        for (var i = 0; i < 5; i++) GameLoop.Frame(0.1);

        Assert.Equal(["e1", "e2", "e0", "e1"], heard);
    }

    [Fact]
    public void Hidden_figures_animate_paused_games_and_animators_do_not()
    {
        sprite.Visible = false;
        animator.Play(NewClip("walk", 4, WrapMode.Loop, 1));
        GameLoop.Run(4);
        Assert.Equal(["e1"], heard);

        Time.Scale = 0;
        GameLoop.Run(20);
        Time.Scale = 1;
        animator.Pause();
        GameLoop.Run(20);
        Assert.Equal(2, animator.CurrentFrame);
        animator.Resume();
        GameLoop.Run(8);
        Assert.Equal(["e1", "e1"], heard);
    }

    [Fact]
    public void A_clip_can_start_from_a_frame_and_keeps_it_when_stopped()
    {
        var walk = NewClip("walk", 10, WrapMode.Once, 6, 7);
        animator.PlayFromFrame(walk, 7);
        Assert.Equal(7, sprite.SpriteIndex);
        GameLoop.Run(1);
        animator.Stop();
        GameLoop.Run(20);

        Assert.Equal(7, sprite.SpriteIndex);
        Assert.Equal(["e7"], heard);
    }

    [Fact]
    public void Steady_frames_allocate_nothing()
    {
        animator.Play(NewClip("walk", 4, WrapMode.Loop, 1));
        heard.Capacity = 1000;
        Assert.Equal(0, Allocated.By(() => GameLoop.Run(60)));
    }

    private Clip NewClip(string name, int length, WrapMode mode, params int[] events) => new()
    {
        Name = name,
        WrapMode = mode,
        LoopStart = 2,
        Frames = Enumerable.Range(0, length)
            .Select(i => new ClipFrame(new SpriteHandle(sheet, i)) { TriggersEvent = events.Contains(i), EventInfo = "e" + i }).ToArray(),
    };
}
