using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;
using Quellmarch.Workshop.Checking;
using Quellmarch.Workshop.Pictures;
using Clip = Quellmarch.Workshop.Pictures.Clip;

namespace Quellmarch.Game.Tests.Workshop;

public sealed class ClipCheckTests
{
    private static readonly ClipCheck check = new(
    [
        new Clip("throw", ["throw_0001", "throw_0002"], 30, ClipWrap.Once, [new ClipEvent(0, "go"), new ClipEvent(1, "go")]),
        new Clip("blow", ["blow_layer1_0001"], 30, ClipWrap.Once, [new ClipEvent(0, "go")]) { Layers = 2 },
        new Clip("whirl", ["whirl_0001"], 30, ClipWrap.Loop, [new ClipEvent(0, "go")])
    ]);

    [Theory]
    [InlineData(false, "blow", "")]
    [InlineData(false, "throw", "2 events instead of 1")]
    [InlineData(false, "whirl", "never ends")]
    [InlineData(true, "blow", "")]
    [InlineData(true, "throw", "2 events instead of 1|has no layers")]
    public void It_counts_events_and_layers_and_looks_for_ends(bool layered, string clip, string expected)
    {
        var striker = new SceneObject("hero").Add<Striker>();
        striker.blowClipName = clip;
        if (layered) new SceneObject("Model", striker.Object).Add<Sprite2dSpriteAnimatorByLayers>();
        else new SceneObject("Model", striker.Object).Add<SpriteAnimator>();

        var mistakes = check.FindMistakes(striker).Select(static mistake => mistake.Message).ToList();

        var words = expected.Split('|', StringSplitOptions.RemoveEmptyEntries);
        Assert.Equal(words.Length, mistakes.Count);
        Assert.All(words.Zip(mistakes), static pair => Assert.Contains(pair.First, pair.Second));
    }

    [ClipEvents(nameof(blowClipName))]
    internal sealed class Striker : Component
    {
        [NameOf("clip"), EndAwaited] public string blowClipName = "";
    }
}
