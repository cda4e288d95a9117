using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Banners and timer, as in the HUD's templates.</summary>
public sealed class BannerTests : SceneTest
{
    private readonly List<string> heard = [];
    private readonly NotificationsView queue;
    private readonly NotificationViewScript banner;

    public BannerTests()
    {
        Play("hud");
        GameLoop.Run(2);
        queue = UniqueGameObjects.GetNotificationsView()!;
        banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        UniqueGameObjects.GetMainPlayer()!.Get<PlayerEnergyScript>()!.SetCurrentEnergy(0); // otherwise a banner says that there is no room for more
        GameLoop.RunSeconds(8); // the scene's own banner
        Assert.False(banner.IsActive);
        queue.AddHandlers(_ => heard.Add($"show {banner.titleText.Text}"), _ => heard.Add($"hide {banner.titleText.Text}"));
    }

    [Fact]
    public void One_comes_after_the_other_and_a_hidden_one_loses_no_time()
    {
        Add("A", 1);
        Add("B", 1);
        Add("C", 1);
        queue.RemoveNotification(new Notification("B", ""));
        GameLoop.RunSeconds(1);
        UniqueGameObjects.GetGameHud()!.Hide(animate: false);
        GameLoop.RunSeconds(5);
        Assert.Equal("A", banner.titleText.Text);
        UniqueGameObjects.GetGameHud()!.Show();
        GameLoop.RunSeconds(1.2);
        Assert.Equal("C", banner.titleText.Text);
        GameLoop.RunSeconds(2);
        Assert.Equal(["show A", "hide C"], heard);
        Assert.Empty(complaints);
    }

    [Theory]
    [InlineData(1, "Advice")]
    [InlineData(5, "Next")]
    public void A_banner_that_an_urgent_one_interrupts_comes_again_unless_it_has_been_read(double seen, string after)
    {
        Add("Advice", 6);
        Add("Next", 6);
        GameLoop.RunSeconds(seen);
        queue.AddNotification(new Notification("Run!", "") { duration = 1, isUrgent = true });
        GameLoop.RunSeconds(1);
        Assert.Equal("Run!", banner.titleText.Text);
        GameLoop.RunSeconds(2);
        Assert.Equal(after, banner.titleText.Text);
    }

    [Fact]
    public void A_banner_that_has_been_read_lets_see_and_click_who_walks_behind_it()
    {
        var texts = SceneObject.FindFirst<NotificationsViewScript>()!.Get<CanvasGroup>()!;
        queue.AddNotification(new Notification("A", "") { place = SceneObject.FindFirst<UnitDeployerScript>()!.Object, duration = 10 });
        GameLoop.RunSeconds(1);
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        Hold();
        Assert.Equal(1, texts.Alpha);
        Assert.True(TakesClicks());
        GameLoop.RunSeconds(4);
        Hold();
        Assert.True(texts.Alpha < 0.5f);
        Assert.False(TakesClicks());
        soldier.Destroy();
        var tower = Assets.LoadTemplate("structures/minigun_tower")!.Instantiate(); // would stay behind it
        tower.Transform.Place(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2()).ToVector3());
        GameLoop.RunSeconds(1.2);
        Assert.Equal(1, texts.Alpha);
        Assert.True(TakesClicks());

        bool TakesClicks()
        {
            var takesClicks = Pointers.At(banner.Transform.Position.ToVector2()) == banner.Object;
            Assert.Equal(takesClicks, banner.link.arrow.ActiveSelf);
            return takesClicks;
        }

