using Quellmarch.Engine.Sprites;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class SpawnerTests
{
    private static readonly Template thing = Template.Build("thing", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Sprite>();
    });

    public SpawnerTests()
    {
        _ = new Field();
        Clips.Add("rise", "other");
    }

    [Theory]
    [InlineData(false, 90)]
    [InlineData(true, 110)]
    public void A_placeholder_is_replaced_when_it_has_appeared(bool flip, float x)
    {
        var hand = PoolManager.Spawn(Template.Build("hand", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<Sprite>();
            o.Add<SpriteAnimator>();
            var script = o.Add<BaseFakeObjectSpawner>();
            (script.template, script.ClipName, script.offset) = (thing, "rise", new Vector3(10, 5, 3));
        }))!;
        hand.Transform.Place(new Vector3(100, 50, 7));
        hand.Get<Sprite>()!.FlipX = flip;
        hand.Get<SpriteAnimator>()!.Play(SpriteCache.Instance.GetAnimation("other"));
        GameLoop.RunSeconds(0.5);
        Assert.True(hand.ActiveSelf);
        hand.Get<SpriteAnimator>()!.Play(hand.Get<BaseFakeObjectSpawner>()!.Clip!);
        GameLoop.RunSeconds(0.5);
        var real = SceneObject.Find("thing")!;
        Assert.Equal((new Vector3(x, 55, 0), flip, false), (real.Transform.Position, real.Get<Sprite>()!.FlipX, hand.ActiveSelf));
    }

    [Fact]
    public void What_belongs_to_an_object_comes_goes_and_moves_with_it()
    {
        var owner = Template.Build("owner", o => o.Add<GameObjectOwnerSpawnerScript>()
            .templateConfigurations.Add(new() { template = thing, position = new Vector3(10, 5, 1) })).Instantiate();
        owner.Transform.LocalScale = new Vector3(2, 2, 1);
        owner.Transform.Place(new Vector3(100, 0, 0));
        GameLoop.Run(1);
        var owned = SceneObject.Find("thing")!;
        Assert.Equal((new Vector3(120, 10, 1), 2), (owned.Transform.Position, owned.Transform.LocalScale.X));
        owner.SetActive(false);
        Assert.False(owned.ActiveSelf);
        owner.SetActive(true);
        Assert.NotNull(SceneObject.Find("thing"));
    }
}
