using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class HealthBarTests
{
    private readonly Field field = new();
    private readonly Template bar = Template.Build("bar", o =>
    {
        var (back, fill) = (new SceneObject("Back", o).Add<Sprite>(), new SceneObject("Fill", o).Add<Sprite>());
        o.Add<PoolableBehaviour>();
        var lerper = o.Add<HealthBarSpriteScaleLerperBehaviour>();
        (lerper.sprite, lerper.backgroundSprite) = (fill, back);
        var script = o.Add<HealthBarScript>();
        (script.foregroundSprite, script.backgroundSprite, script.lerper) = (fill, back, lerper);
        o.Add<HideOnFullHealthScript>().sprites = [back, fill];
    });

    public HealthBarTests() => new SceneObject("Player").Add<PlayerControllerBase>().playerName = Players.PLAYER_0;

    [Fact]
    public void Only_the_wounded_have_a_bar_and_it_goes_when_they_are_healed()
    {
        var unit = AddUnit(Players.PLAYER_0);
        GameLoop.RunSeconds(0.5);
        Assert.False(Back(unit).Visible);

        Hit(unit, 25);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, 1, 0.75f * 0.3f), (Back(unit).Visible, Back(unit).Alpha, Fill(unit).Scale.X));
        Assert.Equal(unit.Transform.Shown.ToVector2() + new System.Numerics.Vector2(0, 50), BarOf(unit).Transform.Position.ToVector2());

        unit.health!.SetToMax();
        GameLoop.RunSeconds(0.4);
        Assert.True(Back(unit).Visible); // for a moment the bar still shows that he is healthy again
        GameLoop.RunSeconds(0.5);
        Assert.False(Back(unit).Visible);
    }

    [Fact]
    public void It_has_the_color_of_its_side_and_hides_with_its_owner()
    {
        var unit = AddUnit(Players.PLAYER_1);
        Hit(unit, 25);
        GameLoop.RunSeconds(1);
        var theirs = Fill(unit).Color;
        Assert.True(theirs.R > theirs.G);
        unit.Player = Players.PLAYER0;
        Assert.True(Fill(unit).Color.G > Fill(unit).Color.R);
        unit.Object.SetLayerRecursively(Layers.Hidden);
        GameLoop.Run(1);
        Assert.Equal(Layers.Hidden, Fill(unit).Object.Layer);
    }

    [Fact]
    public void The_next_unit_gets_the_bar_of_the_dead()
    {
        var first = AddUnit(Players.PLAYER_0);
        var used = BarOf(first);
        Hit(first, 30);
        GameLoop.RunSeconds(0.5);
        first.health!.Kill();
        GameLoop.Run(2);
        Assert.False(used.Object.ActiveSelf);
        var second = AddUnit(Players.PLAYER_0);
        Assert.Same(used, BarOf(second));
        GameLoop.RunSeconds(0.5);
        Assert.Equal((1, false), (first.Get<HealthBarOwnerScript>()!.HealthBar == null ? 1 : 0, Back(second).Visible));
    }

    [Theory]
    [InlineData(0.5f, 12)]
    [InlineData(0.001f, 1)]
    public void It_shows_the_exact_part_but_only_the_dead_have_an_empty_bar(float health, float width)
    {
        var unit = AddUnit(Players.PLAYER_0);
        var area = new Rect(0, 0, 80, 12);
        Back(unit).SetSprite(new SpriteCollection("Bar", Texture.White, [new SpriteDefinition("bar", area, area, new Vector2[4])]), 0);
        unit.health!.SetFactor(health);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(width, Fill(unit).Scale.X * 80, 0.01f);
    }

    private TargetableBehaviour AddUnit(string player) => Field.AddUnit(player, 30, 40, fill: unit =>
    {
        var owner = unit.Object.Add<HealthBarOwnerScript>();
        (owner.lifebarTemplate, owner.lifebarOffset) = (bar, new(0, 50));
    });

    private static void Hit(TargetableBehaviour unit, float damage) =>
        unit.health!.doDamage(new DamageData(null, damage, DamageType.Normal, RangeType.Ranged));

    private static HealthBarScript BarOf(TargetableBehaviour unit) => unit.Get<HealthBarOwnerScript>()!.HealthBar!;
    private static Sprite Back(TargetableBehaviour unit) => BarOf(unit).backgroundSprite;
    private static Sprite Fill(TargetableBehaviour unit) => BarOf(unit).foregroundSprite;
}
