using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Opens the rings of everything that has one, and uses them with mouse and keys.</summary>
public sealed class QuickMenuTests : HudTest
{
    private readonly ArmyPlayerController player;
    private readonly SelectedObjectQuickMenuScript menus;

    public QuickMenuTests()
    {
        player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        menus = SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!;
    }

    private float Energy => player.energy!.GetCurrentEnergy();
    private CheckpointArmyStructureScript Refinery => SceneObject.FindFirst<CheckpointArmyStructureScript>()!;

    [Fact]
    public void Two_presses_or_one_key_build_a_tower_and_what_is_too_dear_is_refused()
    {
        var holder = Refinery.towerHolders[1];
        Open(holder);
        player.energy!.SetCurrentEnergy(60);
        ClickButton("Minigun tower");
        ClickButton("Laser tower"); // a different one: two first presses buy nothing
        ClickButton("Laser tower");
        Assert.Equal((60, true, true), (Energy, menus.IsShowing(), holder.IsEmpty));
        ClickButton("Minigun tower");
        ClickButton("Minigun tower");
        Assert.Equal((10, false, TowerType.MINIGUN), (Energy, menus.IsShowing(), holder.Tower!.towerType));

        player.energy.SetCurrentEnergy(100);
        GameLoop.RunSeconds(7);
        Open(holder.Tower);
        Tap(Key.T);
        Assert.Equal((1, true), (holder.Tower.Get<SpecialsContainer>()!.GetLevel(0), menus.IsShowing())); // there may be more to buy
        Tap(Key.U);
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false), (holder.Object.ActiveSelf, menus.IsShowing()));
        Open(holder);
        Tap(Key.T);
        Assert.False(holder.IsEmpty);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Whoever_presses_a_key_twice_out_of_habit_doesnt_buy_the_next_level()
    {
        player.energy!.SetTotalEnergy(600);
        player.energy.SetCurrentEnergy(600);
        Open(Refinery);
        var shield = Refinery.GetInChildren<CheckpointArmyStructureShieldControllerScript>()!;
        Tap(Key.Y);
        var first = shield.GetPaid();
        GameLoop.RunSeconds(0.8);
        Tap(Key.Y);
        Assert.Equal((true, first), (first > 0, shield.GetPaid()));
        GameLoop.RunSeconds(0.5);
        Tap(Key.Y);
        Assert.True(shield.GetPaid() > first);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Each_click_on_a_blocked_site_says_why_nothing_can_be_built_there()
    {
        var holder = Refinery.towerHolders[1];
        Open(holder);
        holder.IsBlocked = true;
        GameLoop.RunSeconds(0.5);
        Assert.False(menus.IsShowing());
        for (var clicks = 1; clicks <= 2; clicks++)
        {
            Click(ScreenOf(holder.Object));
            Assert.Equal(clicks, CountReasons());
            Assert.False(menus.IsShowing());
        }
        holder.IsBlocked = false;
        Open(holder);
        Assert.Equal(2, CountReasons());
        Assert.Empty(complaints);

        static int CountReasons()
        {
            var texts = new List<TextMesh>();
            SceneObject.FindAll(texts);
            return texts.Count(static text => text.Text == "Blocked by a crawler");
        }
    }

    [Fact]
    public void A_refinery_sells_its_radar_once_and_its_shield_in_steps()
    {
        player.energy!.SetCurrentEnergy(220);
        Open(Refinery);
        for (var i = 0; i < 3; i++) ClickButton("Radar");
        Assert.Equal((170, 1), (Energy, Refinery.GetArmyRadarCurrentLevel()));
        for (var i = 0; i < 4; i++) ClickButton("Shield");
        Assert.Equal((20, 2), (Energy, Refinery.Get<CheckpointArmyStructureShieldControllerScript>()!.GetLevel()));
        ClickButton("Shield");
        ClickButton("Shield");
        Assert.Equal((20, true), (Energy, menus.IsShowing()));
        GameLoop.RunSeconds(2); // the refusal has had time to be read
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_platform_offers_families_and_then_their_squads()
    {
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        var before = squads.Count;
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        Open(platform);
        Tap(Key.U); // the mechas: their squads now have the first keys, and the families the others
        GameLoop.RunSeconds(0.4);
        Tap(Key.H);
        GameLoop.RunSeconds(0.4);
        ClickButton("Diplomat");
        ClickButton("Diplomat");
        Assert.Equal((before + 1, "MasterDiplomat", 110), (squads.Count, squads[^1].squadType, Energy));
        GameLoop.RunSeconds(0.2);
        Assert.False(menus.IsShowing());

        // Closed immediately after the press: no squads appear without their families.
        Open(platform);
        Tap(Key.T);
        menus.Hide();
        GameLoop.RunSeconds(0.3);
        Assert.False(menus.deployQuickMenuManager.IsShowing());
        Assert.Empty(complaints);
    }

    [Fact]
    public void Escape_goes_back_to_the_families_and_leaves_the_view_where_the_player_has_scrolled()
    {
        var (platform, view) = (SceneObject.FindFirst<UnitDeployerScript>()!, UniqueGameObjects.GetScrollManager()!);
        view.SetCameraBounds(new Bounds(platform.Transform.Position, new Vector3(6000, 6000, 0)), updateZoom: false);
        Open(platform);
        Tap(Key.T);
        GameLoop.RunSeconds(0.5);
        view.ChangeCameraPosition(view.LastCameraPosition + new Vector2(1500, 0));
        GameLoop.Run(2);
        var before = view.LastCameraPosition;
        Tap(Key.Escape);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((before, true, false), (view.LastCameraPosition, menus.IsShowing(), menus.deployQuickMenuManager.psyQuickMenuManager.IsShowing()));
        Tap(Key.U); // the keys are for the families again
        GameLoop.RunSeconds(0.5);
        Assert.True(menus.deployQuickMenuManager.mechaQuickMenuManager.IsShowing());
        for (var i = 0; i < 2; i++) Tap(Key.Escape);
        GameLoop.RunSeconds(0.3);
        Assert.False(menus.IsShowing());
    }

    /// <summary>Its first click has been forgotten, although the other one was chosen with a key.</summary>
    [Fact]
    public void One_click_goes_back_to_the_first_family()
    {
        Open(SceneObject.FindFirst<UnitDeployerScript>()!);
        var soldiers = ScreenOfButton(FindButton(Localization.GetLocalizedString("TOOLTIP_FAMILY_ARMY")));
        Click(soldiers);
        GameLoop.RunSeconds(0.5);
        Tap(Key.K);
        GameLoop.RunSeconds(0.5);
        Assert.True(menus.deployQuickMenuManager.mechaQuickMenuManager.IsShowing());
        Click(soldiers);
        GameLoop.RunSeconds(0.5);
        Assert.True(menus.deployQuickMenuManager.armyQuickMenuManager.IsShowing());
    }

    [Fact]
    public void The_families_explain_themselves_without_covering_the_squads_of_the_open_one()
    {
        Open(SceneObject.FindFirst<UnitDeployerScript>()!);
        Tap(Key.T);
        GameLoop.RunSeconds(0.5);
        foreach (var family in (string[])["TOOLTIP_FAMILY_ARMY", "TOOLTIP_FAMILY_MECHA"])
        {
            var text = Localization.GetLocalizedString(family);
            InputFeed.MovePointer(ScreenOfButton(FindButton(text)));
            GameLoop.RunSeconds(0.8);
            var tooltip = SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!;
            Assert.Equal(text, tooltip.tooltipDescription.Text);
            var buttons = new List<MenuButtonBehaviour>();
            SceneObject.FindAll(buttons);
            Assert.DoesNotContain(buttons, button => button.IsActiveAndEnabled && AreaOf(tooltip.tooltipTransform).Contains(ScreenOfButton(button)));
        }
    }

    /// <summary>The pointer may have come to the family just before the click, so that its explanation is due while the squads appear.</summary>
    [Theory]
    [InlineData(0.05)]
    [InlineData(0.15)]
    public void A_family_that_is_opened_at_once_neither_covers_its_squads_nor_asks_for_another_click(double before)
    {
        Open(SceneObject.FindFirst<UnitDeployerScript>()!);
        var family = ScreenOfButton(FindButton(Localization.GetLocalizedString("TOOLTIP_FAMILY_ARMY")));
        InputFeed.MovePointer(family);
        GameLoop.RunSeconds(before);
        Click(family);
        GameLoop.RunSeconds(0.8);
        var tooltip = SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!;
        Assert.Equal("", tooltip.tooltipNextStep!.Text);
        var buttons = new List<MenuButtonBehaviour>();
        SceneObject.FindAll(buttons);
        Assert.DoesNotContain(buttons, button => button.IsActiveAndEnabled && AreaOf(tooltip.tooltipTransform).Contains(ScreenOfButton(button)));
    }

    /// <summary>The squad that has just come out stands in front of it for a moment.</summary>
    [Theory]
    [InlineData(0.1)]
    [InlineData(0.7)]
    [InlineData(1.4)]
    public void After_deploying_a_squad_the_next_click_on_the_platform_and_two_quick_keys_deploy_another(double later)
    {
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        var platform = SceneObject.FindFirst<UnitDeployerScript>()!;
        player.energy!.SetTotalEnergy(900);
        player.energy.SetCurrentEnergy(900);
        player.currentCommandPoints = 20;
        var edge = ScreenOf(platform.Object) - new Vector2(0, 20);
        for (var deployed = 1; deployed <= 3; deployed++)
        {
            var before = squads.Count;
            Click(edge);
            Assert.True(menus.IsShowing());
            for (var i = 0; i < 2; i++)
            {
                InputFeed.Tap(Key.T); // the second one comes before the family's squads have appeared
                GameLoop.Run(2);
            }
            Assert.Equal(before + 1, squads.Count);
            GameLoop.RunSeconds(later);
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void After_the_first_click_the_explanation_asks_for_another_if_that_would_buy_it()
    {
        Open(Refinery.towerHolders[1]);
        player.energy!.SetCurrentEnergy(10);
        ClickButton("Minigun tower");
        Assert.Null(NextStep());
        player.energy.SetCurrentEnergy(60);
        GameLoop.RunSeconds(0.1);
        Assert.Equal("Click again to buy.", NextStep());
        ClickButton("Minigun tower");
        Assert.False(Refinery.towerHolders[1].IsEmpty);

        static string? NextStep()
        {
            var line = SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!.tooltipNextStep!;
            return line.Object.ActiveInScene ? line.Text : null;
        }
    }

    [Fact]
    public void While_a_platform_offers_squads_that_need_more_command_points_their_counter_is_red()
    {
        var counter = SceneObject.FindFirst<CommandPointsTextScript>()!;
        var normal = counter.text.Color;
        player.energy!.SetCurrentEnergy(200);
        Open(SceneObject.FindFirst<UnitDeployerScript>()!);
        Assert.Equal(normal, counter.text.Color);
        player.ConsumeSlots(player.currentCommandPoints);
        GameLoop.RunSeconds(0.2);
        Assert.Equal(counter.missingColor, counter.text.Color);
        menus.Hide();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(normal, counter.text.Color);
    }

    [Fact]
    public void The_price_of_a_tower_is_only_red_without_the_energy_however_many_command_points_are_in_use()
    {
        player.ConsumeSlots(player.currentCommandPoints + 3);
        Open(Refinery.towerHolders[1]);
        var price = FindButton("Minigun tower").GetInChildren<QuickMenuButtonCostBehaviour>()!.priceText;
        foreach (var (energy, color) in ((float, Color)[])[(60, Utils.BUTTON_COST_ENABLED_COLOR), (10, Utils.BUTTON_COST_DISABLED_COLOR)])
        {
            player.energy!.SetCurrentEnergy(energy);
            GameLoop.Run(1);
            Assert.Equal(color.WithAlpha(price.Color.A), price.Color);
        }
    }

    [Fact]
    public void A_pointer_on_a_button_shows_what_it_does_and_Escape_closes_the_ring_before_it_pauses()
    {
        Open(Refinery.towerHolders[1]);
        var button = FindButton("Laser tower");
        InputFeed.MovePointer(ScreenOfButton(button));
        GameLoop.RunSeconds(0.5);
        var tooltip = SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!;
        Assert.Equal(("LASER TOWER", button.Action.GetTooltipDescription()), (tooltip.tooltipTitle!.Text, tooltip.tooltipDescription.Text));
        InputFeed.MovePointer(new Vector2(500, 60));
        GameLoop.RunSeconds(0.2);
        Assert.Null(SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>());

        Tap(Key.Escape);
        Assert.Equal((false, 1f), (menus.IsShowing(), Time.Scale));
        Assert.Empty(complaints);
    }

    [Fact]
    public void At_the_upper_edge_an_explanation_is_beside_its_ring_and_completely_visible()
    {
        var (site, view) = (Refinery.towerHolders[1], UniqueGameObjects.GetScrollManager()!);
        var place = site.Transform.Position.ToVector2();
        view.SetCameraBounds(new Bounds(new Vector3(place, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
        view.ChangeCameraPosition(place - new Vector2(0, UniqueGameObjects.GetWorldCamera()!.View.Height / 2 - 100));
        GameLoop.RunSeconds(9); // until the scene's banner has left that edge
        Open(site);
        InputFeed.MovePointer(ScreenOfButton(FindButton("Laser tower")));
        GameLoop.RunSeconds(1);
        var box = AreaOf(SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!.tooltipTransform);
        Assert.Equal(box.Position, Vector2.Clamp(box.Position, Vector2.Zero, new Vector2(Screen.Width, Screen.Height) - box.Size));
        var ring = UniqueGameObjects.GetGuiCamera()!.WorldToScreen(menus.towerHolderQuickMenuManager.QuickMenu.Transform.Position.ToVector2());
        Assert.True(box.X > ring.X + 50 || box.Right < ring.X - 50, $"{box} isn't beside {ring}");
        Assert.InRange(box.Center.Y - ring.Y, 30, 75);
    }

    [Fact]
    public void An_explanation_goes_when_a_key_changes_the_ring_and_with_it_the_buttons_keys()
    {
        Open(SceneObject.FindFirst<UnitDeployerScript>()!);
        InputFeed.MovePointer(ScreenOfButton(FindButton(Localization.GetLocalizedString("TOOLTIP_FAMILY_ARMY"))));
        GameLoop.RunSeconds(0.5);
        Assert.NotNull(SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>());
        Tap(Key.U);
        GameLoop.RunSeconds(0.4);
        Assert.Null(SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>());
    }

    [Fact]
    public void A_refusal_takes_the_place_of_another_button_s_explanation()
    {
        player.energy!.SetCurrentEnergy(0);
        Open(Refinery.towerHolders[1]);
        InputFeed.MovePointer(ScreenOfButton(FindButton("Laser tower")));
        GameLoop.RunSeconds(0.5);
        Tap(Key.T);
        GameLoop.RunSeconds(0.2);
        var texts = new List<QuickMenuActionTooltipBehaviour>();
        SceneObject.FindAll(texts);
        Assert.Equal("Not enough energy", Assert.Single(texts).tooltipDescription.Text);
    }

    /// <summary>Otherwise, banners appear over it.</summary>
    [Fact]
    public void The_explanation_of_a_button_counts_as_a_text_on_the_map()
    {
        var site = Refinery.towerHolders[1];
        var above = Rect.Around(ScreenOf(site.Object) + new Vector2(0, 150), new Vector2(40, 40));
        Open(site);
        Assert.True(ScreenPlan.ForBanners.IsFree(above));
        InputFeed.MovePointer(ScreenOfButton(FindButton("Laser tower")));
        GameLoop.RunSeconds(0.5);
        Assert.False(ScreenPlan.ForBanners.IsFree(above));
    }

    [Fact]
    public void What_is_locked_says_which_stage_brings_it()
    {
        player.actionsConfiguration!.SetEnabled("TowerLaser", false);
        Open(Refinery.towerHolders[1]);
        InputFeed.MovePointer(ScreenOfButton(FindButton("Laser tower")));
        GameLoop.RunSeconds(0.5);
        Assert.Equal("Win stage 9 first.", SceneObject.FindFirst<QuickMenuActionTooltipBehaviour>()!.tooltipFlavour!.Text);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_squad_that_can_not_hit_flyers_says_so_before_it_is_bought()
    {
        var flyer = new SceneObject("Flyer").Add<TargetableBehaviour>();
        flyer.movementSpaceType = MovementSpaceType.Air;
        var (warned, silent) = (0, 0);
        foreach (var template in player.squadsData!.SquadsTemplates)
        {
            if (template?.Get<SquadBehaviour>() is not { unit: not null, squadFamily: SquadFamily.ARMY or SquadFamily.MECHA or SquadFamily.PSY }) continue;
            var warning = FlyerWarning.Of(template);
            var squad = player.SpawnSquad(new Vector2(620, 300), template, new Vector2(620, 300), doTeleportAnim: false,
                unitTemplate: null, showFeedback: false)!;
            GameLoop.RunSeconds(1);
            Assert.Equal((template.Name, squad.CanReach(flyer) ? null : "Can't hit flyers"), (template.Name, warning));
            _ = warning == null ? silent++ : warned++;
        }
        Assert.True(warned >= 2 && silent >= 5, $"{warned} warn, {silent} don't");
        Assert.Empty(complaints);
    }

    [Fact]
    public void Every_button_of_every_ring_says_in_the_players_language_what_it_does()
    {
        Localization.SwitchLanguage("de");
        List<SceneObject> owners =
        [
            Refinery.Object, Refinery.towerHolders[1].Object, SceneObject.FindFirst<UnitDeployerScript>()!.Object, SceneObject.Find("Depot")!,
            player.GetMainHeroSquad()!.Object,
        ];
        foreach (var tower in (TowerType[])[TowerType.MINIGUN, TowerType.LASER, TowerType.ROCKET])
            owners.Add(player.actionsConfiguration!.playerConfigData.GetTemplate(ArmyPlayerController.GetTowerTemplateName(tower)!)!.Instantiate());
        foreach (var squad in (SquadType[])[SquadType.ARMY_RANGER, SquadType.MECHA_BRAWLER, SquadType.MASTER_GUARDIAN])
            owners.Add(player.SpawnSquad(squad, new Vector2(620, 300))!.Object);
        foreach (var owner in owners.Skip(5)) owner.Transform.Place(new Vector3(620, 300, 0));
        GameLoop.RunSeconds(1);

        var silent = new List<string>();
        foreach (var owner in owners)
        {
            menus.CheckSelectedObject(owner, isDoubleTap: true);
            GameLoop.RunSeconds(0.4);
            Assert.True(menus.IsShowing(), owner.Name);
            NoteSilentButtons(owner.Name);
            if (owner.Get<UnitDeployerScript>() == null) continue;
            Tap(Key.T);
            GameLoop.RunSeconds(0.4);
            NoteSilentButtons("squads");
        }
        Assert.Empty(silent);
        Assert.Empty(complaints);

        void NoteSilentButtons(string ring)
        {
            var buttons = new List<MenuButtonBehaviour>();
            SceneObject.FindAll(buttons);
            silent.AddRange(buttons
                .Where(button => button.IsActiveAndEnabled && button.Action.IsVisible() && button.quickMenu.IsSubMenu() == (ring == "squads"))
                .Where(static button => string.IsNullOrEmpty(button.Action.GetTooltipDescription()))
                .Select(button => $"{ring}: {button.Action.GetType().Name}"));
        }
    }

    [Fact]
    public void A_double_click_opens_the_menu_of_a_squad()
    {
        var squads = UniqueGameObjects.GetWorld()!.GetSquads();
        var squad = squads.Find(static squad => squad.squadType == "ArmyMarine")!;
        var place = ScreenOf(squad.GetSquadUnit(0)!);
        Click(place);
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (squad.isSelected, menus.IsShowing()));
        Click(place);
        Click(place);
        GameLoop.RunSeconds(0.3);
        Assert.True(menus.IsShowing());
        Tap(Key.T); // its own kind
        Assert.Equal(("ArmyMarine", true), (squad.squadType, menus.IsShowing()));
        ClickButton("Send home");
        Assert.False(squad.IsTeleporting);
        ClickButton("Send home");
        GameLoop.RunSeconds(2);
        Assert.Equal((false, false), (squads.Contains(squad), menus.IsShowing()));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_squad_that_was_sent_against_an_enemy_also_stops()
    {
        var squad = OpenSquad("ArmyMarine");
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        var from = squad.Transform.Position.ToVector2();
        enemy.Transform.Place((from + new Vector2(-270, 0)).ToVector3());
        GameLoop.Run(2);
        squad.ChangeSquadPosition(enemy.GetPosition(), showFeedback: false);
        squad.Object.AddComponentIfNotExist<StandaloneAttackMoveSquadScript>().SetTarget(enemy);
        Tap(Key.J);
        GameLoop.RunSeconds(4);
        Assert.InRange(Vector2.Distance(squad.Transform.Position.ToVector2(), from), 0, 30);
    }

    [Fact]
    public void An_order_to_a_place_behind_its_ring_is_no_press_on_the_button_there()
    {
        var squad = OpenSquad("ArmyMarine");
        InputFeed.Click(ScreenOfButton(FindButton("Snipers")), Key.Mouse1);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (squad.isSwapping, squad.IsMoving()));
    }

    /// <summary>The ring moves on with the view before he lets go of the mouse button.</summary>
    [Theory]
    [InlineData(Key.Mouse0)]
    [InlineData(Key.Mouse1)]
    public void While_the_view_scrolls_a_click_is_for_the_button_that_was_there_and_an_order_for_what_was_behind_it(Key pressed)
    {
        var squad = OpenSquad("ArmyMarine");
        UniqueGameObjects.GetScrollManager()!.SetCameraBounds(new Bounds(squad.Transform.Position, new Vector3(4000, 4000, 0)), updateZoom: false);
        InputFeed.Press(Key.D);
        GameLoop.Run(3);
        var place = ScreenOfButton(FindButton("Snipers"));
        var goal = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(place);
        InputFeed.MovePointer(place);
        InputFeed.Press(pressed);
        GameLoop.Run(6);
        InputFeed.Release(pressed);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(pressed == Key.Mouse0, squad.isSwapping);
        if (pressed == Key.Mouse1) Assert.InRange(Vector2.Distance(goal, squad.rallyPoint), 0, 10);
    }

    /// <summary>With single clicks, a squad that was clicked has one.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_hint_beside_the_hero_s_portrait_only_waits_for_a_ring_that_is_there(bool isThere)
    {
        var (squad, portrait) = (OpenSquad("ArmyMarine"), UniqueGameObjects.GetMainHeroPortrait()!.Object);
        var view = UniqueGameObjects.GetScrollManager()!;
        view.SetCameraBounds(new Bounds(squad.Transform.Position, new Vector3(4000, 4000, 0)), updateZoom: false);
        var beside = isThere ? portrait.Transform.Position.ToVector2() + new Vector2(130, 130) : new Vector2(Screen.Width - 200, Screen.Height / 2);
        view.ChangeCameraPosition(view.LastCameraPosition + squad.Transform.Position.ToVector2() - UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(beside));
        GameLoop.Run(2);
        StageHint.Show(menus, "MINIGAME_1_WANT_DISH");
        GameLoop.RunSeconds(1);
        Assert.Equal(!isThere, SceneObject.FindFirst<ContextPopupTextScript>() is { } hint && hint.IsShownAt(portrait));
    }

    [Fact]
    public void A_squad_that_somebody_is_just_joining_says_that_it_cant_go_home()
    {
        var squad = OpenSquad("ArmyMarine");
        squad.TeleportMemberIn(0);
        for (var i = 0; i < 2; i++) ClickButton("Send home");
        Assert.Equal((true, true), (menus.IsShowing(), squad.isSelected));
    }

    [Fact]
    public void Where_nobody_can_be_sent_home_the_place_of_that_button_belongs_to_the_battle()
    {
        player.actionsConfiguration!.squadsDismissEnable = false;
        OpenSquad("ArmyMarine");
        ClickButton("Send home");
        Assert.False(menus.IsShowing());
    }

    [Fact]
    public void A_hero_whose_way_home_cant_be_paid_says_so()
    {
        player.energy!.SetCurrentEnergy(0);
        OpenSquad(player.GetMainHeroSquad()!.squadType);
        var home = FindButton("Call home");
        Assert.Equal("Not enough energy", home.Action.GetTooltipErrorDescription());
        var ring = menus.heroQuickMenuManager!.QuickMenu.Get<QuickMenuCenterInsideScreenScript>()!;
        Assert.True(home.Transform.LocalPosition.Y + 27 <= ring.bounds.Max.Y); // all of the button is in the area that has to fit on the screen
    }

    [Fact]
    public void While_a_squad_changes_its_armor_nobody_is_selected_and_no_other_can_change()
    {
        var first = OpenSquad("ArmyMarine");
        ClickButton("Snipers");
        GameLoop.RunSeconds(1.5);
        Assert.Null(UniqueGameObjects.GetGameBackgroundTouch()!.Selected);
        var place = first.Transform.Position.ToVector2() + new Vector2(0, -90);
        player.SpawnSquad(place, player.GetSquadTemplate("ArmyGunner")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false);
        GameLoop.RunSeconds(0.5);
        OpenSquad("ArmyGunner");
        Assert.Equal("Another squad is still changing", FindButton("Snipers").Action.GetTooltipErrorDescription());
        GameLoop.RunSeconds(1.5);
        Assert.Equal("Squads need a moment between two changes", FindButton("Snipers").Action.GetTooltipErrorDescription());
    }

    [Fact]
    public void A_generic_menu_has_the_buttons_of_its_object()
    {
        player.energy!.SetCurrentEnergy(40);
        Open(SceneObject.Find("Depot")!.Get<SelectObjectBehaviour>()!);
        Assert.Equal(3, menus.genericQuickMenuManager.QuickMenu.GetVisibleButtonCount());
        Tap(Key.U);
        Assert.True(menus.IsShowing());
        Tap(Key.Y);
        Assert.Equal((10, 4), (Energy, player.totalCommandPoints));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_ring_at_the_edge_opens_where_it_fits_and_the_view_follows()
    {
        UniqueGameObjects.GetScrollManager()!.ChangeCameraPosition(new Vector2(750, 476));
        GameLoop.RunSeconds(0.2);
        var before = UniqueGameObjects.GetWorldCamera()!.Transform.Position.Y;
        var ring = menus.genericQuickMenuManager.QuickMenu;
        Click(ScreenOf(SceneObject.Find("Depot")!));
        GameLoop.Run(1);
        var opened = ring.Transform.Position;
        foreach (var seconds in (double[])[0.1, 0.5]) // on the way, and at its end
        {
            GameLoop.RunSeconds(seconds);
            Assert.InRange(Vector3.Distance(opened, ring.Transform.Position), 0, 1);
        }
        var lowest = ring.Transform.Position.ToVector2() + new Vector2(0, ring.Get<QuickMenuCenterInsideScreenScript>()!.bounds.Min.Y);
        Assert.InRange(UniqueGameObjects.GetGuiCamera()!.WorldToScreen(lowest).Y, -1, 1);
        Assert.True(UniqueGameObjects.GetWorldCamera()!.Transform.Position.Y < before - 5);
        var pointer = UniqueGameObjects.GetGuiCamera()!.ScreenToWorld(Input.Pointer) - ring.Transform.Position.ToVector2();
        Assert.False(((QuickMenuBehaviour)ring).HasButtonAt(pointer)); // a second click there would be the first press to sell a tower
        Assert.InRange(((QuickMenuBehaviour)ring).Aside.Length(), 0, 45); // from its object, because of the pointer
    }

    [Fact]
    public void At_the_end_of_the_map_the_ring_moves_and_not_the_view()
    {
        var (scroll, camera) = (UniqueGameObjects.GetScrollManager()!, UniqueGameObjects.GetWorldCamera()!);
        SceneObject.FindFirst<RoomForPanelsScript>()!.Enabled = false; // otherwise the view could go a little farther
        scroll.NeedNoRoomForPanels();
        scroll.ChangeCameraPosition(new Vector2(750, 476));
        GameLoop.RunSeconds(0.2);
        var (before, view) = (camera.Transform.Position, camera.View);
        scroll.SetCameraBounds(new Bounds(new Vector3(view.Center, 0), new Vector3(view.Size, 0)), updateZoom: false);
        Open(SceneObject.Find("Depot")!.Get<SelectObjectBehaviour>()!);
        GameLoop.RunSeconds(0.5);
        var ring = menus.genericQuickMenuManager.QuickMenu;
        var lowest = ring.Transform.Position.ToVector2() + new Vector2(0, ring.Get<QuickMenuCenterInsideScreenScript>()!.bounds.Min.Y);
        Assert.InRange(UniqueGameObjects.GetGuiCamera()!.WorldToScreen(lowest).Y, -1, 1);
        Assert.Equal(before, camera.Transform.Position);
    }

    [Fact]
    public void A_ring_that_opens_while_another_is_open_at_the_other_edge_finds_its_own_place()
    {
        var (world, gui) = (UniqueGameObjects.GetWorldCamera()!, UniqueGameObjects.GetGuiCamera()!);
        float[] edges = [20, Screen.Width - 20];
        for (var i = 0; i < 2; i++)
        {
            var place = world.ScreenToWorld(new Vector2(edges[i], 400)).ToVector3();
            Refinery.towerHolders[i].Transform.Place(place);
            UniqueGameObjects.GetWorld()!.GetSquads()[i].GetSquadUnit(0)!.Transform.Place(place); // sees it
        }
        GameLoop.RunSeconds(1);
        var places = new float[2];
        for (var i = 0; i < 2; i++)
        {
            menus.CheckSelectedObject(Refinery.towerHolders[i].Object, isDoubleTap: false);
            GameLoop.RunSeconds(0.3);
            places[i] = gui.WorldToScreen(menus.towerHolderQuickMenuManager.QuickMenu.Transform.Position.ToVector2()).X;
        }
        Assert.InRange(places[0], 60, 200);
        Assert.InRange(places[1], Screen.Width - 200, Screen.Width - 60);
    }

    [Fact]
    public void A_speech_bubble_makes_room_for_the_ring_below_it()
    {
        var site = Refinery.towerHolders[1];
        var bubble = Assets.LoadTemplate("hud/UnitDialog")!.Instantiate(UniqueGameObjects.GetGameCanvas()).Get<UnitDialogAnimatorCanvas>()!;
        bubble.SetTarget(site.Transform);
        bubble.SetPositionOffset(new Vector2(0, 40));
        bubble.Show();
        GameLoop.RunSeconds(0.5);
        var place = bubble.GetInChildren<MakesRoomForRingScript>()!.Get<CanvasGroup>()!;
        Assert.Equal((1, 1), (bubble.canvasGroup.Alpha, place.Alpha));
        Open(site);
        Assert.Equal(0, place.Alpha);
        menus.Hide();
        GameLoop.RunSeconds(0.5);
        Assert.Equal(1, place.Alpha);
    }

    [Fact]
    public void The_list_of_goals_makes_room_for_the_ring_below_it()
    {
        var goals = SceneObject.FindFirst<ObjectivesViewScript>()!.panel;
        goals.Object.SetActive(true);
        var site = Refinery.towerHolders[1];
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(AreaOf(goals).Position + new Vector2(100, 0)).ToVector3();
        site.Transform.Place(place);
        UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!.Transform.Place(place); // sees it
        GameLoop.RunSeconds(1);
        menus.CheckSelectedObject(site.Object, isDoubleTap: false);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(Vector2.Zero, ((QuickMenuBehaviour)menus.towerHolderQuickMenuManager.QuickMenu).Aside);
        Assert.Equal(0, goals.Get<CanvasGroup>()!.Alpha);
    }

    /// <summary>Quick players click its buttons without looking.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(6, false)]
    [InlineData(1, true)]
    public void A_banner_makes_room_for_the_ring_below_it_however_long_it_has_been_there(double seen, bool isGoal)
    {
        var (site, depot) = (Refinery.towerHolders[1], SceneObject.Find("Depot")!);
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        GameLoop.RunSeconds(8); // the scene's own banner
        var goal = isGoal ? new Objective("A") : null;
        UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification("A", "") { place = depot, objective = goal, duration = 10 });
        GameLoop.RunSeconds(0.5);
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2() - new Vector2(0, 60)).ToVector3();
        site.Transform.Place(place);
        UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!.Transform.Place(place + new Vector3(60, 0, 0)); // sees it
        GameLoop.RunSeconds(seen);
        Click(ScreenOf(site.Object));
        GameLoop.RunSeconds(0.15);
        Assert.Equal(Vector2.Zero, ((QuickMenuBehaviour)menus.towerHolderQuickMenuManager.QuickMenu).Aside);
        ClickButton("Minigun tower");
        ClickButton("Minigun tower");
        Assert.False(site.IsEmpty);
    }

    [Theory]
    [InlineData(1024, 0, "STAGE_21_KING_ARRIVES")] // the widest clock in the narrowest window
    [InlineData(1280, -130, "")]
    [InlineData(1280, 0, "")]
    [InlineData(1280, 140, "")]
    public void The_clock_steps_aside_for_the_ring_below_it_and_stays_there_while_the_player_buys(int width, float side, string caption)
    {
        Screen.Resize(width, 768);
        UniqueGameObjects.GetTimerView()!.StartTimer(new Accumulator { total = 90 }, caption);
        GameLoop.RunSeconds(8); // the scene's own banner
        var clock = UniqueGameObjects.GetGameCanvas()!.Child("TimerView/Model/Plate")!.Get<RectTransform>()!;
        var home = AreaOf(clock);
        var site = Refinery.towerHolders[1];
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(home.Center + new Vector2(side, -110)).ToVector3();
        site.Transform.Place(place);
        UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!.Transform.Place(place + new Vector3(60, 0, 0)); // sees it
        GameLoop.RunSeconds(1);
        Click(ScreenOf(site.Object));
        GameLoop.RunSeconds(0.2);
        Assert.Equal(Vector2.Zero, ((QuickMenuBehaviour)menus.towerHolderQuickMenuManager.QuickMenu).Aside);
        var beside = AreaOf(clock);
        var others = new List<Rect>();
        QuickMenuCenterInsideScreenScript.CollectAreas(others);
        HudPanels.CollectOtherAreas(clock.Object, others);
        Assert.NotEqual(home, beside);
        Assert.True(ScreenPlan.IsFree(beside, others) && beside.X >= 0 && beside.Right <= Screen.Width);

        foreach (var isOpen in (bool[])[false, true])
        {
            if (isOpen) menus.CheckSelectedObject(site.Object, isDoubleTap: false);
            else menus.Hide();
            GameLoop.RunSeconds(1.5);
            Assert.Equal(beside.Position, AreaOf(clock).Position);
        }
        menus.Hide();
        GameLoop.RunSeconds(3);
        Assert.Equal(home.Position, AreaOf(clock).Position);
    }

    private SquadBehaviour OpenSquad(string type)
    {
        var squad = UniqueGameObjects.GetWorld()!.GetSquads().Find(squad => squad.squadType == type)!;
        for (var i = 0; i < 2; i++) Click(ScreenOf(squad.GetSquadUnit(0)!));
        GameLoop.RunSeconds(0.3);
        Assert.True(menus.IsShowing());
        return squad;
    }

    private void Open(Component owner)
    {
        Click(ScreenOf(owner.Object));
        GameLoop.RunSeconds(0.5);
        Assert.True(menus.IsShowing());
    }

    private static Vector2 ScreenOf(SceneObject o) => UniqueGameObjects.GetWorldCamera()!.WorldToScreen(o.Transform.Position.ToVector2() + new Vector2(0, 12));

    /// <summary>Finds a button by its title, or by its explanation if it has no title.</summary>
    private static void ClickButton(string text) => Click(ScreenOfButton(FindButton(text)));

    private static Vector2 ScreenOfButton(MenuButtonBehaviour button) => UniqueGameObjects.GetGuiCamera()!.WorldToScreen(button.Transform.Position.ToVector2());

    private static MenuButtonBehaviour FindButton(string text)
    {
        var buttons = new List<MenuButtonBehaviour>();
        SceneObject.FindAll(buttons);
        return buttons.Find(button => button.IsActiveAndEnabled && text == (button.Action.GetTooltipTitle() ?? button.Action.GetTooltipDescription()))!;
    }

    private static void Tap(Key key)
    {
        InputFeed.Tap(key);
        GameLoop.Run(2);
    }
}
