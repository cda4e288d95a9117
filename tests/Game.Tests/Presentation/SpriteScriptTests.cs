using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Presentation;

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
    public void What_is_greyed_out_gets_its_colours_back()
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
}
