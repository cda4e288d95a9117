using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Hits a tower, both in view and out of view.</summary>
public sealed class EdgeMarkerTests : HudTest
{
    private const float Reach = 56; // the size of a marker's arrow
    private const float DiscRadius = 32;

    private static readonly string[] panels =
    [
        "HeroPortrait/Model/Portrait", "HeroPortrait/Model/Life", "HeroPortrait/Model/Power 2", "HudInapps/Model/Dropgun", "PauseView/Model/PauseButton",
        "ResourcesView/Model/Energy", "ResourcesView/Model/CommandPoints", "TimerView/Model/Plate", "NotificationsView/Model/Banner",
    ];

    private readonly HealthBehaviour tower;

    public EdgeMarkerTests() => tower = SceneObject.Find("Far tower")!.Get<HealthBehaviour>()!;

    [Theory]
    [InlineData(-420, 330, 1280, 720)]
    [InlineData(-500, -500, 1280, 720)] // beyond the hero's panel
    [InlineData(-500, 1400, 1024, 768)] // beyond energy and command points
    [InlineData(750, 1400, 1024, 768)] // beyond the timer and its banner
    [InlineData(1900, -300, 2560, 1080)] // beyond the powers
    [InlineData(2600, 1200, 1920, 1080)] // beyond the pause button
    public void An_arrow_at_the_edge_points_at_what_is_hit_out_of_sight_and_covers_no_panel(float x, float y, int width, int height)
    {
        Screen.Resize(width, height);
        tower.Transform.Place(new Vector3(x, y, 0));
        GameLoop.Run(2);
        Assert.Null(FindMarker());
        Hit();
        var marker = FindMarker()!;
        var place = UniqueGameObjects.GetGuiCamera()!.WorldToScreen(marker.Transform.Position.ToVector2());
        Assert.True(place.X > Reach && place.Y > Reach && place.X < Screen.Width - Reach && place.Y < Screen.Height - Reach, $"{place}");
        var disc = Rect.Around(place, new Vector2(2 * DiscRadius));
        Assert.All(panels, path => Assert.False(AreaOf(UniqueGameObjects.GetGameCanvas()!.Child(path)!.Get<RectTransform>()!).Overlaps(disc), path));

        var way = UniqueGameObjects.GetWorldCamera()!.WorldToScreen(new Vector2(x, y)) - place;
        var arrow = marker.Object.Child("Marker/Arrow")!.Transform.Right;
        Assert.True(Vector2.Dot(Vector2.Normalize(way), arrow) > 0.99f, $"{arrow} for {way}");

        GameLoop.RunSeconds(1.1);
        Assert.Null(FindMarker());
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_arrow_stays_where_it_was_when_the_panels_have_come_back()
    {
        tower.Transform.Place(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(-300, 560)).ToVector3());
        GameLoop.Run(2);
        Hit();
        var (before, hud) = (PlaceOf(FindMarker()!), UniqueGameObjects.GetGameHud()!);
        hud.Hide(animate: true);
        GameLoop.RunSeconds(1);
        hud.Show();
        GameLoop.RunSeconds(1);
        Hit();
        Assert.Equal(before, PlaceOf(FindMarker()!));
    }

    [Fact]
    public void A_hero_who_starts_out_of_sight_needs_no_arrow_before_he_is_hit()
    {
        SceneObject.Find("Hero")!.Transform.Place(new Vector3(-900, -900, 0));
        GameLoop.Run(2);
        Assert.Null(FindMarker());
    }

