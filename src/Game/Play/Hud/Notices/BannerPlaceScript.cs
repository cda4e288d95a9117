using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner at the lower edge of the screen if it would otherwise cover something important. Once it has appeared, it waits with that until the view
/// is at rest, because most things only pass behind it, and until the player isn't about to click it. If he has had the time to read it by then, or if the
/// list of goals will say the same, it leaves instead. At the lower edge, it makes way in the same manner, to its usual place if that is free. For a ring of
/// buttons that opens below it, it never waits: the next click is for the ring. The banner of a goal also leaves when it fades over units: nobody could
/// read the goal anywhere until the list has it.
/// </summary>
[Order(-1)] // before the banner is seen
public sealed class BannerPlaceScript : Component
{
    // Screen points between the pointer and the banner; the second within a look.
    private const float Near = 100, Approaching = 20;

    public NotificationViewScript banner = null!;

    /// <summary>Moves with the banner.</summary>
    public RectTransform model = null!;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private RectTransform rect = null!;
    private Vector2 home; // the banner's place when it doesn't slide
    private float discReach; // how far the disc reaches beyond the banner's left end
    private MovingViewScript? view;
    private FadesOverUnitsScript? fading;
    private bool wasActive, isLow, hasRingOpened;
    private Vector2 low; // its place at the lower edge, or its usual one if it had to leave from there
    private float way; // from the pointer to the banner

    protected override void OnCreate()
    {
        (rect, fading) = (RectTransform.Of(banner.Object), Get<FadesOverUnitsScript>());
        home = rect.AnchoredPosition;
        var disc = RectTransform.Of(banner.disc.Object);
        discReach = Math.Max(0, disc.Width / 2 - disc.AnchoredPosition.X - rect.Width / 2);
        banner.EventNotificationHidden.Add(_ => wasActive = false); // the next one can follow at once, and has a place of its own
    }

    protected override void OnStart()
    {
        view = UniqueGameObjects.GetGameCanvas()?.Get<MovingViewScript>();
        if (SceneObject.FindFirst<SelectedObjectQuickMenuScript>() is { } menus) menus.EventShowQuickMenu.Add(_ => hasRingOpened = true);
    }

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        var isForRing = hasRingOpened;
        hasRingOpened = false;
        if (!banner.IsActive)
        {
            wasActive = false;
            return;
        }
        var middle = new Vector2(Screen.Width / 2, Screen.Height) + RectTransform.Of(Object).AnchoredPosition + home;
        var area = Rect.Around(middle - new Vector2(discReach / 2, 0), rect.Size + new Vector2(discReach, 0));
        isLow &= wasActive;
        model.AnchoredPosition = isLow ? low - area.Position : Vector2.Zero; // a boss's panel that lowers banners doesn't push it off the screen
        if (wasActive && !isForRing && (!look.IsReady() || !banner.IsStaying || isLow && !banner.IsStill)) return;
        look.Reset();
        var shown = Rect.Around(area.Center + model.AnchoredPosition, area.Size);
        var mayMove = !IsAimedAt(shown) && view is not { IsMoving: true };
        if (wasActive && banner.IsStill && !mayMove && !isForRing) return;
        if (wasActive && banner.IsAboutGoal && fading is { Exists: true, IsClear: false })
        {
            banner.ForceHide();
            return;
        }
        if (!(wasActive ? ScreenPlan.ForShownBanners : ScreenPlan.ForNewBanners).IsFree(shown))
        {
            if (isForRing) banner.link.Restart();
            if (wasActive && (banner.Unread == null || banner.IsStill && banner.IsAboutGoal))
            {
                banner.ForceHide();
                return;
            }
            var place = isLow && ScreenPlan.ForBanners.IsFree(area) ? area.Position : ScreenPlan.FindLowPlace(area);
            if (isLow && place == low) return; // there is no better one
            if (wasActive && (area with { X = place.X, Y = place.Y }).Contains(Input.Pointer)) return; // the player is about to click there
            (isLow, low, model.AnchoredPosition) = (true, place, place - area.Position);
            if (wasActive) banner.Show();
        }
        wasActive = true;
    }

    /// <summary>The pointer is near the banner, or on its way there. Compares with the look before, so each look has to ask once.</summary>
    private bool IsAimedAt(Rect area)
    {
        var before = way;
        way = Vector2.Distance(Input.Pointer, Vector2.Clamp(Input.Pointer, area.Position, area.Position + area.Size));
        return way < Near || way < before - Approaching;
    }
}
