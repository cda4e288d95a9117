using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Arms powers with the mouse and casts them.</summary>
public sealed class PowersTests : HudTest
{
    private readonly InappsUIScript bar;
    private readonly GameBackgroundTouchBehaviour selection;
    private readonly SavegamePowersImpl stock = new(new SavegamePowersData());

    public PowersTests() => (bar, selection) = (UniqueGameObjects.GetPowersUI()!, UniqueGameObjects.GetGameBackgroundTouch()!);

    private PowerViewScript Strike => bar.GetPowerView(0)!;

    [Fact]
    public void An_armed_power_is_cast_where_one_clicks_but_not_into_the_dark_nor_on_blocked_ground()
    {
        Click(Strike);
        Assert.Equal((true, true), (Strike.IsSelected, selection.IsSelectedObject(Strike.Object)));
        Assert.Null(SceneObject.Find("ErrorMarker"));
        ClickGround(1250, 650);
        Assert.NotNull(SceneObject.Find("ErrorMarker"));
        Assert.Equal((true, true), (Strike.IsSelected, Strike.GetPower()!.IsReady())); // the player sees nothing there
        ClickGround(860, 420);
        Assert.Equal((false, false, true), (Strike.IsSelected, Strike.GetPower()!.IsReady(), selection.Selected == null));
        Click(Strike);
        Assert.False(Strike.IsSelected); // it is cooling down

        var mines = bar.GetPowerView(2)!;
        var region = SceneObject.Find("No powers here")!;
        region.Transform.Place(new Vector3(860, 420, 0));
        Click(mines);
        ClickGround(900, 420);
        Assert.Equal((true, true), (mines.IsSelected, mines.GetPower()!.IsReady()));
        ClickGround(700, 420);
        Assert.False(mines.IsSelected);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_drop_gun_on_a_free_tower_site_leaves_it_the_clicks()
    {
        var site = Assets.LoadTemplate("structures/tower_holder")!.Instantiate();
        site.Transform.Place(new Vector3(900, 300, 0));
        Click(bar.GetDropgunPower());
        ClickGround(900, 300);
        GameLoop.RunSeconds(2);
        Assert.NotNull(SceneObject.FindFirst<PowerDropgunScript>());
        ClickGround(900, 315);
        Assert.True(selection.IsSelectedObject(site));
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_clicks_on_in_the_dark_reads_one_reason_at_a_time()
    {
        Click(Strike);
        ClickGround(1250, 650);
        ClickGround(1240, 650);
        ClickGround(1250, 640);
        var texts = new List<TextMesh>();
        SceneObject.FindAll(texts);
        Assert.Single(texts, static text => text.Text == Localization.GetLocalizedString("REFUSED_IN_FOG"));
    }

    /// <summary>At the edge of sight, the ground already looks dark.</summary>
    [Fact]
    public void An_enemy_whom_the_player_sees_on_dark_ground_can_be_bombed()
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        var place = Enumerable.Range(0, 200).Select(static i => new Vector2(700 + 4 * i, 420)).First(place => !player.IsVisible(place));
        var enemy = Assets.LoadTemplate("fellwright/fellplague")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(place, 0));
        GameLoop.RunSeconds(0.1);
        Assert.True(enemy.IsSeen);
        Click(Strike);
        ClickGround(place.X, place.Y);
        Assert.False(Strike.IsSelected);
    }

    [Fact]
    public void When_enough_mines_are_out_the_button_says_so()
    {
        var mines = bar.GetPowerView(2)!;
        mines.IncreaseCount(9);
        for (var i = 0; i < 5; i++)
        {
            Click(mines);
            ClickGround(620 + 40 * i, 250);
            GameLoop.RunSeconds(1.2);
        }
        Assert.True(mines.GetPower()!.IsAtLimit);
        Click(mines);
        Assert.Equal((false, "REFUSED_AT_LIMIT"), (mines.IsSelected, HotkeyViewElementScript.Explained!.obstacleKey));
    }

