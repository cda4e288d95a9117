using System.Numerics;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Engine.Tests;

public sealed class TweenTests : EngineTest
{
    private readonly SceneObject o;

    public TweenTests() => o = new SceneObject("moved");

    [Fact]
    public void Without_a_start_value_a_tween_takes_what_is_there_when_its_delay_ends()
    {
        Tween.MoveX(o, 10, 0.5f);
        Tween.MoveX(o, 20, 0.5f).Delay(0.5f);
        Tween.MoveLocalY(o, 4, 1).Ease(Easing.QuadIn);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(new Vector3(10, 1, 0), o.Transform.Position);
        GameLoop.RunSeconds(0.25);
        Assert.Equal(15, o.Transform.Position.X, 0.01f);
        GameLoop.RunSeconds(0.25);
        Assert.Equal(new Vector3(20, 4, 0), o.Transform.Position);
    }

    [Fact]
    public void What_fades_in_is_never_drawn_in_full_before()
    {
        var sprite = o.Add<Sprite>();
        Work.Call(o, 0, () => Tween.Alpha(o, 1, 1).From(0)); // too late for this frame's tweens
        GameLoop.Run(1);
        Assert.Equal(0, sprite.Alpha);

        // During a pause, the tween can't begin, and the player has to see it.
        sprite.Alpha = 1;
        Time.Scale = 0;
        Work.Call(o, 0, () => Tween.Alpha(o, 1, 1).From(0), unscaled: true);
        GameLoop.Run(2);
        Assert.Equal(1, sprite.Alpha);
    }

    [Fact]
    public void Loops_report_their_ends_exactly()
    {
        var ones = 0;
        var repeated = Tween.Value(o, 0f, 1f, 0.1f, v => { if (v == 1) ones++; }).Repeat();
        var ended = 0;
        Tween.Scale(o, 3, 0.25f).PingPong(2).OnComplete(() => ended++);
        GameLoop.RunSeconds(0.25);
        Assert.Equal(3, o.Transform.LocalScale.X);
        GameLoop.RunSeconds(0.74);
        Assert.Equal((0, 9), (ended, ones));
        GameLoop.RunSeconds(0.01 + 1 / 60.0);
        Assert.Equal((1, 10), (ended, ones));
        Assert.Equal(Vector3.One, o.Transform.LocalScale);
        Work.Cancel(repeated);
        Assert.Equal(0, Work.Count);
    }

