using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Lets a click on a banner show the place that it is about, and opens its ring if it has one. Clicks go through banners
/// without a place, through those that have just appeared and through those that have faded. Orders go through all of them, and so does the click for
/// an armed power. It doesn't disappear just before the click.
/// </summary>
[Order(-25)] // before the battle gets its clicks
[Requires(typeof(Button)), Requires(typeof(CanvasGroup)), Requires(typeof(NotificationViewScript))]
public sealed class BannerLinkScript : Component
{
    private const float CameraSeconds = 0.3f, TimeToClick = 2;

    private static readonly List<ObjectiveIndicatorScript> markers = [];
    private static readonly List<BannerLinkScript> links = [];

    /// <summary>Shown while a click leads somewhere.</summary>
    public SceneObject arrow = null!;

    /// <summary>While this is faint, the player is aiming at something behind it.</summary>
    public FadesOverUnitsScript panel = null!;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private readonly ClickTiming clicks = new();
    private CanvasGroup group = null!;
    private Button button = null!;
    private NotificationViewScript banner = null!;
    private Notification notification;
    private bool leadsSomewhere, wasPointedAt;

    /// <summary>Appends the part of the screen that each thing takes to which a banner leads: the player may prefer to click the thing itself.</summary>
    public static void CollectAreas(List<Rect> into)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return;
        links.Clear();
        SceneObject.FindAll(links);
        foreach (var link in links)
        {
            var place = link.banner.IsStaying ? link.FindPlace() : null;
            if (place != null && place.Get<TargetableBehaviour>() is { } body) into.Add(UnitsBehindPanels.GetScreenArea(body, camera));
        }
    }

    /// <summary>The goal's marker can come later than its banner, and the place can be destroyed.</summary>
    public void Offer(Notification notification)
    {
        this.notification = notification;
        leadsSomewhere = FindPlace() != null;
    }

    /// <summary>The banner starts to slide in.</summary>
    public void Restart()
    {
        clicks.Restart();
        group.BlocksPointer = false;
    }

    protected override void OnCreate()
    {
        (group, button, banner) = (Get<CanvasGroup>()!, Get<Button>()!, Get<NotificationViewScript>()!);
        button.Clicked.Add(Follow);
    }

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (look.IsReady())
        {
            look.Reset();
            leadsSomewhere = FindPlace() != null;
        }
        var isAiming = PlayersHand.IsAiming;
        clicks.Update(banner.IsStill && panel.IsClear && !isAiming); // nor does it take the second click of a hasty shot
        var takesClicks = leadsSomewhere && clicks.IsMeant && !isAiming;
        arrow.SetActive(takesClicks);
        group.BlocksPointer = takesClicks && !Input.Held(Key.Mouse1);
        var isPointedAt = group.BlocksPointer && button.State is WidgetState.Hover or WidgetState.Pressed;
        if (isPointedAt && !wasPointedAt) banner.StayFor(TimeToClick);
        wasPointedAt = isPointedAt;
    }

    private SceneObject? FindPlace()
    {
        if (notification.findPlace != null) return notification.findPlace();
        if (notification.place is { Exists: true } place) return place;
        if (notification.objective is not { } goal) return null;
        markers.Clear();
        SceneObject.FindAll(markers);
        foreach (var marker in markers)
            if (marker.IsFor(goal)) return marker.Object;
        if (goal.IsDone) return null;
        foreach (var marker in markers)
            if (marker.IsForAnyGoal) return marker.Object;
        return null;
    }

    private void Follow()
    {
        if (FindPlace() is not { Exists: true } place || UniqueGameObjects.GetScrollManager() is not { } camera) return;
        camera.TweenCameraPosition(place.Transform.Shown.ToVector2(), round: true, CameraSeconds, Easing.QuadOut);
        if (place.Get<SelectObjectBehaviour>() == null) return; // bare ground and enemies have no ring, and a selected squad may be needed there
        Work.Call(place, CameraSeconds, () =>
        {
            UniqueGameObjects.GetGameBackgroundTouch()?.SetSelected(place);
            place.Get<SelectObjectBehaviour>()?.KeepSelected();
        });
    }
}
