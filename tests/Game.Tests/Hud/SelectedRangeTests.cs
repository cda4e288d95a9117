using Quellmarch.Engine.Content;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Selects things with a long range.</summary>
public sealed class SelectedRangeTests : HudTest
{
    [Fact]
    public void A_ring_shows_the_range_of_what_the_player_selects_at_every_zoom()
    {
        var (selection, tower) = (UniqueGameObjects.GetGameBackgroundTouch()!, SceneObject.Find("Far tower")!);
        var ring = SceneObject.Find("SelectedRange")!;
        var (world, gui) = (UniqueGameObjects.GetWorldCamera()!, UniqueGameObjects.GetGuiCamera()!);
        Assert.Equal(0, CountStrokes(ring));
        selection.SetSelected(tower);
        foreach (var zoom in new[] { 0.8f, 1.3f })
        {
            world.Zoom = zoom;
            GameLoop.Run(2);
            var east = tower.Transform.Position.ToVector2() + new Vector2(tower.Get<RangeProvider>()!.GetEffectiveRange(), 0);
            var stroke = gui.WorldToScreen(ring.Transform.Child(0).Position.ToVector2());
            Assert.True(Vector2.Distance(world.WorldToScreen(east), stroke) < 1, $"{stroke} at zoom {zoom}");
        }
        Assert.Equal(24, CountStrokes(ring));

        tower.Get<TargetableBehaviour>()!.ChangePlayer(Players.PLAYER_1);
        selection.UnselectObject();
        selection.SetSelected(tower);
        GameLoop.Run(2);
        Assert.Equal(0, CountStrokes(ring));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_tower_has_a_ring_on_the_ground_while_it_is_selected()
    {
        var (selection, tower) = (UniqueGameObjects.GetGameBackgroundTouch()!, SceneObject.Find("Far tower")!);
        Assert.Null(SceneObject.Find("RangeRing"));
        selection.SetSelected(tower);
        GameLoop.Run(2);
        var (ring, range) = (SceneObject.Find("RangeRing")!.Transform, tower.Get<RangeProvider>()!.GetEffectiveRange());
        Assert.Equal(tower.Transform.Position.ToVector2(), ring.Position.ToVector2());
        Assert.Equal(new Vector2(range, range * Utils.RANGE_MULTIPLIER) * Utils.RANGE_TO_RANGE_INDICATOR_SCALE, ring.LocalScale.ToVector2());
        selection.UnselectObject();
        GameLoop.Run(2);
        Assert.Null(SceneObject.Find("RangeRing"));
    }

    [Theory]
    [InlineData("army/ranger", false)]
    [InlineData("fellwright/vilerunner", true)]
    public void A_world_that_rings_its_units_does_so_while_they_are_selected(string unit, bool isHostile)
    {
        var (world, selection) = (UniqueGameObjects.GetWorld()!, UniqueGameObjects.GetGameBackgroundTouch()!);
        world.selectorTemplate = Assets.LoadTemplate("hud/selector");
        var spawned = PoolManager.Spawn(Assets.LoadTemplate(unit)!)!;
        spawned.Transform.Place(new Vector3(200, 100, 0));
        var squad = new SceneObject("Squad").Add<SquadBehaviour>();
        spawned.Get<SquadMemberBehaviour>()?.SetSquad(squad, 0);
        selection.SetSelected(isHostile ? spawned : squad.Object);
        GameLoop.Run(2);
        var ring = FindRing(spawned)!;
        Assert.Equal(isHostile, ring.Color.R > ring.Color.G);
        selection.UnselectObject();
        GameLoop.Run(2);
        Assert.Null(FindRing(spawned));
    }

    private static Sprite? FindRing(SceneObject unit)
    {
        var rings = new List<SelectorViewScript>();
        SceneObject.FindAll(rings);
        var ring = rings.Find(ring => Vector2.Distance(ring.Transform.Position.ToVector2(), unit.Transform.Shown.ToVector2()) < 1);
        return ring == null ? null : ring.Get<Sprite>();
    }

    private static int CountStrokes(SceneObject ring) =>
        Enumerable.Range(0, ring.Transform.ChildCount).Count(i => ring.Transform.Child(i).Object.ActiveInScene);
}
