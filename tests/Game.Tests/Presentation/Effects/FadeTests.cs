using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation.Effects;

public sealed class FadeTests
{
    private readonly SceneObject o;

    public FadeTests()
    {
        _ = new EffectsScene();
        o = new SceneObject("thing");
        o.Add<Sprite>();
    }

    [Fact]
    public void Changes_in_a_row_wait_for_each_other()
    {
        Tween first = Tween.MoveLocalX(o, 10, 1).Delay(0.2f), second = Tween.MoveLocalY(o, 10, 0.5f);
        Assert.Equal(1.7f, TweenExtensions.sequence(0, [first, second]), 3);
        GameLoop.RunSeconds(1.1);
        Assert.Equal(0, o.Transform.Position.Y);
        GameLoop.RunSeconds(0.7);
        Assert.Equal(new Vector2(10, 10), o.Transform.Position.ToVector2());
    }

    [Fact]
    public void What_shakes_comes_to_rest_at_its_base()
    {
        TweenExtensions.shakeLocalXY(new() { gameObject = o, magnitude = 4, time = 1, basePosition = new Vector3(50, 20, 0) });
        GameLoop.RunSeconds(0.5);
        Assert.InRange(Vector2.Distance(o.Transform.Position.ToVector2(), new Vector2(50, 20)), 0.01f, 3.5f);
        GameLoop.RunSeconds(0.6);
        Assert.Equal(new Vector2(50, 20), o.Transform.Position.ToVector2());
    }

    [Fact]
    public void What_hovers_returns_to_its_place()
    {
        o.Transform.Position = new Vector3(3, 100, 0);
        var hovering = o.Add<FloatingObjectScript>();
        GameLoop.RunSeconds(0.45);
        Assert.InRange(o.Transform.Position.Y, 103, 105);
        hovering.Enabled = false;
        GameLoop.RunSeconds(0.2);
        Assert.Equal(new Vector2(3, 100), o.Transform.Position.ToVector2());
    }

    [Fact]
    public void What_fades_and_goes_is_seen_again_at_its_next_use()
    {
        var template = Template.Build("ghost", t =>
        {
            t.Add<PoolableBehaviour>();
            t.Add<Sprite>();
            t.Add<FadeAndDestroySpriteScript>().alphaTime = 0.5f;
        });
        for (var use = 0; use < 2; use++)
        {
            var ghost = PoolManager.Spawn(template)!;
            GameLoop.RunSeconds(0.1);
            Assert.InRange(ghost.Get<Sprite>()!.Alpha, 0.6f, 0.99f);
            GameLoop.RunSeconds(0.5);
            Assert.False(ghost.ActiveSelf);
        }
    }

    [Fact]
    public void A_flash_comes_as_often_as_it_is_told()
    {
        var flash = PoolManager.Spawn(Template.Build("flash", t =>
        {
            t.Add<PoolableBehaviour>();
            t.Add<ViewTint>();
            t.Add<CameraFlashScript>();
        }))!;
        flash.Get<CameraFlashScript>()!.Flash(new() { color = new Color(1, 0, 0, 0.8f),
            startDelay = 0.5f, fadeInTime = 0.2f, fadeOutTime = 0.3f, loopCount = 2 });
        var (flashes, wasBright) = (0, false);
        for (var i = 0; i < 200 && flash.ActiveSelf; i++)
        {
            GameLoop.Run(1);
            var isBright = flash.ActiveSelf && flash.Get<ViewTint>()!.Tint.A > 0.4f;
            if (isBright && !wasBright) flashes++;
            wasBright = isBright;
        }
        Assert.Equal((3, false), (flashes, flash.ActiveSelf));
    }
}
