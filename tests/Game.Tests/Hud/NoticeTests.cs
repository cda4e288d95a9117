using Quellmarch.Developer;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Developer;
using Quellmarch.Game.Tests.Menus;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>How a stage informs the player in addition to its banners: cards, explanations, markers.</summary>
public sealed class NoticeTests : SceneTest
{
    private readonly TriggerLogicCampaign director;
    private readonly GameHudScript hud;

    public NoticeTests()
    {
        Play("outpost");
        GameLoop.RunSeconds(3);
        director = (TriggerLogicCampaign)TriggerLogic.Current!;
        hud = UniqueGameObjects.GetGameHud()!;
    }

    private static List<SecondaryNotificationViewScript> Cards => All<SecondaryNotificationViewScript>();

    [Fact]
    public void A_card_comes_once_and_counts_as_seen_when_it_appears()
    {
        var savegame = GameManager.GetInstance().GetCurrentSavegame();
        hud.Hide(animate: false);
        director.NotificationsManager!.ShowNotification("mindbane");
        director.NotificationsManager.ShowNotification("mindbane");
        GameLoop.RunSeconds(1);
        Assert.Equal((0, false), (Cards.Count, savegame.WasNotified("mindbane")));
        hud.Show();
        GameLoop.RunSeconds(1);
        Assert.Equal((1, true), (Cards.Count, savegame.WasNotified("mindbane")));

        Cards[0].button.Clicked.Raise();
        GameLoop.Run(5);
        Assert.Equal((true, true), (GamePause.Instance.IsPaused(), hud.IsHidden));
        All<PauseNotificationImplScript>()[0].OnTap();
        GameLoop.RunSeconds(1);
        Assert.Equal((false, false, 0), (GamePause.Instance.IsPaused(), hud.IsHidden, Cards.Count));
        director.NotificationsManager.ShowNotification("mindbane");
        GameLoop.RunSeconds(1);
        Assert.Empty(Cards);
        Assert.Empty(complaints);
    }

    [Fact]
    public void Squads_selected_before_a_card_is_read_are_selected_after_it()
    {
        var controls = SceneObject.FindFirst<UnitMovementControllerTouchBehaviour>()!;
        List<SquadBehaviour> squads = [UniqueGameObjects.GetWorld()!.GetSquads()[0]];
        director.NotificationsManager!.ShowNotification("mindbane");
        GameLoop.RunSeconds(1);
        controls.Select(squads);
        Cards[0].button.Clicked.Raise();
        GameLoop.Run(30);
        Assert.Empty(Selected());
        var button = Hands.PlaceOf(All<PauseNotificationImplScript>()[0].closeButton);
        Hands.ClickAt(button, 0.2);
        Assert.False(GamePause.Instance.IsPaused());
        Hands.ClickAt(button, 1); // some players double-click everything
        Assert.Equal(squads, Selected());

        List<SquadBehaviour> Selected()
        {
            var selected = new List<SquadBehaviour>();
            controls.CollectSelectedSquads(selected);
            return selected;
        }
    }

