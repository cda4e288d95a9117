using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Selects things that reach far.</summary>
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

    private static int CountStrokes(SceneObject ring) =>
        Enumerable.Range(0, ring.Transform.ChildCount).Count(i => ring.Transform.Child(i).Object.ActiveInScene);
}
