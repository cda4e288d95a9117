using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>A goal to the right of the view has a sign at that edge, and what the player wants to click is below the sign.</summary>
public sealed class EdgeMarkerClickTests : HudTest
{
    private const float DiscRadius = 36;
    private const float RingRadius = 95; // the view moves this far at most to show all of a building's ring

    private readonly CameraScrollBehaviour view;
    private readonly GameBackgroundTouchBehaviour selection;
    private readonly Camera camera;
    private readonly BaseWarningScript sign;

    public EdgeMarkerClickTests()
    {
        (view, selection) = (UniqueGameObjects.GetScrollManager()!, UniqueGameObjects.GetGameBackgroundTouch()!);
        camera = UniqueGameObjects.GetWorldCamera()!;
        SceneObject.Find("Notice trials")!.SetActive(false); // its buttons are at this edge
        var goal = new SceneObject("Goal");
        goal.Transform.Place(new Vector3(4400, 430, 0));
        sign = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!.Get<BaseWarningScript>()!;
        sign.SetReferenceTransform(goal.Transform);
        GameLoop.RunSeconds(1);
    }

    private Vector2 Place => UniqueGameObjects.GetGuiCamera()!.WorldToScreen(sign.Transform.Position.ToVector2());

    private float Alpha => sign.Object.Child("Marker/Disc")!.Get<Sprite>()!.Alpha;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_click_on_a_sign_is_for_whatever_waits_for_a_place_on_the_ground(bool isLanding)
    {
        var scout = Assets.LoadTemplate("army/ranger")!.Instantiate(); // the player has to see the ground there
        scout.Transform.Place(new Vector3(camera.ScreenToWorld(Place), 0));
        GameLoop.RunSeconds(1);
        var (power, hero) = (UniqueGameObjects.GetPowersUI()!.GetPowerView(0)!, SceneObject.FindFirst<HeroPortraitUIPortraitScript>()!);
        if (isLanding)
        {
            SceneObject.FindFirst<HeroPortraitUIScript>()!.OnRecallHero();
            GameLoop.RunSeconds(2);
        }
        var before = view.LastCameraPosition;
        Click(isLanding ? hero.deployButton! : power);
        Assert.NotNull(selection.Selected);
        GameLoop.RunSeconds(0.6);
        Assert.InRange(Alpha, 0, 0.3f);
        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.Null(selection.Selected);
        Assert.Equal((before, isLanding), (view.LastCameraPosition, power.GetPower()!.IsReady()));

        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.NotEqual(before, view.LastCameraPosition);
        Assert.Empty(complaints);
    }

    /// <summary>Otherwise, whoever looks for a better place drops it below the sign.</summary>
    [Fact]
    public void After_a_refusal_a_click_on_a_sign_moves_the_view_and_the_power_stays_armed()
    {
        var power = UniqueGameObjects.GetPowersUI()!.GetPowerView(0)!;
        Click(power);
        var before = view.LastCameraPosition;
        power.InvokePower(new Vector2(90000, 0)); // in the dark
        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.NotEqual(before, view.LastCameraPosition);
        Assert.Equal((true, true), (power.IsSelected, power.GetPower()!.IsReady()));
    }

    /// <summary>Otherwise it would be a click on the ground, and the player's troops would no longer be selected.</summary>
    [Fact]
    public void A_click_on_the_sign_of_a_goal_that_has_just_been_reached_still_shows_the_place()
    {
        var before = view.LastCameraPosition;
        sign.Release();
        GameLoop.RunSeconds(0.1);
        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.NotEqual(before, view.LastCameraPosition);
        Assert.False(sign.Object.ActiveSelf);
    }

    [Theory]
    [InlineData("minigun_tower")]
    [InlineData("deploy_platform")]
    [InlineData("tower_holder")]
    public void A_sign_makes_room_for_a_building_of_the_players(string kind)
    {
        var (before, from) = (Place, view.LastCameraPosition);
        var building = Assets.LoadTemplate("structures/" + kind)!.Instantiate();
        building.Transform.Place(new Vector3(camera.ScreenToWorld(before), 0));
        GameLoop.RunSeconds(1);
        Assert.InRange(Vector2.Distance(before, Place), DiscRadius, 240);
        Assert.Equal(before.X, Place.X, 1f); // it is still at the edge
        Click(before);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(building, selection.Selected);
        Assert.InRange(Vector2.Distance(from, view.LastCameraPosition), 0, RingRadius);
        selection.UnselectObject(); // its ring would cover the sign
        GameLoop.RunSeconds(0.5);
        from = view.LastCameraPosition;
        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.NotEqual(from, view.LastCameraPosition);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Without_room_the_sign_is_faint_and_the_click_is_for_the_building()
    {
        var (place, from) = (Place, view.LastCameraPosition);
        for (var i = -6; i <= 6; i++)
            Assets.LoadTemplate("structures/minigun_tower")!.Instantiate().Transform.Place(new Vector3(camera.ScreenToWorld(place + new Vector2(-10, 50 * i - 20)), 0));
        GameLoop.RunSeconds(1);
        Assert.InRange(Alpha, 0, 0.3f);
        Click(Place);
        GameLoop.RunSeconds(0.5);
        Assert.InRange(Vector2.Distance(from, view.LastCameraPosition), 0, RingRadius);
        Assert.NotNull(selection.Selected);
    }

    [Fact]
    public void It_does_not_dodge_the_buildings_that_pass_while_the_view_moves()
    {
        view.SetCameraBounds(new Bounds(new Vector3(680, 430, 0), new Vector3(6000, 4000, 0)), updateZoom: false);
        var before = Place;
        SceneObject.Find("Far tower")!.Transform.Place(new Vector3(camera.ScreenToWorld(before) + new Vector2(200, 0), 0));
        for (var i = 0; i < 20; i++)
        {
            Scroll(20, 0);
            Assert.Equal(before, Place);
        }
        Scroll(-200, 0); // now the tower is below the sign
        GameLoop.RunSeconds(1);
        var aside = Place - before;
        Assert.InRange(aside.Length(), DiscRadius, 240);
        for (var i = 1; i <= 10; i++)
        {
            Scroll(0, -3); // the tower and the place that the sign points at move along the edge
            Assert.Equal(aside.Y + 3 * i, Place.Y - before.Y, 1f);
        }
        Scroll(300, 30);
        GameLoop.RunSeconds(1);
        Assert.Equal(before, Place);
    }

    private void Scroll(float x, float y)
    {
        view.ChangeCameraPosition(view.LastCameraPosition + new Vector2(x, y));
        GameLoop.Run(2);
    }
}
