using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation;

public sealed class SpriteScriptTests
{
    public SpriteScriptTests()
    {
        GameLoop.Reset();
        Log.ErrorsAreFatal = true;
        Clips.Add("a", "b", "c");
    }

    [Fact]
    public void Each_object_draws_its_clip_before_it_plays()
    {
        var template = Template.Build("torch", o =>
        {
            o.Add<Sprite>();
            o.Add<SpriteAnimator>();
            o.Add<NamedAnimationPlayer>();
            o.Add<RandomNamedAnimSelector>().animNames = ["a", "b", "c"];
        });
        var drawn = Enumerable.Range(0, 40).Select(_ => template.Instantiate().Get<SpriteAnimator>()!.CurrentClip!.Name).Distinct();
        Assert.Equal(["a", "b", "c"], drawn.Order());
    }

    [Fact]
    public void What_is_greyed_out_gets_its_colors_back()
    {
        var root = new SceneObject("button");
        var (grey, other) = (new SceneObject("Sprite", root).Add<Sprite>(), new SceneObject("Icon", root).Add<Sprite>());
        other.Material = new Material("own", Effect.Hue);
        root.Add<GrayscaleMaterialSpriteSetterScript>();
        GameLoop.Run(1);
        Assert.Equal((Effect.Grey, Effect.Hue), (grey.Material!.Effect, other.Material.Effect));
        SpriteUtilsScript.SetSpriteEnabled(grey, true);
        SpriteUtilsScript.SetSpriteEnabled(other, true);
        Assert.Null(grey.Material);
        Assert.Equal(Effect.Hue, other.Material.Effect);
    }

    [Fact]
    public void An_animated_place_counts_when_it_changes()
    {
        var part = new SceneObject("part").Add<TransformAnimatorSyncScript>();
        part.Transform.LocalPosition = new Vector3(1, 2, 3);
        GameLoop.Run(1);
        Assert.Equal(new Vector3(1, 2, 3), part.Transform.LocalPosition);
        part.position = new Vector3(5, 6, 9);
        GameLoop.Run(1);
        Assert.Equal(new Vector3(5, 6, 3), part.Transform.LocalPosition);
    }

    [Theory]
    [InlineData(true, 0.5f)]
    [InlineData(false, 1)]
    public void An_animation_gives_a_sprite_its_size_and_alpha(bool alphaToo, float alpha)
    {
        var o = new SceneObject("glow");
        var sprite = o.Add<Sprite>();
        var sync = o.Add<Sprite2dSpriteEngineAnimatorSyncScript>();
        (sync.spriteColor, sync.spriteScale, sync.animateOnlyAlpha) = (new Color(0, 0, 0, 0.5f), new Vector3(2), alphaToo);
        GameLoop.Run(1);
        Assert.Equal((Color.White.WithAlpha(alpha), new Vector3(2)), (sprite.Color, sprite.Scale));
    }
}