    [Fact]
    public void Callbacks_may_start_cancel_and_destroy()
    {
        var calls = new List<string>();
        var other = Work.Call(o, 0.1f, calls.Add, "cancelled by the first");
        Tween.MoveX(o, 1, 0).OnComplete(() =>
        {
            Assert.Equal(1, o.Transform.Position.X);
            Work.Cancel(other);
            Work.Call(o, 0, calls.Add, "next frame");
            calls.Add("first");
        });
        Assert.Empty(calls);
        GameLoop.Run(1);
        Assert.Equal(["first"], calls);
        GameLoop.Run(10);
        Assert.Equal(["first", "next frame"], calls);

        Tween.Value(o, 0f, 1f, 1, _ => o.DestroyNow()).OnUpdate(_ => calls.Add("updated though gone")).OnComplete(calls.Add, "completed though gone");
        GameLoop.Run(100);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void An_old_number_cancels_nothing()
    {
        var first = Tween.MoveX(o, 1, 0);
        GameLoop.Run(2);
        var second = Tween.MoveX(o, 2, 0.1f); // replaces the first
        Work.Cancel(first);
        first.Delay(100);
        Work.Cancel(-1);
        Work.Cancel(0);
        GameLoop.RunSeconds(0.2);
        Assert.True(second.Id > first.Id && first.Id > 0);
        Assert.Equal(2, o.Transform.Position.X);
    }

    [Fact]
    public void Cancelling_all_runs_completions_only_if_asked_to()
    {
        var calls = new List<string>();
        Work.Call(5, calls.Add, "dropped");
        Work.Cancel(Work.Call(o, 5, calls.Add, "dropped"));
        Work.CancelAll();
        Work.Call(o, 5, calls.Add, "call");
        Tween.MoveX(o, 1, 5).OnComplete(() => Work.Call(5, calls.Add, "new"));
        Work.CancelAll(runCompletions: true);
        Assert.Equal(["call"], calls);
        Assert.Equal(1, Work.Count);
    }

    [Fact]
    public void Only_unscaled_work_runs_in_a_pause()
    {
        var calls = new List<string>();
        Time.Scale = 0;
        GameLoop.Run(1);
        Work.Call(o, 0, calls.Add, "game time");
        Work.Call(o, 0.1f, calls.Add, "real time", unscaled: true);
        Tween.MoveX(o, 6, 0.1f).Unscaled();
        GameLoop.Run(3);
        Assert.Equal(3, o.Transform.Position.X, 0.001f);
        GameLoop.Run(3);
        Assert.Equal(["real time"], calls);
        Time.Scale = 1;
        GameLoop.Run(1);
        Assert.Equal(2, calls.Count);
    }

    [Fact]
    public void Fading_and_tinting_leave_each_other_alone_and_can_be_led_elsewhere()
    {
        var own = o.Add<Picture>();
        var other = new SceneObject("other").Add<Picture>();
        Tween.Alpha(o, 0, 0.5f);
        Tween.Tint(o, new Color(1, 0, 0, 0.7f), 0.5f);
        Tween.Scale(o, 2, 0.5f).On(other);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(new Color(1, 0, 0, 0), own.Tint);
        Assert.Equal((1, 2), (o.Transform.LocalScale.X, other.Scale.X));
        Assert.Throws<InvalidOperationException>(() => Tween.Rotate(o, 90, 1).On(other));

        var rect = new SceneObject("rect").Add<RectTransform>();
        Tween.MoveLocalX(rect.Object, 40, 0.5f).On(rect);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(new Vector2(40, 0), rect.AnchoredPosition);
    }

    [Theory]
    [InlineData(false, 7.5f, 0)]
    [InlineData(true, 5, 3.75f)]
    public void A_path_is_walked_at_even_speed(bool curved, float x, float y)
    {
        Vector3[] points = curved
            ? [new(0, 0, 0), new(0, 5, 0), new(10, 5, 0), new(10, 0, 0)]
            : [new(0, 0, 0), new(1, 0, 0), new(10, 0, 0), new(10, 5, 0)];
        if (curved) Tween.MoveAlongCurves(o, points, 1);
        else Tween.MoveAlong(o, points, 1);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((x, y), (MathF.Round(o.Transform.Position.X, 2), MathF.Round(o.Transform.Position.Y, 2)));
        GameLoop.RunSeconds(0.5);
        Assert.Equal(points[^1], o.Transform.Position);
    }

    [Fact]
    public void Every_easing_runs_from_start_to_end()
    {
        foreach (var easing in Enum.GetValues<Easing>())
        {
            Assert.Equal(0, easing.Apply(0), 1e-6f);
            Assert.Equal(1, easing.Apply(1), 1e-6f);
            if (easing.ToString().EndsWith("InOut")) Assert.Equal(0.5f, easing.Apply(0.5f), 1e-5f);
            if (easing.ToString().EndsWith("In")) Assert.True(easing.Apply(0.5f) < 0.5f);
        }
    }

    [Fact]
    public void Steady_work_allocates_nothing()
    {
        IEnumerator<Wait> Forever()
        {
            while (true) yield return Wait.Frame;
        }
        var worker = o.Add<Picture>();
        for (var i = 0; i < 20; i++)
        {
            Work.Start(worker, Forever());
            Tween.Rotate(o, 360, 0.3f).PingPong().Ease(Easing.BackInOut);
            Tween.Alpha(o, 0, 0.3f).Repeat();
        }
        Action call = () => { };
        void Frames()
        {
            for (var i = 0; i < 60; i++)
            {
                Work.Call(o, 0.1f, call);
                Tween.MoveX(o, 5, 0.1f).OnComplete(call);
                GameLoop.Run(1);
            }
        }
        Assert.Equal(0, Allocated.By(Frames));
    }

    internal sealed class Picture : Component, ITinted, IScaled
    {
        public Color Tint { get; set; } = Color.White;
        public Vector3 Scale { get; set; } = Vector3.One;
    }
}