    [Fact]
    public void An_arrow_leaves_a_boss_free()
    {
        tower.Transform.Place(new Vector3(-500, 330, 0));
        GameLoop.Run(2);
        Hit();
        var before = PlaceOf(FindMarker()!);
        var boss = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<HealthBehaviour>()!;
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(before), 0));
        var panel = Assets.LoadTemplate("hud/FellwrightBossFight")!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(panel);
        panel.Get<BossFightView>()!.SetBoss(boss);
        GameLoop.RunSeconds(1);
        Hit();
        Assert.InRange(Vector2.Distance(before, PlaceOf(FindMarker()!)), DiscRadius, 5 * DiscRadius);
    }

    [Fact]
    public void What_a_panel_hides_is_out_of_sight_too()
    {
        var panel = AreaOf(UniqueGameObjects.GetGameCanvas()!.Child("ResourcesView/Model/Energy")!.Get<RectTransform>()!);
        tower.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(panel.Center), 0));
        GameLoop.Run(2);
        Hit();
        Assert.NotNull(FindMarker());
    }

    [Fact]
    public void What_is_hit_behind_the_words_of_somebody_on_the_field_is_in_sight()
    {
        tower.Transform.Place(new Vector3(760, 200, 0));
        ContextPopupManager.Instance.ShowContextPopup("Somebody is in my way.", inWorld: true, tower.Object, default, ignoreTimeScale: false);
        GameLoop.Run(2);
        Hit();
        Assert.Null(FindMarker());
    }

    /// <summary>A refinery was lost because only its top was cut off.</summary>
    [Theory]
    [InlineData("ResourcesView/Model/Energy", 40, true)]
    [InlineData("ResourcesView/Model/Energy", 120, false)]
    [InlineData(null, 25, true)]
    [InlineData(null, 120, false)]
    public void What_is_hit_needs_an_arrow_at_the_edge_while_its_health_bar_is_out_of_sight(string? path, float below, bool pointed)
    {
        GameLoop.RunSeconds(9); // until the scene's banner has left
        var panel = path == null ? new Rect(Screen.Width * 0.36f, Screen.Height, 0, 0)
            : AreaOf(UniqueGameObjects.GetGameCanvas()!.Child(path)!.Get<RectTransform>()!);
        tower.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(panel.Center.X, panel.Y - below)), 0));
        GameLoop.RunSeconds(0.2);
        Hit();
        var marker = FindMarker();
        Assert.Equal(pointed, marker != null);
        if (marker != null) Assert.InRange(PlaceOf(marker).Y, Screen.Height * 0.7f, Screen.Height); // below the panels there
    }

    [Theory]
    [InlineData("ResourcesView/Model/Energy", 40, true)] // its flag is behind the panel
    [InlineData("ResourcesView/Model/Energy", 160, false)]
    [InlineData("HudInapps/Model/Dropgun", -60, false)] // only its ring is
    public void A_goal_needs_an_arrow_while_a_panel_covers_its_flag(string path, float below, bool pointed)
    {
        var panel = AreaOf(UniqueGameObjects.GetGameCanvas()!.Child(path)!.Get<RectTransform>()!);
        tower.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(panel.Center.X, panel.Y - below)), 0));
        var marker = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!.Get<BaseWarningScript>()!;
        marker.SetReferenceTransform(tower.Transform);
        GameLoop.Run(2);
        Assert.Equal(pointed, marker.IsPointing);
    }

    /// <summary>The flag of a near goal is high above that.</summary>
    [Theory]
    [InlineData(-60, 400)]
    [InlineData(640, 780)] // only its flag is out of sight
    public void The_arrow_to_a_goal_points_at_the_ground_where_the_player_has_to_go(float x, float y)
    {
        tower.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(x, y)), 0));
        var marker = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!.Get<BaseWarningScript>()!;
        marker.SetReferenceTransform(tower.Transform);
        GameLoop.Run(2);
        Assert.True(marker.IsPointing);
        var place = PlaceOf(marker);
        Assert.True(place.X < 150 || place.Y > Screen.Height - 150, $"{place}"); // at the edge, and not in the middle of a fight
        Assert.True(Vector2.Dot(Vector2.Normalize(new Vector2(x, y) - place), marker.Object.Child("Marker/Arrow")!.Transform.Right) > 0.99f);
    }

    /// <summary>The flag of a huge machine is above the upper edge when its bar is just below that.</summary>
    [Fact]
    public void The_arrow_to_a_raised_flag_leaves_the_health_bar_below_it_free()
    {
        GameLoop.RunSeconds(9); // until the scene's banner has left
        var middle = Screen.Width * 0.36f;
        tower.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(middle, Screen.Height / 2)), 0));
        var marker = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!.Get<BaseWarningScript>()!;
        marker.SetReferenceTransform(tower.Transform);
        marker.raised = 330;
        GameLoop.Run(2);
        Assert.True(marker.IsPointing);
        Assert.InRange(Math.Abs(PlaceOf(marker).X - middle), DiscRadius + 20, 5 * DiscRadius);
    }

    [Fact]
    public void What_is_hit_in_sight_or_while_no_HUD_is_seen_or_has_fallen_needs_no_arrow()
    {
        var place = tower.Transform.Position;
        tower.Transform.Place(new Vector3(760, 200, 0));
        GameLoop.Run(2);
        Hit();
        Assert.Null(FindMarker());
        tower.Transform.Place(place);
        GameLoop.Run(2);
        Hit();
        Assert.NotNull(FindMarker());
        UniqueGameObjects.GetGameHud()!.Hide(animate: true);
        GameLoop.Run(2);
        Assert.Null(FindMarker());
        UniqueGameObjects.GetGameHud()!.Show();
        GameLoop.Run(2);
        Assert.NotNull(FindMarker());
        tower.Kill();
        GameLoop.Run(2);
        Assert.Null(FindMarker());
    }

    [Fact]
    public void Arrows_at_what_lies_in_the_same_direction_stand_beside_each_other()
    {
        var template = Assets.LoadTemplate("hud/ObjectiveWarning")!;
        var markers = new[] { template, template, template }.Select(static one => PoolManager.Spawn(one)!.Get<BaseWarningScript>()!).ToList();
        foreach (var marker in markers) marker.SetReferenceTransform(tower.Transform);
        GameLoop.Run(2);
        var places = markers.ConvertAll(PlaceOf);
        Assert.All(places, place => Assert.DoesNotContain(places, other => other != place && Vector2.Distance(place, other) < 2 * DiscRadius));
        Assert.Equal(3, places.Distinct().Count());

        markers[0].Object.SetActive(false);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(places[1], PlaceOf(markers[1])); // the player may be about to click it
        tower.Transform.Place(tower.Transform.Position - new Vector3(0, 5, 0));
        GameLoop.Run(2);
        Assert.InRange(Vector2.Distance(places[1], PlaceOf(markers[1])), 1, DiscRadius);
        GameLoop.RunSeconds(0.5); // it glides there
        Assert.InRange(Vector2.Distance(places[0], PlaceOf(markers[1])), 0, 10);
        Assert.Empty(complaints);
    }

    /// <summary>The player may be about to click one of them.</summary>
    [Fact]
    public void A_new_arrow_pushes_no_other_away()
    {
        var template = Assets.LoadTemplate("hud/ObjectiveWarning")!;
        var (late, early) = (PoolManager.Spawn(template)!.Get<BaseWarningScript>()!, PoolManager.Spawn(template)!.Get<BaseWarningScript>()!);
        early.SetReferenceTransform(tower.Transform);
        GameLoop.Run(2);
        var before = PlaceOf(early);
        late.SetReferenceTransform(tower.Transform);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(before, PlaceOf(early));
        Assert.True(Vector2.Distance(before, PlaceOf(late)) >= 2 * DiscRadius);
    }

    [Fact]
    public void An_arrow_does_not_slide_away_when_the_list_of_goals_opens()
    {
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!.panel;
        tower.Transform.Place(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(Screen.Width + 300, AreaOf(goals).Center.Y)).ToVector3());
        var marker = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!.Get<BaseWarningScript>()!;
        marker.SetReferenceTransform(tower.Transform);
        GameLoop.RunSeconds(0.5);
        var before = PlaceOf(marker);
        goals.Object.SetActive(true);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(before, PlaceOf(marker));
        Assert.False(AreaOf(goals).Overlaps(Rect.Around(before, new Vector2(2 * DiscRadius))));
    }

    [Fact]
    public void A_click_on_the_disc_or_on_its_arrow_counts()
    {
        var marker = PoolManager.Spawn(Assets.LoadTemplate("hud/ObjectiveWarning")!)!;
        marker.Get<BaseWarningScript>()!.SetReferenceTransform(tower.Transform);
        GameLoop.Run(2);
        var (disc, tip) = (PlaceOf("Marker/Disc"), PlaceOf("Marker/Arrow/Tip"));
        var touch = marker.Get<BasicSpriteTouchBehaviour>()!;
        Assert.True(touch.EvaluateTouch(disc));
        Assert.True(touch.EvaluateTouch(tip));
        Assert.False(touch.EvaluateTouch(disc - (tip - disc)));

        Vector2 PlaceOf(string part) => marker.Child(part)!.Transform.Position.ToVector2();
    }

    /// <summary>Otherwise it would be a click on the ground, and what is selected would be lost.</summary>
    [Theory]
    [InlineData(0.1, false, true)]
    [InlineData(0.1, true, true)]
    [InlineData(1, false, false)]
    public void A_click_still_counts_just_after_the_sign_has_disappeared(double late, bool isDestroyed, bool counts)
    {
        tower.Transform.Place(new Vector3(2600, 300, 0));
        GameLoop.Run(2);
        Hit();
        var sign = FindMarker()!;
        GameLoop.RunSeconds(0.8);
        Hit();
        var (view, place) = (UniqueGameObjects.GetScrollManager()!, PlaceOf(sign));
        var before = view.LastCameraPosition;
        var (selection, site) = (UniqueGameObjects.GetGameBackgroundTouch()!, SceneObject.FindFirst<UnitDeployerScript>()!.Object);
        selection.SetSelected(site);
        if (isDestroyed) tower.Kill();
        while (sign.IsPointing) GameLoop.Run(1);
        GameLoop.RunSeconds(late);
        InputFeed.Click(place + new Vector2(DiscRadius, 0));
        GameLoop.RunSeconds(1);
        Assert.Equal(counts, selection.IsSelectedObject(site));
        Assert.Equal(counts, Vector2.Distance(before, view.LastCameraPosition) > 5);
    }

    [Theory]
    [InlineData(0.3, false)] // the player was aiming at what is below it
    [InlineData(1, true)]
    public void A_click_goes_through_a_sign_that_has_just_appeared(double later, bool counts)
    {
        tower.Transform.Place(new Vector3(2600, 300, 0));
        GameLoop.Run(2);
        for (var since = 0.0; since < later; since += 0.3)
        {
            Hit();
            GameLoop.RunSeconds(0.3);
        }
        var before = UniqueGameObjects.GetScrollManager()!.LastCameraPosition;
        InputFeed.Click(PlaceOf(FindMarker()!));
        GameLoop.RunSeconds(1);
        Assert.Equal(counts, Vector2.Distance(before, UniqueGameObjects.GetScrollManager()!.LastCameraPosition) > 5);
    }

    [Fact]
    public void A_sign_that_comes_and_goes_with_slow_shots_can_be_clicked_whenever_it_is_there()
    {
        tower.Transform.Place(new Vector3(2600, 300, 0));
        GameLoop.Run(2);
        Hit();
        GameLoop.RunSeconds(2);
        Assert.Null(FindMarker());
        Hit();
        var before = UniqueGameObjects.GetScrollManager()!.LastCameraPosition;
        InputFeed.Click(PlaceOf(FindMarker()!));
        GameLoop.RunSeconds(1);
        Assert.InRange(Vector2.Distance(before, UniqueGameObjects.GetScrollManager()!.LastCameraPosition), 5, float.MaxValue);
    }

    /// <summary>Such as a squad that says why it waits.</summary>
    [Theory]
    [InlineData("ResourcesView/Model/Energy")]
    [InlineData("HeroPortrait/Model/Portrait")]
    public void A_remark_is_never_behind_a_panel(string path)
    {
        var panel = AreaOf(UniqueGameObjects.GetGameCanvas()!.Child(path)!.Get<RectTransform>()!);
        var camera = UniqueGameObjects.GetWorldCamera()!;
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).ShowRemark(camera.ScreenToWorld(panel.Center - new Vector2(0, 30)), "REFUSED_FLYER");
        var text = SceneObject.Find("Remark")!;
        for (var i = 0; i < 4; i++)
        {
            var place = camera.WorldToScreen(text.Transform.Position.ToVector2());
            Assert.False(panel.Overlaps(Rect.Around(place, text.Get<TextMesh>()!.Layout.Size)), $"{place}");
            Assert.InRange(Vector2.Distance(place, panel.Center), 0, 250);
            GameLoop.RunSeconds(0.5);
        }
    }

    /// <summary>A click on a power can cause one, and the pointer is still on the button then.</summary>
    [Fact]
    public void A_remark_is_not_behind_a_tooltip()
    {
        InputFeed.MovePointer(AreaOf(UniqueGameObjects.GetMainHeroPortrait()!.GetPower(0)!.Get<RectTransform>()!).Center);
        GameLoop.RunSeconds(0.5);
        var tooltip = AreaOf(SceneObject.FindFirst<HotkeyTooltipViewScript>()!.content);
        var camera = UniqueGameObjects.GetWorldCamera()!;
        var text = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).ShowRemark(camera.ScreenToWorld(tooltip.Center), "REFUSED_FLYER")!;
        var place = camera.WorldToScreen(text.Transform.Position.ToVector2());
        Assert.False(tooltip.Overlaps(Rect.Around(place, text.Get<TextMesh>()!.Layout.Size)), $"{place}");
    }

    [Fact]
    public void A_remark_appears_beside_an_arrow()
    {
        tower.Transform.Place(new Vector3(2600, 300, 0));
        GameLoop.Run(2);
        Hit();
        var arrow = PlaceOf(FindMarker()!);
        var camera = UniqueGameObjects.GetWorldCamera()!;
        var text = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).ShowRemark(camera.ScreenToWorld(arrow - new Vector2(0, 40)), "REFUSED_FLYER")!;
        var words = Rect.Around(camera.WorldToScreen(text.Transform.Position.ToVector2()), text.Get<TextMesh>()!.Layout.Size);
        Assert.False(words.Overlaps(Rect.Around(arrow, new Vector2(2 * DiscRadius))));
    }

    [Fact]
    public void A_remark_does_not_cover_a_different_one()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(Screen.Width / 2, Screen.Height / 2));
        var texts = new[] { "REFUSED_IN_FOG", "REFUSED_HERO_NOT_LANDED" }.Select(text => player.ShowRemark(place, text)!).ToList();
        for (var i = 0; i < 4; i++)
        {
            var areas = texts.ConvertAll(static text => Rect.Around(text.Transform.Position.ToVector2(), text.Get<TextMesh>()!.Layout.Size));
            Assert.False(areas[0].Overlaps(areas[1]));
            GameLoop.RunSeconds(0.5);
        }
    }

    private static Vector2 PlaceOf(BaseWarningScript marker) => UniqueGameObjects.GetGuiCamera()!.WorldToScreen(marker.Transform.Position.ToVector2());

    private void Hit()
    {
        tower.doDamage(new DamageData { damage = 1 });
        GameLoop.Run(2);
    }

    private static UnderAttackWarningScript? FindMarker()
    {
        var warnings = new List<UnderAttackWarningScript>();
        SceneObject.FindAll(warnings);
        return warnings.Find(static warning => warning.Object.Child("Marker")!.ActiveSelf);
    }
}
