using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sound;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Uses the hero's corner with the mouse.</summary>
public sealed class HeroPanelTests : HudTest
{
    private readonly HeroPortraitUIScript panel;
    private readonly HeroSquadBehaviour squad;

    public HeroPanelTests()
    {
        panel = (HeroPortraitUIScript)UniqueGameObjects.GetMainHeroPortrait()!;
        squad = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).GetMainHeroSquad()!;
    }

    private HeroPortraitUIPortraitScript Portrait => panel.GetInChildren<HeroPortraitUIPortraitScript>()!;

    private int SeenSprites()
    {
        var sprites = new List<Sprite>();
        if (squad.GetHeroUnit()!.ActiveInScene) squad.GetHeroUnit()!.GetAllInChildren(sprites);
        return sprites.Count(sprite => sprite is { Visible: true, Alpha: > 0.1f });
    }

    [Fact]
    public void The_portrait_selects_him_and_a_click_on_the_ground_unselects_him()
    {
        Click(Portrait);
        Assert.Equal((true, true), (squad.isSelected, Portrait.selectedIndicator.ActiveSelf));
        GameLoop.RunSeconds(0.5); // the view moves there
        ClickGround(620, 300);
        Assert.Equal((false, false), (squad.isSelected, Portrait.selectedIndicator.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_lands_beside_a_squad_and_not_in_it()
    {
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var rangers = army.SpawnSquad(SquadType.ARMY_RANGER, squad.Transform.Position.ToVector2())!;
        squad.Recall();
        GameLoop.RunSeconds(4);
        panel.ValidatePositionAndDeployHero(rangers.rallyPoint);
        GameLoop.RunSeconds(8);
        Assert.True(squad.GetHeroUnit()!.ActiveInScene);
        Assert.InRange(Vector2.Distance(rangers.Transform.Position.ToVector2(), squad.Transform.Position.ToVector2()), 30, 90);
    }

    [Fact]
    public void His_key_and_his_portrait_select_him_and_show_where_he_is()
    {
        var (view, place) = (UniqueGameObjects.GetScrollManager()!, squad.Transform.Position.ToVector2());
        view.SetCameraBounds(new Bounds(new Vector3(place, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
        foreach (var select in (Action[])[static () => InputFeed.Tap(Key.Space), Portrait.OnSelected])
        {
            squad.UnselectHero();
            view.ChangeCameraPosition(place + new Vector2(90, 60));
            select();
            GameLoop.RunSeconds(1);
            Assert.True(squad.isSelected);
            Assert.InRange(Vector2.Distance(view.LastCameraPosition, view.BindCameraPositionToBounds(place)), 0, 2);
        }
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(90, false)]
    [InlineData(900, true)]
    public void A_panel_that_keeps_the_view_only_moves_it_to_somebody_who_is_not_on_the_screen(float away, bool moves)
    {
        var (view, place) = (UniqueGameObjects.GetScrollManager()!, squad.Transform.Position.ToVector2());
        view.SetCameraBounds(new Bounds(new Vector3(place, 0), new Vector3(4000, 4000, 0)), updateZoom: false);
        view.ChangeCameraPosition(place + new Vector2(away, 0));
        GameLoop.Run(2);
        var before = view.LastCameraPosition;
        Portrait.keepsView = true;
        Portrait.OnSelected();
        GameLoop.RunSeconds(1);
        Assert.Equal((true, moves), (squad.isSelected, view.LastCameraPosition != before));
    }

    [Fact]
    public void Selected_by_his_portrait_he_still_lets_the_player_mark_enemies()
    {
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate().Get<TargetableBehaviour>()!;
        enemy.Transform.Place(new Vector3(780, 230, 0));
        GameLoop.RunSeconds(0.3);
        enemy.Get<ActionsBehaviour>()!.Enabled = false; // he stands still
        Click(Portrait);
        GameLoop.RunSeconds(0.7); // the view moves there, and he aims anew
        ClickGround(enemy.GetTargetPoint().X, enemy.GetTargetPoint().Y);
        Assert.Equal((true, true), (UniqueGameObjects.GetMainPlayer()!.IsManualTarget(enemy), squad.isSelected));
        Assert.Empty(complaints);
    }

    [Fact]
    public void He_goes_home_and_lands_where_the_player_clicks()
    {
        squad.GetHeroUnit()!.GetHealthComponent()!.SetFactor(0.5f);
        Click(panel.recallButton);
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false, 0), (panel.IsDeployEnabled(), panel.IsRecallEnabled(), SeenSprites()));

        var armed = Portrait.deployButton!.Get<HeroPortraitUIDeployScript>()!.armed!;
        Assert.False(armed.ActiveInScene);
        Click(Portrait.deployButton!);
        Assert.True(armed.ActiveInScene);
        InputFeed.Tap(Key.Space); // there is nobody to select
        GameLoop.RunSeconds(0.2);
        Assert.True(armed.ActiveInScene);
        ClickGround(1250, 300); // into the fog
        GameLoop.RunSeconds(1);
        Assert.Equal((true, 0), (panel.IsDeploySelected(), SeenSprites()));
        ClickGround(620, 300);
        GameLoop.RunSeconds(0.9);
        Assert.Equal((false, 0), (panel.IsDeploySelected(), SeenSprites())); // in his pod
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true, false), (panel.IsDeployEnabled(), squad.IsSelectable(), panel.IsRecallEnabled()));
        Assert.InRange(squad.GetHeroUnit()!.GetHealthComponent()!.GetFactor(), 0.5f, 0.9f); // he keeps his wounds
        Assert.True(SeenSprites() > 0);
        Assert.True(Vector2.Distance(new Vector2(620, 300), squad.GetHeroUnit()!.Transform.Position.ToVector2()) < 30);
        GameLoop.RunSeconds(5);
        Assert.True(panel.IsRecallEnabled());
        Assert.Empty(complaints);
    }

    [Fact]
    public void With_smart_casting_a_press_that_was_refused_doesnt_cost_the_next_one()
    {
        GameManager.GetInstance().UserSettings.SmartCast = true;
        panel.OnRecallHero();
        GameLoop.RunSeconds(2);
        Press(new Vector2(1250, 300)); // into the fog
        Assert.Equal((true, true), (panel.IsDeploySelected(), squad.inRecallState));
        Press(new Vector2(620, 300));
        GameManager.GetInstance().UserSettings.SmartCast = false;
        Assert.False(squad.inRecallState);

        static void Press(Vector2 over)
        {
            InputFeed.MovePointer(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(over));
            InputFeed.Tap(Key.G);
            GameLoop.RunSeconds(0.5);
        }
    }

    /// <summary>Powers that he hasn't learned, and the way home.</summary>
    [Fact]
    public void What_a_stage_forbids_him_his_ring_refuses_too()
    {
        var powers = new List<HeroPower>();
        squad.GetHeroUnit()!.GetAll(powers);
        panel.DisableAllPowers();
        panel.DisableRecall();
        foreach (var key in (Key[])[Key.T, Key.Y, Key.U]) PressInRing(key);
        Assert.Equal((false, false, false), (powers[0].IsBeingUsed, powers[1].IsBeingUsed, squad.inRecallState));

        panel.EnablePower(1);
        panel.EnableRecall();
        PressInRing(Key.T);
        PressInRing(Key.Y);
        Assert.Equal((false, true), (powers[0].IsBeingUsed, powers[1].IsBeingUsed));
        PressInRing(Key.U);
        Assert.True(squad.inRecallState);
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(3);
        PressInRing(Key.U); // he has only just landed
        Assert.False(squad.inRecallState);
        Assert.Empty(complaints);
    }

    [Fact]
    public void His_ring_uses_his_powers_and_calls_him_home_for_energy()
    {
        var power = squad.GetHeroUnit()!.Get<HeroMarinePowerMegaDamageBehaviour>()!;
        power.isToggable = true;
        PressInRing(Key.Y);
        Assert.True(power.IsBeingUsed());
        PressInRing(Key.Y);
        Assert.False(power.IsBeingUsed());

        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        player.energy!.SetCurrentEnergy(5);
        PressInRing(Key.U);
        Assert.False(squad.inRecallState);
        player.energy.SetCurrentEnergy(20);
        var before = player.energy.GetCurrentEnergy();
        PressInRing(Key.U);
        Assert.True(squad.inRecallState);
        Assert.InRange(before - player.energy.GetCurrentEnergy(), 10, 15); // some comes in at the same time
        Assert.Empty(complaints);
    }

    [Fact]
    public void Where_energy_buys_nothing_his_ring_calls_him_home_for_nothing()
    {
        UniqueGameObjects.GetResourcesView()!.HideAll();
        ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).energy!.SetCurrentEnergy(0);
        PressInRing(Key.U);
        Assert.True(squad.inRecallState);
    }

    [Fact]
    public void Another_hero_has_a_panel_of_his_own()
    {
        var second = GenericLogic.CreateSecondaryHeroPortrait(squad, "HeroTank", show: true)!;
        GameLoop.RunSeconds(1);
        Assert.Equal((second, 0), (UniqueGameObjects.GetSecondaryHeroPortrait(), RectTransform.Of(second.Object).AnchoredPosition.X));
        Click(second.GetInChildren<HeroPortraitUIPortraitScript>()!.portraitButton);
        Assert.True(squad.isSelected);
        squad.GetHeroUnit()!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(NamedImage.Find("portrait_hero_tank_round"), second.GetInChildren<HeroPortraitUIPortraitScript>()!.portraitDead.Sprite);
        Assert.Empty(complaints);
    }

    [Fact]
    public void The_fallen_hero_has_no_powers_until_he_is_back()
    {
        var health = squad.GetHeroUnit()!.GetHealthComponent()!;
        health.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, true, false), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));
        GameLoop.RunSeconds(18);
        Assert.Equal((true, 1, 0), (panel.IsDeployEnabled(), health.GetFactor(), SeenSprites()));
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(2);
        Assert.Equal((true, false, true), (panel.GetPower(0)!.CanInvoke(), Portrait.portraitDead.Object.ActiveSelf, Portrait.portraitButton.Works));

        panel.DisableAllPowers();
        health.Kill();
        GameLoop.RunSeconds(19);
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(2);
        Assert.False(panel.GetPower(0)!.CanInvoke());
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_power_that_a_second_press_ends_has_a_button_for_that(bool isKeyUsed)
    {
        var power = squad.GetHeroUnit()!.Get<HeroMarinePowerMegaDamageBehaviour>()!;
        (power.isToggable, power.unloadsChargeOnSecondUse) = (true, true);
        var button = panel.GetPower(1)!;
        Press(button);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (button.CanInvoke(), button.subButtonScript!.IsVisible));
        Press(button.subButtonScript);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, false), (button.CanInvoke(), button.subButtonScript.IsVisible));
        GameLoop.RunSeconds(31);
        Assert.True(button.CanInvoke());

        void Press(Component shown)
        {
            if (isKeyUsed) InputFeed.Tap(Key.E);
            else Click(shown);
        }
    }

    /// <summary>Without an enemy, the Gunslinger's bottle burns beside him.</summary>
    [Fact]
    public void A_power_that_a_press_uses_up_isnt_gray()
    {
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var gunslinger = army.SpawnMainHeroSquad(new Vector2(620, 300), Assets.LoadTemplate("heroes/gunslinger")!)!.GetHeroUnit()!;
        var button = panel.GetPower(0)!;
        button.SetHeroSkill(gunslinger, 0, new HeroPortraitPowerData());
        GameLoop.RunSeconds(1);
        Assert.Equal(("REFUSED_NOBODY_NEAR", true, false), (gunslinger.Get<HeroPower>()!.Obstacle, button.CanInvoke(), button.icon.Greyed));
    }

    /// <summary>The first one is often over before anybody could read why.</summary>
    [Theory]
    [InlineData(Key.E)]
    [InlineData(Key.Mouse0)]
    public void The_second_of_two_powers_says_for_a_while_why_it_has_to_wait(Key pressed)
    {
        Lead("mecha");
        var (stomp, blender) = (panel.GetPower(0)!, panel.GetPower(1)!);
        Click(stomp);
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, true), (stomp.icon.Greyed, blender.icon.Greyed));
        Press();
        GameLoop.RunSeconds(1.2);
        Assert.Equal((true, false), (blender.CanInvoke(), blender.icon.Greyed));
        Assert.Equal("One power at a time", SceneObject.FindFirst<HotkeyTooltipViewScript>()!.refusalText.Text);
        Press();
        GameLoop.RunSeconds(0.5);
        Assert.Equal((false, ""), (blender.CanInvoke(), SceneObject.FindFirst<HotkeyTooltipViewScript>()?.refusalText.Text ?? ""));

        void Press()
        {
            if (pressed == Key.Mouse0) Click(blender);
            else InputFeed.Tap(pressed);
        }
    }

    [Fact]
    public void While_he_is_away_all_his_powers_are_gray_and_one_that_charges_stays_so_until_it_is_ready()
    {
        var hero = Lead("gunslinger");
        Click(panel.GetPower(0)!); // charges again meanwhile
        GameLoop.RunSeconds(1);
        hero.Recall();
        GameLoop.RunSeconds(1);
        Assert.Equal((true, true), (panel.GetPower(0)!.icon.Greyed, panel.GetPower(1)!.icon.Greyed));
        panel.DeployHero(new Vector2(620, 300));
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, true), (panel.GetPower(0)!.icon.Greyed, panel.GetPower(1)!.icon.Greyed));
        GameLoop.RunSeconds(3);
        Assert.Equal((true, false), (panel.GetPower(0)!.icon.Greyed, panel.GetPower(1)!.icon.Greyed));
        while (!panel.GetPower(0)!.CanInvoke())
        {
            Assert.True(panel.GetPower(0)!.icon.Greyed);
            GameLoop.Run(1);
        }
        GameLoop.Run(1);
        Assert.False(panel.GetPower(0)!.icon.Greyed);
    }

    /// <summary>His whole description of it would cover the fight.</summary>
    [Theory]
    [InlineData(Key.Q)]
    [InlineData(Key.Mouse0)]
    public void Of_a_power_that_is_pressed_too_early_only_the_reason_is_shown(Key pressed)
    {
        Press();
        GameLoop.RunSeconds(8);
        Press();
        GameLoop.RunSeconds(0.5);
        var tooltip = SceneObject.FindFirst<HotkeyTooltipViewScript>()!;
        Assert.Equal(("Not charged yet", "", ""), (tooltip.refusalText.Text, tooltip.titleText.Text, tooltip.descriptionText.Text));
        GameLoop.RunSeconds(2);
        var isPointedAt = pressed == Key.Mouse0;
        Assert.Equal((isPointedAt, isPointedAt), (tooltip.Object.ActiveSelf, tooltip.titleText.Text.Length > 0));

        void Press()
        {
            if (pressed == Key.Mouse0) Click(panel.GetPower(0)!);
            else InputFeed.Tap(pressed);
        }
    }

    [Fact]
    public void He_asks_to_land_again_but_not_during_a_film()
    {
        var asked = 0;
        SoundMixer.Asked.Add(Count);
        squad.Recall();
        UniqueGameObjects.GetInputBlocker()!.Block();
        GameLoop.RunSeconds(20);
        Assert.Equal(0, asked);
        UniqueGameObjects.GetInputBlocker()!.Unblock();
        GameLoop.RunSeconds(16);
        SoundMixer.Asked.Remove(Count);
        Assert.Equal(1, asked);

        void Count(string name, Vector2? place, SoundAnswer answer) => asked += name.EndsWith("DelayOnDeployTaunt") ? 1 : 0;
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_power_chimes_when_it_is_ready_but_not_during_a_film(bool isFilm, int expected)
    {
        var chimes = 0;
        Click(panel.GetPower(0)!);
        GameLoop.RunSeconds(5);
        SoundMixer.Asked.Add(Count);
        if (isFilm) UniqueGameObjects.GetInputBlocker()!.Block();
        GameLoop.RunSeconds(40);
        SoundMixer.Asked.Remove(Count);
        Assert.Equal((true, expected), (panel.GetPower(0)!.CanInvoke(), chimes));

        void Count(string name, Vector2? place, SoundAnswer answer) => chimes += name == "GuiPowerSpecialReady" ? 1 : 0;
    }

    /// <summary>Replaces the hero of the panel.</summary>
    private HeroSquadBehaviour Lead(string name)
    {
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var other = army.SpawnMainHeroSquad(new Vector2(620, 300), Assets.LoadTemplate($"heroes/{name}")!)!;
        panel.SetHeroSquad(army, other, Utils.GetHeroConfiguration($"hero_{name}")!);
        GameLoop.RunSeconds(0.5);
        return other;
    }

    private void PressInRing(Key key)
    {
        SceneObject.FindFirst<SelectedObjectQuickMenuScript>()!.CheckSelectedObject(squad.Object, isDoubleTap: true);
        GameLoop.RunSeconds(0.4);
        InputFeed.Tap(key);
        GameLoop.RunSeconds(0.3);
    }
}
