using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class MovementAnimationTests
{
    private readonly SpriteAnimator animator;
    private readonly MovementMultipleAnimationDelegate walk;

    public MovementAnimationTests()
    {
        _ = new Field();
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1, [new SheetEntry("step", new PixelRect(0, 0, 1, 1), default, default, false)]);
        foreach (var name in (string[])["side", "up", "down", "run", "jog", "walk"])
            SpriteCache.Instance.animations[name] =
                new Clip { Name = name, Frames = [.. Enumerable.Range(0, 8).Select(_ => new ClipFrame(new SpriteHandle(sheet, 0)))] };
        var unit = Template.Build("unit", o =>
        {
            o.Add<Sprite>();
            o.Add<SpriteAnimator>();
            o.Add<MovementBehaviour>().speed = 4;
            var d = o.Add<MovementMultipleAnimationDelegate>();
            (d.movementClipName, d.movementUpClipName, d.movementDownClipName) = ("side", "up", "down");
        }).Instantiate();
        (animator, walk) = (unit.Get<SpriteAnimator>()!, unit.Get<MovementMultipleAnimationDelegate>()!);
    }

    [Theory]
    [InlineData(0, 1, "up", false)]
    [InlineData(0, -1, "down", false)]
    [InlineData(-1, 0, "side", true)]
    [InlineData(1, 0.5, "side", false)]
    [InlineData(-1, 1, "up", true)]
    [InlineData(-0.2, -1, "down", true)]
    [InlineData(0.05, 0.05, null, false)]
    public void Pictures_follow_the_way(float x, float y, string? clip, bool looksLeft)
    {
        walk.UpdateAnimation(new Vector2(x, y));
        Assert.Equal((clip, looksLeft, clip == "up"), (animator.CurrentClip?.Name, animator.Sprite!.FlipX, walk.IsMovingUp()));
    }

    [Fact]
    public void A_clip_that_plays_goes_on_and_changes_with_the_speed()
    {
        var bySpeed = walk.Object.Add<MovementAnimationBySpeed>();
        (bySpeed.movementClipNames, bySpeed.minSpeeds) = (["run", "jog", "walk"], [6, 3, 0]);
        GameLoop.Run(1);
        walk.UpdateAnimation(Vector2.UnitX);
        Assert.True(animator.IsPlaying("jog"));
        animator.SetFrame(5);
        walk.UpdateAnimation(Vector2.UnitX);
        Assert.Equal(5, animator.CurrentFrame);
        walk.Get<MovementBehaviour>()!.speedMultiplier = 0.5f;
        GameLoop.Run(1);
        walk.UpdateAnimation(Vector2.UnitX);
        Assert.True(animator.IsPlaying("walk"));
    }
}
