using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class SightTests
{
    private readonly FogOfWarMultipleVisionScript hub;

    public SightTests()
    {
        _ = new Field();
        hub = Template.Build("FogOfWar", o =>
        {
            o.Add<VisionSystemScript>();
            o.Add<FogOfWarMultipleVisionScript>().fogs.Add(o.Add<FogOfWarVisionSystemVersion1>());
        }).Instantiate().Get<FogOfWarMultipleVisionScript>()!;
    }

    [Fact]
    public void Enemies_are_seen_and_selectable_only_near_own_units()
    {
        Assert.Equal(Players.PLAYER0, hub.GetSelectedPlayer());
        var soldier = Field.AddUnit(Players.PLAYER_0, -900);
        var enemy = Field.AddUnit(Players.PLAYER_1, 600);

        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
        Assert.False(enemy.IsSelectable());
        Assert.False(soldier.InsideVision(enemy));

        soldier.Transform.Place(new Vector3(450, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(enemy.Object));
        Assert.True(enemy.IsSelectable());
        Assert.True(soldier.InsideVision(enemy));

        soldier.Object.DestroyNow();
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
    }

    [Fact]
    public void Who_comes_back_from_the_pool_is_seen_and_sees_from_his_new_place()
    {
        var template = Field.UnitTemplate(Players.PLAYER_0, fill: unit => unit.Object.Add<PoolableBehaviour>());
        var enemy = Field.AddUnit(Players.PLAYER_1, 600);
        var soldier = PoolManager.Spawn(template)!;
        soldier.Transform.Place(new Vector3(500, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsVisible(enemy.Object));

        PoolManager.ReturnToPoolOrDestroy(soldier);
        GameLoop.RunSeconds(0.1);
        Assert.Same(soldier, PoolManager.Spawn(template));
        soldier.Transform.Place(new Vector3(-900, 0, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(VisiblityLayers.IsHidden(enemy.Object));
        Assert.True(VisionSystemScript.Instance!.GetPlayerVision(Players.PLAYER0).InsideVision(new Vector2(-900, 0)));
    }

    /// <summary>Each mark is taken back as it was made, wherever the world lies.</summary>
    [Fact]
    public void Eyes_open_an_ellipse_and_leave_nothing_behind()
    {
        var grid = new PlayerVisionGridImplementation(new Bounds(new Vector3(1000, 500, 0), new Vector3(2048, 1024, 0)));
        Vector2 place = new(1000, 500), aside = new(64, 0), above = new(0, 48);
        var eyes = grid.CreateVisionUnit(place, 64);
        Assert.All([place, place + aside, place - aside, place + above, place - above], seen => Assert.True(grid.InsideVision(seen)));
        Assert.False(grid.InsideVision(place + aside + above));

        eyes.Update(new Vector2(5000, 500), 250); // far outside
        eyes.Update(place, 250);
        eyes.Remove();
        Assert.False(grid.InsideVision(place));
    }
}
