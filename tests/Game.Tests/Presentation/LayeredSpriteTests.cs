using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class LayeredSpriteTests
{
    private readonly Sprite2dSpriteByLayers sprite;
    private readonly Sprite2dSpriteAnimatorByLayers animator;

    public LayeredSpriteTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        var o = new SceneObject("tower");
        sprite = o.Add<Sprite2dSpriteByLayers>();
        animator = o.Add<Sprite2dSpriteAnimatorByLayers>();
    }

    [Fact]
    public void Every_layer_shows_the_same_frame_looks_alike_and_can_be_hidden()
    {
        animator.Play(Layers(3));
        animator.SetLayerActive(2, false);
        sprite.Color = new Color(1, 0, 0, 0.5f);
        sprite.FlipX = true;
        GameLoop.Run(4);

        Assert.Equal(["layer2", "layer3"], Children().Select(o => o.Name));
        Assert.Equal([-1f, -2f], Children().Select(o => o.Transform.LocalPosition.Z));
        Assert.Equal([2, 12, 22], new[] { sprite, animator.GetLayerSprite(1), animator.GetLayerSprite(2) }.Select(s => s.SpriteIndex));
        Assert.True(animator.GetLayerSprite(2) is { FlipX: true, Alpha: 0.5f });
        Assert.True(animator.IsLayerActive(1));
        Assert.False(animator.IsLayerActive(2));
    }

    [Fact]
    public void Layers_that_the_next_clip_lacks_are_hidden_until_one_has_them_again()
    {
        animator.Play(Layers(3));
        animator.Play(Layers(2));
        Assert.Equal([true, false], Children().Select(o => o.ActiveSelf));
        animator.Play(Layers(3));
        Assert.Equal([true, true], Children().Select(o => o.ActiveSelf));

        Assert.Throws<ArgumentException>(() => animator.Play(new Engine.Sprites.Clip()));
    }

    private IEnumerable<SceneObject> Children() => Enumerable.Range(0, sprite.Transform.ChildCount).Select(i => sprite.Transform.Child(i).Object);

    /// <summary>Layer k shows the sprites 10 k, 10 k + 1, …</summary>
    private static Sprite2dSpriteAnimationClipByLayers Layers(int count)
    {
        var sheet = SpriteCollection.FromSheet("sheet", Texture.White, 1, 1, 1,
            Enumerable.Range(0, 30).Select(i => new SheetEntry("s" + i, default, default, default, false)).ToList());
        return new Sprite2dSpriteAnimationClipByLayers(Enumerable.Range(0, count).Select(k => new Engine.Sprites.Clip
        {
            Frames = Enumerable.Range(0, 4).Select(i => new ClipFrame(new SpriteHandle(sheet, k * 10 + i))).ToArray(),
        }).ToArray());
    }
}
