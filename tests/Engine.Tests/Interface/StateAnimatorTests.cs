using System.Numerics;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Engine.Tests.Interface;

public sealed class StateAnimatorTests : EngineTest
{
    private readonly StateAnimator animator;
    private readonly List<string> heard = [];

    public StateAnimatorTests()
    {
        animator = new SceneObject("Sign").Add<StateAnimator>();
        animator.Completed.Add((_, state) => heard.Add($"{state} ended"));
    }

    [Theory]
    [InlineData(0.01f)]
    [InlineData(0.3f)]
    [InlineData(9f)] // one frame, longer than the state
    public void Each_call_comes_once_and_in_order(float frame)
    {
        var state = Add("Show", 1, Say(1, "last"), Say(0, "first"), Say(0.5f, "middle"));
        animator.Play("Show");
        Assert.Empty(heard);
        for (var time = 0f; time < 2; time += frame) animator.Advance(frame);
        Assert.Equal(["first", "middle", "last", "Show ended"], heard);
        Assert.Equal(1, state.Calls[^1].Time);
    }

    [Fact]
    public void A_loop_calls_once_in_each_round()
    {
        Add("Blink", 0.5f, Say(0.25f, "now")).Loops = true;
        animator.Play("Blink");
        animator.Advance(1.6f);
        Assert.Equal(3, heard.Count);
        animator.Advance(0.2f);
        Assert.Equal(4, heard.Count);
    }

    [Fact]
    public void A_call_may_begin_another_state()
    {
        Add("First", 1, new(0.2f, () => animator.Play("Second")), Say(0.3f, "too late"));
        Add("Second", 1);
        animator.Play("First");
        animator.Advance(5);
        Assert.Empty(heard);
        Assert.Equal("Second", animator.CurrentState());
        Assert.Equal(0, animator.NormalizedTime());
    }

    [Fact]
    public void The_first_pose_shows_at_once_and_the_last_one_rests()
    {
        animator.Transform.LocalPosition = new Vector3(100, 50, 0);
        Add("In", 0.5f).Motion = Motion.SlideInX;
        animator.Play("In");
        Assert.Equal(160, animator.Transform.LocalPosition.X);
        GameLoop.RunSeconds(1);
        Assert.Equal(new Vector3(100, 50, 0), animator.Transform.LocalPosition);

        // Something else has moved it since then, so this is its new rest position.
        animator.Transform.LocalPosition = new Vector3(-20, 50, 0);
        animator.Play("In");
        GameLoop.RunSeconds(1);
        Assert.Equal(-20, animator.Transform.LocalPosition.X);
    }

    [Fact]
    public void States_follow_the_clock_and_the_switch_of_their_object()
    {
        Add("Show", 1).Next = "Idle";
        Add("Idle", 1).Loops = true;
        animator.Play("Show");
        Time.Scale = 0;
        GameLoop.RunSeconds(2);
        Assert.Equal("Show", animator.CurrentState());
        animator.Unscaled = true;
        GameLoop.RunSeconds(1.5);
        Assert.Equal("Idle", animator.CurrentState());

        animator.FirstState = "Show";
        animator.Object.SetActive(false);
        animator.Object.SetActive(true);
        Assert.True(animator.IsPlaying("Show"));
    }

    [Fact]
    public void A_call_that_fails_is_reported_and_the_state_goes_on()
    {
        Log.ErrorsAreFatal = false;
        Add("Show", 1, new(0, () => throw new InvalidOperationException("no sound")), Say(0.5f, "on"));
        animator.Play("Show");
        animator.Advance(1);
        Assert.Equal("no sound", Assert.Single(Logged).Message);
        Assert.Contains("on", heard);
    }

    private AnimatorState Add(string name, float length, params AnimatorCall[] calls)
    {
        var state = new AnimatorState { Name = name, Length = length, Calls = [.. calls] };
        animator.States.Add(state);
        return state;
    }

    private AnimatorCall Say(float time, string text) => new(time, () => heard.Add(text));
}