    /// <summary>They count as seen, so they never come again.</summary>
    [Fact]
    public void Cards_stay_until_the_player_has_time_to_read_them()
    {
        foreach (var id in (string[])["mindbane", "vilerunner"]) director.NotificationsManager!.ShowNotification(id);
        GameLoop.RunSeconds(60);
        Assert.Equal(["mindbane", "vilerunner"], Cards.Select(static card => card.GetNotificationInfo().id).Order());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_card_shows_who_stands_behind_it_and_stays_where_it_is()
    {
        director.NotificationsManager!.ShowNotification("mindbane");
        GameLoop.RunSeconds(1.5);
        var (group, card) = (Cards[0].Get<CanvasGroup>()!, Cards[0].button.Transform);
        var place = card.Position.ToVector2();
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        var home = soldier.Transform.Position;
        soldier.Get<NavMovementBehaviour>()!.GetNavMovement().RelocateEnabled = false;
        soldier.Transform.Place(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(place).ToVector3());
        GameLoop.RunSeconds(1);
        Assert.Equal((0.4f, place), (group.Alpha, card.Position.ToVector2()));
        soldier.Transform.Place(home);
        GameLoop.RunSeconds(1);
        Assert.Equal(1, group.Alpha);
        Assert.Empty(complaints);
    }

    [Fact]
    public void One_explanation_replaces_another_and_the_second_close_changes_nothing()
    {
        var popups = new PauseNotificationsManager();
        popups.ShowNotification(new SecondaryNotification("a", new() { localizationKey = "NOTICE_TOWER", type = "TOWER" }));
        var second = (PauseNotificationImplScript)popups.ShowNotification(
            new SecondaryNotification("b", new() { localizationKey = "NOTICE_VILERUNNER", type = "ENEMY" }))!;
        GameLoop.Run(3);
        Assert.True(GamePause.Instance.IsPaused());
        Assert.Equal([true, true, true], second.featureObjects.ConvertAll(row => row.ActiveSelf));
        second.OnTap();
        GamePause.Instance.Pause(); // from another window
        second.OnTap();
        Assert.True(GamePause.Instance.IsPaused());
        GameLoop.RunSeconds(1);
        Assert.False(hud.IsHidden);
        GamePause.Instance.Resume();
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_marker_goes_with_its_goal_or_with_whom_it_follows()
    {
        var first = Assert.Single(All<ObjectiveIndicatorScript>()); // for the stage's first goal
        var nest = SceneObject.Find("Nest")!;
        director.MissionsManager.ShowObjectiveIndicator(nest, null);
        Assert.Equal(2, All<ObjectiveIndicatorScript>().Count);
        director.MissionsManager.GetMainMission().MarkObjectiveDone(0);
        Assert.Null(director.MissionsManager.ShowObjectiveIndicator(nest, director.MissionsManager.GetMainMission().GetObjective(0)));
        GameLoop.RunSeconds(1);
        Assert.False(first.Object.ActiveSelf);
        Assert.Equal(nest.Transform.Position.X, Assert.Single(All<ObjectiveIndicatorScript>()).Transform.Position.X, 1f);
        nest.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(1);
        Assert.Empty(All<ObjectiveIndicatorScript>());
        Assert.Empty(All<ObjectiveOverFogIndicatorScript>());
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_different_marker_replaces_the_usual_one_in_the_fog()
    {
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        ObjectiveIndicatorScript Mark(SceneObject place) => director.MissionsManager.ShowObjectiveIndicator(place, null)!;
        var (near, far) = (Mark(soldier), Mark(SceneObject.Find("Nest")!));
        GameLoop.RunSeconds(1);
        Assert.Equal((true, false), (near.GetInChildren<Sprite>()!.Visible, far.GetInChildren<Sprite>()!.Visible));
        Assert.Contains(All<ObjectiveOverFogIndicatorScript>(), static marker => marker.IsVisible);
    }

    [Fact]
    public void A_flag_stands_above_the_health_bar_of_what_it_marks()
    {
        GameLoop.RunSeconds(1);
        var bar = SceneObject.FindFirst<CheckpointStructureScript>()!.Get<HealthBarOwnerScript>()!;
        var marker = director.MissionsManager.ShowObjectiveIndicator(bar.Transform.Position.ToVector2(), null)!;
        GameLoop.RunSeconds(1);
        var mast = marker.GetInChildren<ObjectiveIndicatorModel>()!.mast;
        Assert.True(mast.Transform.Position.Y + 20 > bar.Transform.Position.Y + bar.lifebarOffset.Y);
    }

    [Fact]
    public void A_flag_rises_above_the_soldier_who_stands_there_and_sinks_when_he_leaves()
    {
        var soldier = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        var marker = director.MissionsManager.ShowObjectiveIndicator(new Vector2(-150, -150), null)!;
        var mast = marker.GetInChildren<ObjectiveIndicatorModel>()!.mast.Transform;
        GameLoop.RunSeconds(1);
        Assert.Equal(0, mast.LocalPosition.Y);
        for (var i = 0; i < 60; i++)
        {
            soldier.Transform.Place(marker.Transform.Position);
            GameLoop.Run(1);
        }
        Assert.True(mast.Position.Y + ObjectiveIndicatorModel.PinFoot > soldier.Transform.Position.Y + soldier.Get<HealthBarOwnerScript>()!.lifebarOffset.Y);
        soldier.Get<HealthBehaviour>()!.Kill();
        GameLoop.RunSeconds(3);
        Assert.Equal(0, mast.LocalPosition.Y);
    }

    /// <summary>It stood at the lower edge, cut off, while a battle ended.</summary>
    [Fact]
    public void A_hint_about_a_button_that_is_hidden_comes_with_it()
    {
        hud.Hide(animate: false);
        var portrait = UniqueGameObjects.GetMainHeroPortrait()!.Object;
        var hint = ContextPopupManager.Instance.ShowDeployHeroPopup(inWorld: false, portrait, default, ignoreTimeScale: true)!;
        GameLoop.RunSeconds(1);
        Assert.Equal(0, hint.dataSquare.Alpha);
        hud.Show();
        GameLoop.RunSeconds(1);
        Assert.Equal(1, hint.dataSquare.Alpha);
    }

    [Fact]
    public void A_hint_points_at_somebody_until_he_is_gone()
    {
        var nest = SceneObject.Find("Nest")!;
        var hint = ContextPopupManager.Instance.ShowContextPopup("Here", inWorld: true, nest, default, ignoreTimeScale: false, fadeIn: true)!;
        GameLoop.RunSeconds(1);
        Assert.Equal(1, hint.dataSquare.Alpha);
        hud.Hide(animate: false);
        Assert.Equal(0, hint.dataSquare.Alpha);
        hud.Show();
        GameLoop.RunSeconds(1);
        Assert.Equal(1, hint.dataSquare.Alpha);
        nest.Get<HealthBehaviour>()!.Kill();
        Assert.Equal((false, false), (hint.IsShowing, hint.Object.ActiveSelf));
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_banner_covers_nobody_whose_death_loses_the_battle()
    {
        GameLoop.RunSeconds(8); // the stage's own banner
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        var guest = UniqueGameObjects.GetWorld()!.GetSquads()[0].GetSquadUnit(0)!;
        var usual = Show("A");
        guest.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(usual), 0));
        Assert.Equal(usual, Show("B"));
        director.CreateDefeatConditionAlert(guest.Get<HealthBehaviour>()!);
        Assert.True(Show("C").Y < usual.Y / 2);

        Vector2 Show(string title)
        {
            GameLoop.RunSeconds(2);
            UniqueGameObjects.GetNotificationsView()!.AddNotification(new Notification(title, "") { duration = 1 });
            GameLoop.RunSeconds(0.6);
            return banner.Transform.Position.ToVector2();
        }
    }

    [Fact]
    public void Squads_that_are_lost_during_a_film_are_told_of_after_it()
    {
        var banner = UniqueGameObjects.GetGameCanvas()!.Child("NotificationsView/Model/Banner")!.Get<NotificationViewScript>()!;
        var player = (ArmyPlayerController)UniqueGameObjects.GetMainPlayer()!;
        var place = UniqueGameObjects.GetWorld()!.GetSquads()[0].Transform.Position.ToVector2();
        var squads = Array.ConvertAll(["ArmyMarine", "ArmyGunner"], kind =>
            player.SpawnSquad(place, player.GetSquadTemplate(kind)!, place, doTeleportAnim: false, unitTemplate: null, showFeedback: false)!);
        GameLoop.RunSeconds(8); // the stage's own banner
        director.InCinematicMode = true;
        foreach (var squad in squads)
            foreach (var slot in squad.squadSlots.ToArray())
                if (slot.unit != null) slot.unit.GetHealthComponent()!.Kill();
        GameLoop.RunSeconds(2);
        Assert.DoesNotContain("lost", banner.titleText.Text);
        director.InCinematicMode = false;
        for (var i = 0; i < 20 && !banner.titleText.Text.Contains("lost"); i++) GameLoop.RunSeconds(0.5);
        Assert.Equal("Rangers, Gunners lost", banner.titleText.Text);
        Assert.Empty(complaints);
    }

    [Fact]
    public void A_health_bar_hides_while_it_would_stick_out_of_a_panel_and_behind_the_outcome()
    {
        var nest = SceneObject.Find("Nest")!;
        var health = nest.Get<HealthBehaviour>()!;
        health.currentHealth = health.initHealth / 2;
        var owner = nest.Get<HealthBarOwnerScript>()!;
        var counter = UniqueGameObjects.GetGameCanvas()!.Child("ResourcesView/Model/CommandPoints")!.Get<RectTransform>()!;
        var edge = UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(counter.Transform.Position.ToVector2() + new Vector2(counter.Width / 2 + 5, 0));
        nest.Transform.Place((edge - owner.lifebarOffset).ToVector3());
        GameLoop.RunSeconds(2);
        Assert.False(owner.HealthBar!.IsShown);
        nest.Transform.Place((edge - owner.lifebarOffset - new Vector2(0, 100)).ToVector3());
        GameLoop.RunSeconds(1);
        Assert.True(owner.HealthBar.IsShown);
        GameSceneScript.GetInstance().ShowMissionOutcome(WindowTrials.GetStatus(won: false, "hero_marine", 7, levelsGained: 0, credits: 0, techPoints: 0));
        GameLoop.RunSeconds(1);
        Assert.False(owner.HealthBar.IsShown); // that window covers everything
    }

    private static List<T> All<T>() where T : Component
    {
        var found = new List<T>();
        SceneObject.FindAll(found);
        return found;
    }
}
