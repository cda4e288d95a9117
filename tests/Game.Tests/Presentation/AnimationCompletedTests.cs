using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class AnimationCompletedTests
{
    public AnimationCompletedTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1, [new SheetEntry("s", new PixelRect(0, 0, 1, 1), default, default, false)]);
        var frames = Enumerable.Range(0, 15).Select(_ => new ClipFrame(new SpriteHandle(sheet, 0))).ToArray();
        SpriteCache.Instance.animations["boom"] = new Engine.Sprites.Clip { Name = "boom", WrapMode = WrapMode.Once, Frames = frames };
    }

    [Fact]
    public void An_effect_returns_to_its_pool_after_each_play()
    {
        var template = Effect<PoolOnAnimationCompletedBehaviour>();
        for (var use = 1; use <= 2; use++)
        {
            var effect = PoolManager.Spawn(template)!;
            var (animator, poolable) = (effect.Get<SpriteAnimator>()!, effect.Get<PoolableBehaviour>()!);
            GameLoop.RunSeconds(0.25);
            Assert.Equal((7, use), (animator.CurrentFrame, poolable.Version));
            GameLoop.RunSeconds(0.4);
            Assert.Equal((true, use + 1), (poolable.isPooled, poolable.Version));
        }
    }

    [Fact]
    public void A_fading_effect_is_released_once_and_is_opaque_again()
    {
        var template = Effect<PoolOnAnimationAndAlphaCompletedBehaviour>();
        var effect = PoolManager.Spawn(template)!;
        var (sprite, animator, poolable) = (effect.Get<Sprite>()!, effect.Get<SpriteAnimator>()!, effect.Get<PoolableBehaviour>()!);
        GameLoop.RunSeconds(1);
        Assert.Equal(0.5f, sprite.Alpha, 0.05f);
        animator.Play(SpriteCache.Instance.GetAnimation("boom")); // its end must not start a second fade
        GameLoop.RunSeconds(0.6);
        Assert.True(poolable.isPooled);

        // If other code released it in the middle of its fade, it must not be released again during its next use.
        Assert.Same(effect, PoolManager.Spawn(template));
        Assert.Equal(1, sprite.Alpha);
        GameLoop.RunSeconds(1);
        PoolManager.ReturnToPoolOrDestroy(effect);
        GameLoop.Run(1);
        Assert.Same(effect, PoolManager.Spawn(template));
        animator.Stop();
        GameLoop.RunSeconds(2);
        Assert.Equal((true, 1f, 3), (effect.ActiveSelf, sprite.Alpha, poolable.Version));
    }

    [Fact]
    public void Without_a_pool_the_object_is_only_switched_off_unless_the_component_is_disabled()
    {
        var template = Effect<DisableOnAnimationCompletedBehaviour>();
        var (off, kept) = (template.Instantiate(), template.Instantiate());
        kept.Get<DisableOnAnimationCompletedBehaviour>()!.Enabled = false;
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false, true), (off.Exists, off.ActiveSelf, kept.ActiveSelf));
    }

    private static Template Effect<T>() where T : AnimationCompletedBehaviour, new() => Template.Build("effect", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Sprite>();
        o.Add<SpriteAnimator>();
        o.Add<T>().clipName = "boom";
    });
}
