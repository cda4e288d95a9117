using Quellmarch.Game.Tests.Hud;

namespace Quellmarch.Game.Tests.Scripting;

/// <summary>A story wants to show something in the middle of a fight.</summary>
public sealed class PoliteCameraTests : HudTest
{
    private readonly CameraScrollBehaviour view;
    private readonly Vector2 before;

    public PoliteCameraTests()
    {
        view = UniqueGameObjects.GetScrollManager()!;
        before = Place;
        view.SetCameraBounds(new Bounds(new Vector3(before, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
    }

    private Vector2 Place => view.LastCameraPosition;

    [Fact]
    public void The_view_stays_while_a_ring_is_open_or_a_power_is_aimed_and_moves_once_the_hand_is_free()
    {
        var site = SceneObject.FindFirst<CheckpointArmyStructureScript>()!.towerHolders[1];
        foreach (var (begin, end) in ((Action, Action)[])[
            (() => UniqueGameObjects.GetGameBackgroundTouch()!.SetSelected(site.Object), () => SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!.Hide()),
            (() => InputFeed.Tap(Key.F), () => InputFeed.Tap(Key.Escape)),
            (() => InputFeed.Press(Key.Mouse1), () => InputFeed.Release(Key.Mouse1)),
            (() => InputFeed.Press(Key.Mouse2), () => InputFeed.Release(Key.Mouse2))])
        {
            begin();
            GameLoop.Run(2);
            PoliteCamera.Offer(view, before + new Vector2(1100, 0), 0.5f);
            GameLoop.RunSeconds(2);
            Assert.Equal(before, Place);
            end();
            GameLoop.RunSeconds(2);
            Assert.True(Place.X > before.X + 100, $"{Place} after {before}");
            view.ChangeCameraPosition(before);
            GameLoop.RunSeconds(0.5);
        }
        Assert.Empty(complaints);
    }

    /// <summary>He builds one tower after the other. An overview would take the next site away below his pointer.</summary>
    [Fact]
    public void Between_two_quick_clicks_it_neither_moves_nor_zooms()
    {
        var zoom = view.theCamera!.Zoom;
        InputFeed.Click(new Vector2(512, 300));
        GameLoop.RunSeconds(0.3);
        PoliteCamera.OfferOverview(view, before + new Vector2(300, 0), zoom * 0.8f, 0.5f);
        PoliteCamera.Zoom(view, zoom * 0.8f, 0.5f);
        for (var i = 0; i < 4; i++)
        {
            GameLoop.RunSeconds(0.6);
            Assert.Equal((before, zoom), (Place, view.theCamera.Zoom));
            InputFeed.Click(new Vector2(512, 300));
        }
        GameLoop.RunSeconds(2);
        Assert.NotEqual(before, Place);
        Assert.Equal(zoom * 0.8f, view.theCamera.Zoom, 0.01f);
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_also_stays_if_the_place_is_in_sight_or_the_player_is_busy_for_long_and_a_click_stops_it()
    {
        PoliteCamera.Offer(view, before + new Vector2(60, 40), 0.5f);
        GameLoop.RunSeconds(1);
        Assert.Equal(before, Place);

        InputFeed.Press(Key.Mouse1);
        GameLoop.Run(1);
        PoliteCamera.Offer(view, before + new Vector2(1100, 0), 0.5f);
        GameLoop.RunSeconds(7);
        InputFeed.Release(Key.Mouse1);
        GameLoop.RunSeconds(2);
        Assert.Equal(before, Place);

        PoliteCamera.Offer(view, before + new Vector2(1100, 0), 2);
        GameLoop.RunSeconds(0.3);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        var stopped = Place;
        GameLoop.RunSeconds(1);
        InputFeed.Release(Key.Mouse0);
        Assert.NotEqual(before, stopped);
        Assert.Equal(stopped, Place);
    }

    [Fact]
    public void While_he_scrolls_at_the_edge_of_the_window_the_view_is_his()
    {
        InputFeed.MovePointer(new Vector2(2, 400));
        GameLoop.RunSeconds(0.5);
        var from = Place.X;
        PoliteCamera.Offer(view, before + new Vector2(1100, 0), 0.5f);
        GameLoop.RunSeconds(0.5);
        Assert.True(Place.X < from - 100, $"{Place.X} after {from}");
        InputFeed.MovePointer(new Vector2(512, 400));
        GameLoop.RunSeconds(3);
        Assert.True(Place.X > from);
    }

    /// <summary>The wheel then changes where the view can end.</summary>
    [Fact]
    public void A_click_also_stops_it_on_its_way_to_the_edge_of_the_map_after_the_wheel_has_turned()
    {
        PoliteCamera.Offer(view, before + new Vector2(1900, 0), 3);
        GameLoop.RunSeconds(0.3);
        InputFeed.TurnWheel(-3);
        GameLoop.RunSeconds(0.7);
        InputFeed.Press(Key.Mouse0);
        GameLoop.Run(2);
        var stopped = Place;
        GameLoop.RunSeconds(1);
        InputFeed.Release(Key.Mouse0);
        Assert.Equal(stopped, Place);
    }
}
