using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Game.Tests.Hud;

/// <summary>Opens tutorials, and makes units talk.</summary>
public sealed class ExplanationTests : HudTest
{
    [Theory]
    [InlineData(PauseNotificationTypes.Tutorial, true, Key.Mouse0)]
    [InlineData(PauseNotificationTypes.StandaloneTutorial, false, Key.Space)]
    public void A_tutorial_is_closed_by_its_button_alone_and_brings_the_hud_back(string type, bool hasLabels, Key closes)
    {
        var hud = UniqueGameObjects.GetGameHud()!;
        var about = new SecondaryNotificationConfigurationData { type = type, localizationKey = "NOTICE_ORDERS" };
        var popup = (PauseTutorialNotificationScript)new PauseNotificationsManager().ShowNotification(new SecondaryNotification("orders", about))!;
        var window = popup.Object;
        GameLoop.RunSeconds(0.5f);
        InputFeed.Tap(Key.Escape);
        GameLoop.RunSeconds(0.5f);
        Assert.Equal((true, true, hasLabels ? 1 : 0), (GamePause.Instance.IsPaused(), hud.IsHidden, popup.labelsContainer.Transform.ChildCount));
        if (closes == Key.Mouse0) Click(popup.closeButton);
        else InputFeed.Tap(closes);
        GameLoop.RunSeconds(0.5f);
        Assert.Equal((false, false), (GamePause.Instance.IsPaused(), hud.IsHidden));
        Assert.Null(UniqueGameObjects.GetGameBackgroundTouch()!.Selected); // Space also selects the hero, but not with the same press
        Assert.True(window == null);
        Assert.Empty(complaints);
    }

    [Fact]
    public void An_explanation_on_the_battlefield_covers_no_target_of_a_power()
    {
        var thing = PoolManager.Spawn(Assets.LoadTemplate("structures/raad_gyrodrome")!)!.Get<HotkeyViewElementScript>()!;
        thing.Transform.Place(new Vector3(690, 360, 0)); // in sight of the player's squads
        var gun = UniqueGameObjects.GetPowersUI()!.GetDropgunPower()!;
        Assert.True(IsExplained());
        gun.OnButtonPressed();
        Assert.False(IsExplained());
        gun.OnButtonPressed();
        Assert.False(IsExplained());
        InputFeed.MovePointer(thing.PlaceOnScreen.ToVector2() + new Vector2(4 * thing.reach, 0));
        GameLoop.RunSeconds(0.5f);
        Assert.True(IsExplained());

        bool IsExplained()
        {
            InputFeed.MovePointer(thing.PlaceOnScreen.ToVector2());
            GameLoop.RunSeconds(1);
            return SceneObject.FindFirst<HotkeyTooltipViewScript>() is { IsOnBattlefield: true };
        }
    }

    [Fact]
    public void A_bubble_follows_who_speaks()
    {
        var speaker = SceneObject.Find("Far tower")!;
        var dialog = Assets.LoadTemplate("hud/UnitDialog")!.Instantiate().Get<UnitDialogAnimatorCanvas>()!;
        UniqueGameObjects.GetGameHud()!.AddElement(dialog.Object);
        dialog.SetTarget(speaker.Transform);
        dialog.SetPositionOffset(new Vector2(0, 100));
        dialog.SetText("Who ate my crystal?");
        GameLoop.RunSeconds(0.5f);
        Assert.Equal(0, dialog.canvasGroup.Alpha);
        dialog.Show();
        GameLoop.RunSeconds(0.5f);
        Assert.Equal(1, dialog.canvasGroup.Alpha);
        speaker.Transform.Place(new Vector3(800, 300, 0));
        GameLoop.Run(2);
        var expected = UniqueGameObjects.GetWorldCamera()!.WorldToScreen(new Vector2(800, 300)) + new Vector2(0, 100);
        Assert.True(Vector2.Distance(expected, AreaOf(dialog.canvasGroup.Get<RectTransform>()!).Center) < 1);
        speaker.Transform.Place(new Vector3(UniqueGameObjects.GetWorldCamera()!.ScreenToWorld(new Vector2(30, 20)), 0));
        GameLoop.Run(2);
        var bubble = AreaOf(dialog.canvasGroup.Get<RectTransform>()!);
        Assert.Equal(bubble, bubble.Shared(new Rect(0, 0, Screen.Width, Screen.Height))); // at the window's edge, but not cut off
        dialog.Hide();
        GameLoop.RunSeconds(0.5f);
        Assert.Equal(0, dialog.canvasGroup.Alpha);
    }
}
