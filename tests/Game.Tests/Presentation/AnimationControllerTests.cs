using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class AnimationControllerTests
{
    [Fact]
    public void Scripts_hear_of_the_states_and_take_them_up_again()
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
        var sign = new SceneObject("sign");
        var animator = sign.Add<StateAnimator>();
        var controller = sign.Add<AnimationController>();
        animator.States.Add(new AnimatorState { Name = "Show", Length = 1, Calls = { new AnimatorCall(0.5f, () => controller.OnAnimationEvent("half")) } });
        var heard = new List<string>();
        controller.EventAnimation.Add((state, text) => heard.Add($"{state} {text}"));
        controller.EventAnimationCompleted.Add((_, state) => heard.Add($"{state} done"));
        controller.PlayAnimation("Show");
        GameLoop.RunSeconds(0.75f);
        Assert.Equal(["Show half"], heard);

        var stored = new AnimatorStoredState(animator);
        stored.Load();
        stored.Save();
        sign.SetActive(false);
        sign.SetActive(true);
        Assert.False(controller.IsPlayingAnimation("Show"));
        stored.Save();
        stored.Load();
        Assert.True(controller.IsPlayingAnimation("Show"));
        Assert.InRange(animator.NormalizedTime(), 0.7f, 0.8f);
        GameLoop.RunSeconds(0.5f);
        Assert.Equal(["Show half", "Show done"], heard);

        // What went on meanwhile knows better what it shows now.
        animator.States.Add(new AnimatorState { Name = "Hide", Length = 1 });
        stored.Save();
        animator.Play("Hide");
        stored.Load();
        Assert.True(controller.IsPlayingAnimation("Hide"));
    }

    [Fact]
    public void The_moves_of_a_figure_are_states_too()
    {
        Log.ErrorsAreFatal = true;
        GameLoop.Reset();
        var asset = new ExoSkeletonDataAsset();
        asset.ReloadData(SkeletonDocument.Parse("""
            {
              "parts": [],
              "animations": [
                { "name": "Idle", "loops": true, "frames": [{ "duration": 0.1 }, { "duration": 0.1 }] },
                { "name": "Strike", "next": "Idle", "frames": [{ "duration": 0.1 }, { "duration": 0.1, "events": ["hit"] }] }
              ]
            }
            """), []);
        var boss = new SceneObject("boss");
        boss.SetActive(false);
        var figure = boss.Add<ExoSkeletonAnimator>();
        figure.data = boss.Add<ExoSkeletonData>();
        figure.data.asset = asset;
        var controller = boss.Add<PuppetAnimationController>();
        controller.figure = figure;
        boss.SetActive(true);
        var heard = new List<string>();
        GameLoop.Run(1);
        controller.EventAnimation.Add((state, text) => heard.Add($"{state} {text}"));
        controller.EventAnimationCompleted.Add((_, state) => heard.Add($"{state} done"));
        controller.PlayAnimation("Idle");
        GameLoop.RunSeconds(1);
        Assert.True(controller.IsPlayingAnimation("Idle"));
        controller.PlayAnimation("Strike");
        GameLoop.RunSeconds(1);
        Assert.Equal(["Strike hit", "Strike done"], heard);
        Assert.True(controller.IsPlayingAnimation("Idle"));
    }
}