    /// <summary>Half a second too early, he has his eyes on the field and clicks there all the same.</summary>
    [Theory]
    [InlineData(Key.Mouse0)]
    [InlineData(Key.R)]
    public void A_click_for_a_power_that_isnt_ready_yet_unselects_nobody(Key pressed)
    {
        var gun = bar.GetDropgunPower();
        Click(gun);
        ClickGround(860, 420);
        var hero = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).SpawnMainHeroSquad(new Vector2(620, 300), Assets.LoadTemplate("heroes/marine")!)!;
        GameLoop.RunSeconds(1);
        hero.Get<SquadSelectScript>()!.Select();
        var cooldown = gun.GetPower()!.Cooldown;
        cooldown.Reset(cooldown.total - 0.3f);
        if (pressed == Key.Mouse0) Click(gun);
        else InputFeed.Tap(pressed);
        GameLoop.RunSeconds(0.5);
        Assert.Equal("Not charged yet", SceneObject.FindFirst<HotkeyTooltipViewScript>()!.refusalText.Text);
        ClickGround(700, 420);
        Assert.Equal((true, true), (hero.isSelected, gun.GetPower()!.IsReady()));
        GameLoop.RunSeconds(2);
        ClickGround(700, 420);
        Assert.False(hero.isSelected);
    }

    [Theory]
    [InlineData(2, "REFUSED_LAND_FIRST")]
    [InlineData(0, "")] // it is used up, also after the landing
    public void While_the_next_click_lands_the_hero_a_power_says_so(int left, string reason)
    {
        bar.Configure([new() { powerKey = "power_titandoom", count = left }]);
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        army.GetMainHeroSquad()!.Recall();
        GameLoop.RunSeconds(3);
        SceneObject.FindFirst<HeroPortraitUIPortraitScript>()!.OnDeploySelected();
        InputFeed.Tap(Key.F);
        GameLoop.Run(3);
        var sign = Strike.Get<HotkeyViewElementScript>()!;
        Assert.Equal((false, left > 0, reason), (Strike.IsSelected, sign.IsRefused, sign.RefusalKey));
    }

    [Fact]
    public void Nobody_arms_one_while_the_players_hands_are_off()
    {
        UniqueGameObjects.GetInputBlocker()!.Block(0.5f);
        GameLoop.Run(2);
        Click(Strike);
        Assert.False(Strike.IsSelected);
        GameLoop.RunSeconds(0.6);
        Click(Strike);
        Assert.True(Strike.IsSelected);
    }

    [Fact]
    public void After_the_victory_no_key_spends_one()
    {
        GenericLogic.Victory();
        GameLoop.RunSeconds(0.7);
        InputFeed.Tap(Key.F);
        GameLoop.Run(3);
        Assert.False(Strike.IsSelected);
    }

    [Fact]
    public void Another_button_takes_over_and_the_click_that_disarms_casts_nothing()
    {
        Click(Strike);
        Click(bar.GetPowerView(1)!);
        Assert.Equal((false, true), (Strike.IsSelected, bar.GetPowerView(1)!.IsSelected));
        Assert.False(selection.CanSelect(SceneObject.Find("Depot")!));
        Click(bar.GetPowerView(1)!);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (bar.GetPowerView(1)!.IsSelected, bar.GetPowerView(1)!.GetPower()!.IsReady()));
    }

    [Fact]
    public void A_key_arms_a_power_or_casts_it_at_once_below_the_pointer()
    {
        var settings = GameManager.GetInstance().UserSettings;
        InputFeed.MovePointer(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(new Vector2(860, 420)));
        Tap(Key.F);
        Assert.Equal((true, true), (Strike.IsSelected, Strike.GetPower()!.IsReady()));
        Tap(Key.F);
        Assert.False(Strike.IsSelected);
        settings.SmartCast = true;
        Tap(Key.F);
        settings.SmartCast = false;
        Assert.Equal((false, false), (Strike.IsSelected, Strike.GetPower()!.IsReady()));

        static void Tap(Key key)
        {
            InputFeed.Tap(key);
            GameLoop.Run(3);
        }
    }

    /// <summary>He reads there what it does, and which key it has.</summary>
    [Fact]
    public void A_quick_cast_doesnt_strike_the_ground_behind_its_button()
    {
        var (view, camera) = (UniqueGameObjects.GetScrollManager()!, UniqueGameObjects.GetWorldCamera()!);
        var button = AreaOf(Strike.Get<RectTransform>()!).Center;
        view.SetCameraBounds(new Bounds(new Vector3(860, 420, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
        view.ChangeCameraPosition(view.LastCameraPosition + new Vector2(860, 420) - camera.ScreenToWorld(button));
        InputFeed.MovePointer(button);
        GameLoop.Run(2);
        GameManager.GetInstance().UserSettings.SmartCast = true;
        InputFeed.Tap(Key.F);
        GameLoop.Run(3);
        GameManager.GetInstance().UserSettings.SmartCast = false;
        Assert.Equal((true, true), (Strike.IsSelected, Strike.GetPower()!.IsReady()));
    }

    [Fact]
    public void A_key_uses_no_power_while_the_powers_are_hidden()
    {
        CinematicHelperMethods.HidePowersHud();
        InputFeed.Tap(Key.F);
        GameLoop.Run(3);
        Assert.False(Strike.IsSelected);
    }

    /// <summary>Both find the nearest ground if the player aims a little beside it.</summary>
    [Fact]
    public void A_quick_cast_reaches_the_same_places_as_a_click()
    {
        var player = UniqueGameObjects.GetMainPlayer()!;
        var shore = Enumerable.Range(0, 1200).Select(static i => new Vector2(400 + i, 420)).First(place => player.IsVisible(place)
            && !player.IsWalkableTerrain(place) && ((AimedPower)Strike).CanInvokeOnTerrain(place));
        var settings = GameManager.GetInstance().UserSettings;
        InputFeed.MovePointer(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(shore));
        settings.SmartCast = true;
        InputFeed.Tap(Key.F);
        GameLoop.Run(3);
        settings.SmartCast = false;
        Assert.False(Strike.GetPower()!.IsReady());
    }

    [Theory]
    [InlineData("power_vozovadu_surge")]
    [InlineData("power_accumulator")]
    public void A_power_about_energy_cant_be_wasted_where_there_is_none(string power)
    {
        bar.Configure([new() { powerKey = power, count = 2 }]);
        GameLoop.Run(2);
        Assert.True(Strike.CanBeSelected());
        UniqueGameObjects.GetResourcesView()!.HideAll();
        GameLoop.Run(2);
        Click(Strike);
        Assert.Equal((false, "POWER_NEEDS_ENERGY"), (Strike.IsSelected, Strike.Get<HotkeyViewElementScript>()!.obstacleKey));
        UniqueGameObjects.GetResourcesView()!.ShowAll();
        GameLoop.Run(2);
        Click(Strike);
        Assert.Equal((true, ""), (Strike.IsSelected, Strike.Get<HotkeyViewElementScript>()!.obstacleKey));
    }

    [Fact]
    public void Only_limited_powers_are_taken_from_the_stock_and_the_last_one_shuts_the_door()
    {
        stock.GetPower("power_titandoom").count = 1;
        stock.GetPower("power_structure_minitower").count = 7;
        stock.SetSelectedPower("power_titandoom", 0);
        bar.Configure(stock.GetSelectedPowers(), stock);
        Click(bar.GetDropgunPower());
        ClickGround(860, 420);
        Click(Strike);
        ClickGround(800, 420);
        GameLoop.RunSeconds(2);
        Assert.Equal((7, 0), (stock.GetPower("power_structure_minitower").count, stock.GetPower("power_titandoom").count));
        bar.OpenPowers();
        GameLoop.RunSeconds(2);
        Assert.Equal((false, true), (Strike.CanBeSelected(), Strike.door.Object.ActiveSelf));
    }

    [Fact]
    public void A_door_is_seen_until_it_has_slid_away()
    {
        bar.ClosePowers();
        GameLoop.RunSeconds(0.5);
        bar.OpenPowers();
        GameLoop.RunSeconds(0.2);
        Assert.True(Strike.door.Object.ActiveSelf);
        GameLoop.RunSeconds(0.2);
        Assert.False(Strike.door.Object.ActiveSelf);
    }

    [Fact]
    public void Each_call_of_the_drop_gun_counts_for_its_award()
    {
        var calls = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_DROPGUNS)!;
        var before = calls.Current;
        Click(bar.GetDropgunPower());
        ClickGround(860, 420);
        Assert.Equal(before + 1, calls.Current);
    }

    [Fact]
    public void The_time_of_a_drop_gun_stands_still_during_a_film()
    {
        Click(bar.GetDropgunPower());
        ClickGround(860, 420);
        GameLoop.RunSeconds(3);
        SceneObject.FindFirst<PowerDropgunScript>()!.Get<HealthBehaviour>()!.SetInvulnerable(true);
        UniqueGameObjects.GetInputBlocker()!.Block();
        GameLoop.RunSeconds(90);
        Assert.True(SceneObject.FindFirst<PowerDropgunScript>() is { Exists: true });
        UniqueGameObjects.GetInputBlocker()!.Unblock();
        GameLoop.RunSeconds(90);
        Assert.Null(SceneObject.FindFirst<PowerDropgunScript>());
    }

    [Fact]
    public void A_power_that_cools_down_behind_its_door_opens_as_soon_as_it_is_ready()
    {
        Click(Strike);
        ClickGround(860, 420);
        bar.ClosePowers();
        bar.OpenPowers();
        GameLoop.Run(5);
        Assert.False(Strike.CanBeSelected());
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false), (Strike.CanBeSelected(), Strike.door.Object.ActiveSelf));

        bar.SetPowersEnabled(false);
        UniqueGameObjects.GetGameHud()!.Hide(animate: true);
        GameLoop.RunSeconds(1);
        UniqueGameObjects.GetGameHud()!.Show();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true), (Strike.CanBeSelected(), bar.GetDropgunPower().CanBeSelected()));
    }

    [Fact]
    public void One_that_stays_armed_strikes_again_only_when_it_has_cooled_down()
    {
        GameSettings.currentGameSettings.GetConfiguration("power_titandoom").SetBool("unselectOnInvoke", false);
        bar.Configure([new() { powerKey = "power_titandoom", count = 2 }]);
        Click(Strike);
        ClickGround(860, 420);
        ClickGround(800, 420);
        Assert.Equal(("1", true), (Strike.countLabel!.Text, Strike.IsSelected));
        GameLoop.RunSeconds(1);
        ClickGround(800, 420);
        Assert.Equal(("0", false), (Strike.countLabel.Text, Strike.IsSelected));
    }

    [Fact]
    public void What_nobody_can_use_leaves_its_slot_empty()
    {
        List<Power?> powers =
        [
            new() { powerKey = "power_of_love", count = 2 }, new() { powerKey = "power_titandoom", count = -3 }, null,
            new() { powerKey = "power_titandoom", count = 1 },
        ];
        bar.Configure(powers);
        Assert.All(bar.PowerupsViews, view => Assert.False(view.CanBeSelected()));
        Assert.Equal(3, complaints.Count);
        Assert.Equal([2, -3, 1], powers.Where(power => power != null).Select(power => power!.count));
    }
}
