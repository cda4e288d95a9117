using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Presentation.Effects;

public sealed class ShadowTests
{
    private readonly Template shadow = Template.Build("shadow", o =>
    {
        o.Add<PoolableBehaviour>();
        o.Add<Sprite>();
        o.Add<ShadowScript>();
    });

    private readonly SceneObject owner;
    private readonly SceneObject model;

    public ShadowTests()
    {
        _ = new EffectsScene();
        foreach (var size in new[] { 1, 3, 5, 7 })
        {
            var sheet = SpriteCollection.FromSheet($"shadow{size}", Engine.Drawing.Texture.White, 1, 1, 1,
                [new($"units_shadow_000{size}", new Engine.Sprites.PixelRect(0, 0, 1, 1), default, default, false)]);
            SpriteCache.Instance.sprites[$"units_shadow_000{size}"] = new SpriteHandle(sheet, 0);
        }
        owner = new SceneObject("bird");
        model = new SceneObject("Projectile", owner);
    }

    [Theory]
    [InlineData(UnitSize.Medium, "units_shadow_0003")]
    [InlineData(UnitSize.Huge, "units_shadow_0007")]
    [InlineData(UnitSize.Undefined, "units_shadow_0001")]
    public void A_shadow_is_as_large_as_its_owner(UnitSize size, string sprite)
    {
        var caster = owner.Add<ShadowOwnerBehaviour>();
        caster.Configure(shadow, size, 0);
        Assert.Equal(sprite, caster.GetShadowSprite()!.Definition!.Name);
    }

    [Fact]
    public void It_lies_below_a_model_that_flies_and_shrinks_as_that_rises()
    {
        var caster = owner.Add<ShadowOwnerBehaviour>();
        (caster.changeSizeByHeight, caster.updateXPosition) = (true, true);
        caster.Configure(shadow, UnitSize.Small, -3);
        owner.Transform.Position = new Vector3(100, 50, 0);
        model.Transform.LocalPosition = new Vector3(10, 1500, 0);
        model.Transform.LocalScale = new Vector3(-1, 1, 1);
        owner.Layer = Layers.Hidden;
        GameLoop.Run(2);

        var cast = caster.GetShadowSprite()!;
        Assert.Equal((new Vector2(90, 47), 1.4f, Layers.Hidden), (cast.Transform.Position.ToVector2(), cast.Scale.X, cast.Object.Layer));

        owner.SetActive(false);
        Assert.False(cast.Object.ActiveSelf);
    }
}