        void Hold() => HoldBehindBanner(soldier, 1);
    }

    /// <summary>Otherwise neither the faint banner nor the list would say what to do.</summary>
    [Fact]
    public void The_banner_of_a_goal_leaves_instead_of_fading_over_a_soldier()
    {
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        queue.AddNotification(new Notification("A", "") { objective = new Objective("A"), duration = 10 });
        HoldBehindBanner(soldier, 5);
        Assert.True(banner.IsStill);
        HoldBehindBanner(soldier, 1.5f);
        Assert.False(banner.IsActive);
    }

    /// <summary>Some stages have no banners. Their goals are in the list immediately.</summary>
    [Fact]
    public void Turned_off_they_keep_no_goal_from_the_list()
    {
        var goal = new Objective("D");
        ((NotificationsViewScript)queue).TurnOffNotifications();
        for (var i = 0; i < 2; i++) queue.AddNotification(new Notification($"{i}", "") { objective = goal, duration = 1 });
        Assert.False(queue.IsTellingOf(goal));
    }

    /// <summary>This doesn't apply to a squad that the player sends home.</summary>
    [Fact]
    public void A_lost_squad_is_told_with_its_own_sign_but_not_the_next_of_its_kind()
    {
        var (player, squads) = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!, UniqueGameObjects.GetWorld()!.GetSquads());
        squads.Find(static squad => squad.squadType == "ArmyGunner")!.DismissSquad(playSound: false);
        GameLoop.RunSeconds(0.5);
        Assert.False(banner.IsActive);
        Lose(squads.Find(static squad => squad.squadType == "ArmyMarine")!);
        Assert.Equal(("Rangers lost", "glyph_skull"), (banner.titleText.Text, banner.sign.sprite));
        GameLoop.RunSeconds(10);
        var place = new Vector2(620, 300);
        Lose(player.SpawnSquad(place, player.GetSquadTemplate("ArmyMarine")!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        Assert.False(banner.IsActive);
        Assert.Empty(complaints);

        static void Lose(SquadBehaviour squad)
        {
            foreach (var slot in squad.squadSlots.ToArray())
                if (slot.unit != null) slot.unit.GetHealthComponent()!.Kill();
            GameLoop.RunSeconds(0.5);
        }
    }

    [Fact]
    public void A_lost_squad_is_no_longer_told_when_a_new_one_is_there()
    {
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = new Vector2(620, 300);
        foreach (var slot in UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad.squadType == "ArmyMarine")!.squadSlots.ToArray())
            slot.unit!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(0.5);
        Assert.Equal("Rangers lost", banner.titleText.Text);
        player.SpawnSquad(SquadType.ARMY_RANGER, place);
        GameLoop.RunSeconds(0.5);
        Assert.False(banner.IsVisible);
    }

    [Fact]
    public void A_click_on_a_banner_shows_and_selects_its_place_and_others_let_clicks_through()
    {
        var site = SceneObject.FindFirst<UnitDeployerScript>()!.Object;
        var middle = banner.Transform;
        Add("A", 1);
        GameLoop.RunSeconds(0.6);
        Assert.NotEqual(banner.Object, Pointers.At(middle.Position.ToVector2()));
        GameLoop.RunSeconds(2);
        queue.AddNotification(new Notification("B", "") { place = site, duration = 5 });
        GameLoop.RunSeconds(0.8);
        Assert.NotEqual(banner.Object, Pointers.At(middle.Position.ToVector2())); // the player was aiming at what is behind it
        GameLoop.RunSeconds(0.4);
        InputFeed.Click(middle.Position.ToVector2());
        GameLoop.RunSeconds(1);
        var seen = UniqueGameObjects.GetWorldCamera()!.WorldToScreen(site.Transform.Position.ToVector2());
        Assert.True(seen.X > 0 && seen.Y > 0 && seen.X < Screen.Width && seen.Y < Screen.Height, $"{seen}");
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(site));

        foreach (var isSelected in (bool[])[true, false]) // a click there at once is meant to open its ring, a later one to close it
        {
            InputFeed.Click(seen);
            GameLoop.RunSeconds(2);
            Assert.Equal(isSelected, UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(site));
        }
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_banner_that_comes_while_a_power_is_aimed_leaves_it_the_click()
    {
        var power = UniqueGameObjects.GetPowersUI()!.GetPowerView(0)!;
        power.OnButtonPressed();
        queue.AddNotification(new Notification("A", "") { place = SceneObject.FindFirst<UnitDeployerScript>()!.Object, duration = 9 });
        GameLoop.RunSeconds(2);
        Assert.Null(Pointers.At(banner.Transform.Position.ToVector2()));
        power.OnButtonPressed();
        GameLoop.RunSeconds(1);
        Assert.Equal(banner.Object, Pointers.At(banner.Transform.Position.ToVector2()));
    }

    [Fact]
    public void A_banner_does_not_disappear_just_before_the_click()
    {
        queue.AddNotification(new Notification("A", "") { place = SceneObject.FindFirst<UnitDeployerScript>()!.Object, duration = 2 });
        GameLoop.RunSeconds(2.2);
        InputFeed.MovePointer(banner.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1.5);
        Assert.True(banner.IsStill);
        GameLoop.RunSeconds(1.5); // but it doesn't stay below a pointer that rests there
        Assert.False(banner.IsActive);
    }

    /// <summary>It would cover other things in the next scene. If nobody had the time to read it, it appears again there.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(3.5, false)]
    public void The_banner_of_an_award_leaves_when_the_scene_changes(double seen, bool comesAgain)
    {
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1)!;
        var group = SceneObject.Find("~AchievementsView")!.Get<CanvasGroup>()!;
        award.Reset();
        award.Complete();
        GameLoop.RunSeconds(seen);
        Assert.Equal(1, group.Alpha);
        Assert.True(LoadingSceneScript.LoadScene("demo"));
        GameLoop.RunSeconds(0.4);
        while (LoadingSceneScript.IsChanging)
        {
            Assert.Equal(0, group.Alpha);
            GameLoop.Run(1);
        }
        GameLoop.RunSeconds(1);
        Assert.Equal(comesAgain ? 1 : 0, group.Alpha);
        GameLoop.RunSeconds(6);
        Assert.Equal(0, group.Alpha);
    }

    /// <summary>Neither the award that is being announced nor the one that waits for it.</summary>
    [Fact]
    public void Whoever_starts_over_has_no_award_left_to_claim()
    {
        var game = GameManager.GetInstance();
        foreach (var id in (string[])[AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1, AchievementsIdentifiers.ACHIEVEMENT_MARINE_SQUADS])
        {
            game.GetAchievements().GetAchievement(id)!.Reset();
            game.GetAchievements().GetAchievement(id)!.Complete();
        }
        GameLoop.RunSeconds(1);
        Assert.True(LoadingSceneScript.LoadScene("demo", game.GetSavegames().ClearSavegameProgress));
        while (LoadingSceneScript.IsChanging) GameLoop.Run(1);
        GameLoop.RunSeconds(14);
        Assert.Equal(0, game.GetAchievements().GetAchievementsToCollectCount());
    }

    /// <summary>Advice about energy waits until he is beaten.</summary>
    [Fact]
    public void No_banner_covers_a_boss()
    {
        var boss = BringBoss();
        GameLoop.Run(2);
        Add("A", 1);
        GameLoop.RunSeconds(0.6);
        var usual = banner.Transform.Position.ToVector2();
        Assert.True(usual.Y > Screen.Height / 2);
        GameLoop.RunSeconds(2);
        Assert.False(BattleNotices.IsTimeForAdvice);

        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual), 0));
        Add("B", 1);
        GameLoop.RunSeconds(0.6);
        Assert.True(banner.Transform.Position.Y < Screen.Height / 2);
        boss.Kill();
        GameLoop.RunSeconds(2);
        Assert.True(BattleNotices.IsTimeForAdvice);
    }

    /// <summary>While a clock runs, his panel lowers all others.</summary>
    [Fact]
    public void A_banner_that_makes_way_for_a_boss_stays_on_the_screen_when_a_clock_starts()
    {
        var boss = BringBoss();
        Add("A", 9);
        GameLoop.RunSeconds(1);
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2()), 0));
        GameLoop.RunSeconds(1.5);
        var place = banner.Transform.Position;
        Assert.True(place.Y < Screen.Height / 2);
        UniqueGameObjects.GetTimerView()!.StartTimer(new Accumulator { total = 60 });
        for (var i = 0; i < 60; i++)
        {
            GameLoop.Run(1);
            Assert.Equal(place, banner.Transform.Position);
        }
    }

    /// <summary>He may be about to click it, and would hit the battle; or the battle, and would hit the banner.</summary>
    [Fact]
    public void A_banner_neither_leaves_a_pointer_that_is_near_nor_jumps_under_it_not_even_for_a_boss()
    {
        var boss = BringBoss();
        Add("A", 9);
        GameLoop.RunSeconds(1);
        var usual = banner.Transform.Position.ToVector2();
        InputFeed.MovePointer(usual - new Vector2(0, 60));
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual), 0));
        GameLoop.RunSeconds(1);
        Assert.Equal(usual, banner.Transform.Position.ToVector2());
        InputFeed.MovePointer(new Vector2(usual.X, 50));
        GameLoop.RunSeconds(1);
        Assert.Equal(usual, banner.Transform.Position.ToVector2());
        InputFeed.MovePointer(new Vector2(usual.X, Screen.Height / 3));
        GameLoop.RunSeconds(1);
        Assert.True(banner.Transform.Position.Y < Screen.Height / 2);
    }

    /// <summary>It would appear to jump, and the list of goals says the same.</summary>
    [Fact]
    public void The_banner_of_a_goal_leaves_for_a_boss_and_does_not_come_again()
    {
        var boss = BringBoss();
        queue.AddNotification(new Notification("A", "") { objective = new Objective("A"), duration = 9 });
        GameLoop.RunSeconds(1);
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2()), 0));
        GameLoop.RunSeconds(1);
        Assert.False(banner.IsActive);
    }

    [Fact]
    public void A_long_text_about_the_battle_stays_until_somebody_can_have_read_it()
    {
        var last = default(Notification);
        BattleNotices.Tell(NotificationType.None, "NOTICE_CLERK_SITES_TITLE", "NOTICE_CLERK_SITES_DESCRIPTION", 1, ref last);
        GameLoop.RunSeconds(7);
        Assert.True(banner.IsStaying);
        GameLoop.RunSeconds(3.5);
        Assert.False(banner.IsActive);
    }

    [Fact]
    public void No_banner_covers_the_flag_of_a_goal()
    {
        Add("A", 1);
        GameLoop.RunSeconds(0.6);
        var usual = banner.Transform.Position.ToVector2();
        GameLoop.RunSeconds(2);
        var flag = Assets.LoadTemplate("hud/ObjectiveIndicator")!.Instantiate().Get<ObjectiveIndicatorScript>()!;
        flag.Show(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual - new Vector2(0, 60)), null);
        GameLoop.RunSeconds(1);
        var panels = new List<Rect>();
        HudPanels.CollectAreas(panels);
        Add("B", 1);
        GameLoop.RunSeconds(0.6);
        Assert.True(banner.Transform.Position.Y < Screen.Height / 2);
        var disc = HudPanels.GetScreenArea(RectTransform.Of(banner.disc.Object));
        Assert.DoesNotContain(panels, panel => panel.Overlaps(disc));
    }

    [Fact]
    public void What_is_no_longer_true_is_not_told_again_when_a_boss_comes()
    {
        var boss = BringBoss();
        var old = new Notification("Nobody can see him", "") { duration = 5 };
        queue.AddNotification(old);
        GameLoop.RunSeconds(1);
        queue.RemoveNotification(old);
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2()), 0));
        GameLoop.RunSeconds(0.5);
        Assert.True(banner.Transform.Position.Y > Screen.Height / 2);
        GameLoop.RunSeconds(1.2);
        Assert.False(banner.IsActive);
    }

    [Fact]
    public void No_banner_of_an_award_covers_a_boss()
    {
        var boss = BringBoss();
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1)!;
        var shown = SceneObject.Find("~AchievementsView")!.Child("Place/Banner")!.Transform;
        award.Reset();
        award.Complete();
        GameLoop.RunSeconds(1);
        var usual = shown.Position.ToVector2();
        Assert.True(usual.Y > Screen.Height / 2);
        boss.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual), 0));
        GameLoop.RunSeconds(1);
        Assert.True(shown.Position.Y < Screen.Height / 2);
    }

    [Fact]
    public void An_award_appears_beside_a_fight()
    {
        var usual = HudPanels.GetScreenArea(ShowFor(3, isAward: true));
        GameLoop.RunSeconds(8);
        var place = new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual.Center), 0);
        for (var i = 0; i < 8; i++) Assets.LoadTemplate("army/ranger")!.Instantiate().Transform.Place(place);
        GameLoop.RunSeconds(1);
        var shown = HudPanels.GetScreenArea(ShowFor(3, isAward: true));
        Assert.Equal(usual.X, shown.X, 2f);
        Assert.False(shown.Contains(usual.Center));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_banner_covers_a_text_on_the_map(bool isAward)
    {
        var shown = ShowFor(3, isAward);
        var usual = HudPanels.GetScreenArea(shown);
        var place = new SceneObject("Place");
        place.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual.Center), 0));
        var hint = ContextPopupManager.Instance.ShowContextPopup("This way", inWorld: true, place, default, ignoreTimeScale: false)!;
        GameLoop.RunSeconds(1);
        Assert.True(usual.Overlaps(HudPanels.GetScreenArea(RectTransform.Of(hint.dataSquare.Object))));
        Assert.False(HudPanels.GetScreenArea(shown).Overlaps(usual));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_banner_does_not_appear_over_the_reason_why_a_power_was_refused()
    {
        var usual = HudPanels.GetScreenArea(ShowFor(1, isAward: false));
        GameLoop.RunSeconds(3);
        Assert.False(banner.IsActive);
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual.Center);
        var reason = ((ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!).ShowRemark(place, "REFUSED_IN_FOG")!;
        Assert.True(usual.Contains(UniqueGameObjects.GetWorldCamera()!.WorldToScreen(reason.Transform.Position.ToVector2())));
        Assert.False(HudPanels.GetScreenArea(ShowFor(3, isAward: false)).Overlaps(usual));
    }

    /// <summary>Not even where they would appear instead.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_banner_covers_a_free_command_point(bool isAward)
    {
        var shown = ShowFor(3, isAward);
        var usual = HudPanels.GetScreenArea(shown);
        Vector2[] points = [usual.Center, usual.Center with { Y = usual.Height / 2 }];
        var camera = UniqueGameObjects.GetWorldCamera()!;
        foreach (var point in points)
            Assets.LoadTemplate("pickups/command_point")!.Instantiate().Transform.Place(new Vector3(camera.ScreenToWorld(point), 0));
        GameLoop.RunSeconds(1);
        Assert.DoesNotContain(points, HudPanels.GetScreenArea(shown).Contains);
    }

    /// <summary>For example when the player closes an explanation.</summary>
    [Fact]
    public void An_award_makes_way_for_panels_that_return()
    {
        var panels = new List<Rect>();
        HudPanels.CollectAreas(panels);
        UniqueGameObjects.GetGameHud()!.Hide(animate: false);
        var shown = ShowFor(3, isAward: true);
        var place = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(HudPanels.GetScreenArea(shown).Center);
        Assets.LoadTemplate("pickups/command_point")!.Instantiate().Transform.Place(new Vector3(place, 0));
        GameLoop.RunSeconds(1);
        Assert.False(ScreenPlan.IsFree(HudPanels.GetScreenArea(shown), panels));
        UniqueGameObjects.GetGameHud()!.Show();
        GameLoop.RunSeconds(1);
        Assert.True(ScreenPlan.IsFree(HudPanels.GetScreenArea(shown), panels));
    }

    [Fact]
    public void A_lost_base_is_told()
    {
        SceneObject.FindFirst<CheckpointArmyStructureScript>()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal((Localization.GetLocalizedString("NOTICE_BASE_LOST_TITLE"), "glyph_alert"), (banner.titleText.Text, banner.sign.sprite));
        Assert.Empty(complaints);
    }

    /// <summary>It says that the base can send a new one.</summary>
    [Fact]
    public void A_lost_squad_is_no_longer_told_when_the_last_base_falls()
    {
        SceneObject.FindFirst<UnitDeployerScript>()!.Enabled = false;
        var (point, template) = (SceneObject.FindFirst<CheckpointArmyStructureScript>()!.GetVozovaduSource()!, Assets.LoadTemplate("structures/base")!);
        template.Get<CheckpointStructureScript>()!.BuildStructure(template, point, instantaneous: true);
        foreach (var slot in UniqueGameObjects.GetWorld()!.GetSquads().Find(static squad => squad.squadType == "ArmyMarine")!.squadSlots.ToArray())
            slot.unit!.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(Localization.GetLocalizedString("NOTICE_SQUAD_LOST_BASE"), banner.descriptionText.Text);
        point.GetStructure()!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Equal(Localization.GetLocalizedString("NOTICE_BASE_LOST_TITLE"), banner.titleText.Text);
    }

    [Fact]
    public void Lost_barracks_are_told()
    {
        var platforms = new List<ArmyDeployStructureScript>();
        SceneObject.FindAll(platforms);
        platforms.Find(static platform => !platform.Get<HealthBehaviour>()!.Invulnerable)!.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(Localization.GetLocalizedString("NOTICE_BARRACKS_LOST_TITLE"), banner.titleText.Text);
        Assert.Empty(complaints);
    }

    /// <summary>One that falls with its base isn't worth a banner of its own.</summary>
    [Theory]
    [InlineData(false, "NOTICE_TOWER_LOST")]
    [InlineData(true, "NOTICE_TOWER_LOST_TO_CRAWLER")]
    public void A_lost_tower_is_told(bool isBlocked, string text)
    {
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var holder = SceneObject.FindFirst<CheckpointArmyStructureScript>()!.towerHolders[1];
        army.energy!.SetCurrentEnergy(100);
        holder.Build(TowerType.MINIGUN);
        GameLoop.RunSeconds(8);
        if (isBlocked) holder.IsBlocked = true;
        holder.Tower!.GetHealth()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(("Minigun tower lost", Localization.GetLocalizedString(text)), (banner.titleText.Text, banner.descriptionText.Text));
        Assert.Empty(complaints);
    }

    /// <summary>A banner dims the clock.</summary>
    [Fact]
    public void While_a_clock_runs_out_only_the_first_lost_tower_is_told()
    {
        var army = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var sites = SceneObject.FindFirst<CheckpointArmyStructureScript>()!.towerHolders;
        army.energy!.SetCurrentEnergy(500);
        sites[1].Build(TowerType.MINIGUN);
        sites[2].Build(TowerType.ROCKET);
        GameLoop.RunSeconds(8);
        UniqueGameObjects.GetTimerView()!.StartTimer(new Accumulator { total = 100 });
        sites[1].Tower!.GetHealth()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal((true, "Minigun tower lost"), (banner.IsActive, banner.titleText.Text));
        WaitFor(20, () => !banner.IsActive);
        sites[2].Tower!.GetHealth()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.False(banner.IsActive);
        Assert.Empty(complaints);
    }

    /// <summary>Where enemies have their towers nothing can be built, so it names the other options.</summary>
    [Fact]
    public void Full_energy_sends_nobody_to_an_enemys_place()
    {
        var (bases, places) = (new List<UnitDeployerScript>(), new List<TowerHolderScript>());
        SceneObject.FindAll(bases);
        SceneObject.FindAll(places);
        foreach (var site in bases) site.Enabled = false;
        foreach (var place in places) place.IsBlocked = true;
        Assets.LoadTemplate("structures/fellwright_tower_holder")!.Instantiate();
        var energy = UniqueGameObjects.GetMainPlayer()!.Get<PlayerEnergyScript>()!;
        foreach (var part in new[] { 0, 0, 0, 1 }) // energy is never called full until something could be built
        {
            energy.SetCurrentEnergy(part * energy.GetTotalEnergy());
            GameLoop.RunSeconds(part == 0 ? 11 : 17);
        }
        Assert.Equal(Localization.GetLocalizedString("NOTICE_ENERGY_FULL_TITLE"), banner.titleText.Text);
        Assert.NotEqual(Localization.GetLocalizedString("NOTICE_ENERGY_FULL_TOWER"), banner.descriptionText.Text);
        Assert.Empty(complaints);
    }

    [Fact]
    public void It_is_no_longer_called_full_when_some_is_spent()
    {
        var energy = UniqueGameObjects.GetMainPlayer()!.Get<PlayerEnergyScript>()!;
        energy.SetCurrentEnergy(energy.GetTotalEnergy());
        GameLoop.RunSeconds(17);
        Assert.True(banner.IsStill);
        energy.SetCurrentEnergy(0);
        GameLoop.RunSeconds(0.1);
        Assert.False(banner.IsVisible);
    }

    /// <summary>Although the player's first one is elsewhere. The banner leaves it free, because a click on the base itself does the same.</summary>
    [Fact]
    public void Your_base_is_the_one_on_the_screen()
    {
        var first = SceneObject.FindFirst<UnitDeployerScript>()!.Object;
        var second = Assets.LoadTemplate("structures/deploy_platform")!.Instantiate();
        second.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(Screen.Width / 2, Screen.Height - 110)), 0));
        first.Transform.Place(new Vector3(-3000, 0, 0));
        var energy = UniqueGameObjects.GetMainPlayer()!.Get<PlayerEnergyScript>()!;
        energy.SetCurrentEnergy(energy.GetTotalEnergy());
        GameLoop.RunSeconds(17);
        Assert.Equal(Localization.GetLocalizedString("NOTICE_ENERGY_FULL_SQUAD"), banner.descriptionText.Text);
        var area = UnitsBehindPanels.GetScreenArea(second.Get<TargetableBehaviour>()!, UniqueGameObjects.GetWorldCamera()!);
        Assert.False(HudPanels.GetScreenArea(RectTransform.Of(banner.Object)).Overlaps(area));
        InputFeed.Click(banner.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        Assert.True(UniqueGameObjects.GetGameBackgroundTouch()!.IsSelectedObject(second));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_click_on_a_banner_about_an_enemy_leaves_those_selected_who_are_to_shoot_him()
    {
        var squad = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!.Select([squad]);
        var enemy = Assets.LoadTemplate("fellwright/grimcrusher")!.Instantiate();
        enemy.Transform.Place(squad.Transform.Position + new Vector3(400, 0, 0));
        queue.AddNotification(new Notification("A", "") { place = enemy, duration = 9 });
        GameLoop.RunSeconds(1.2);
        InputFeed.Click(banner.Transform.Position.ToVector2());
        GameLoop.RunSeconds(1);
        Assert.True(squad.isSelected);
    }

    /// <summary>It would jump over the fight, and take a click there.</summary>
    [Fact]
    public void A_banner_stays_when_the_view_moves_what_it_leads_to_behind_it()
    {
        var site = SceneObject.FindFirst<UnitDeployerScript>()!.Object;
        site.Transform.Place(new Vector3(-3000, 0, 0));
        queue.AddNotification(new Notification("A", "") { place = site, duration = 9 });
        GameLoop.RunSeconds(1);
        var usual = banner.Transform.Position;
        site.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual.ToVector2()), 0));
        GameLoop.RunSeconds(1);
        Assert.Equal((true, usual), (banner.IsStill, banner.Transform.Position));
    }

    [Theory]
    [InlineData(3600, "60:00")]
    [InlineData(65.9f, "1:05")]
    [InlineData(0, "0:00")]
    public void The_timer_counts_all_minutes(float seconds, string shown)
    {
        var timer = UniqueGameObjects.GetTimerView()!;
        timer.StartTimer(new Accumulator { total = seconds });
        GameLoop.Run(1);
        Assert.Equal(shown, timer.Get<TimerTextScript>()!.text.Text);
        timer.StopTimer();
        UniqueGameObjects.GetGameHud()!.Show();
        Assert.True(timer.IsHidden);
    }

    [Fact]
    public void The_timer_glows_at_the_end_and_rests_when_it_gains_time()
    {
        var timer = UniqueGameObjects.GetTimerView()!;
        timer.StartTimer(new Accumulator { total = 100, current = 92 });
        Assert.True(Glows());
        timer.AddSeconds(30);
        GameLoop.RunSeconds(1); // the glow that shows the gain
        Assert.False(Glows());
        timer.StartTimer(new Accumulator { total = 8 });
        timer.StartTimer(new Accumulator { total = 60 });
        Assert.False(Glows());

        bool Glows()
        {
            for (var frame = 0; frame < 90; frame++)
            {
                GameLoop.Run(1);
                if (timer.glowAnimator!.IsPlaying(timer.glowAnimationName)) return true;
            }
            return false;
        }
    }

    private static HealthBehaviour BringBoss()
    {
        var boss = SceneObject.Find("Far tower")!.Get<HealthBehaviour>()!;
        var panel = Assets.LoadTemplate("hud/FellwrightBossFight")!.Instantiate();
        UniqueGameObjects.GetGameHud()!.AddElement(panel);
        panel.Get<BossFightView>()!.SetBoss(boss);
        return boss;
    }

    private RectTransform ShowFor(float seconds, bool isAward)
    {
        var award = GameManager.GetInstance().GetAchievements().GetAchievement(AchievementsIdentifiers.ACHIEVEMENT_KILL_ENEMIES_1)!;
        award.Reset();
        if (isAward) award.Complete();
        else Add("A", seconds);
        GameLoop.RunSeconds(1);
        return isAward ? RectTransform.Of(SceneObject.Find("~AchievementsView")!.Child("Place/Banner")!) : RectTransform.Of(banner.Object);
    }

    private void HoldBehindBanner(SceneObject soldier, float seconds)
    {
        for (var end = Time.Now + seconds; Time.Now < end;)
        {
            soldier.Transform.Place(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(banner.Transform.Position.ToVector2()).ToVector3());
            GameLoop.Run(1);
        }
    }

    private void Add(string title, float duration) => queue.AddNotification(new Notification(title, "") { duration = duration });
}
