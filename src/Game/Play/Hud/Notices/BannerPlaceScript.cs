using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner at the lower edge of the screen if it would otherwise cover the enemy that the fight is about, the flag of a goal or a text on the map.
/// </summary>
[Order(-1)] // before the banner is seen
public sealed class BannerPlaceScript : Component
{
    public NotificationViewScript banner = null!;

    /// <summary>Moves with the banner.</summary>
    public RectTransform model = null!;

    private readonly Cooldown look = new() { cooldown = 0.25f };
    private RectTransform rect = null!;
    private Vector2 home; // the banner's place when it doesn't slide
    private bool wasActive, isLow;

    protected override void OnCreate()
    {
        rect = RectTransform.Of(banner.Object);
        home = rect.AnchoredPosition;
    }

    protected override void OnFrame()
    {
        look.Update(Time.UnscaledDelta);
        if (!banner.IsActive)
        {
            wasActive = false;
            return;
        }
        if (wasActive && (isLow || !look.IsReady() || !banner.IsStaying)) return; // once it is low, it stays there
        look.Reset();
        if (!wasActive) (isLow, model.AnchoredPosition) = (false, Vector2.Zero);
        var middle = new Vector2(Screen.Width / 2, Screen.Height) + RectTransform.Of(Object).AnchoredPosition + home;
        var area = Rect.Around(middle, rect.Size);
        if (DecisiveTargets.IsOneIn(area) || SeenThroughPanelsScript.IsOneIn(area) || MapTexts.IsOneIn(area))
        {
            isLow = true;
            model.AnchoredPosition = HudPanels.FindLowPlace(area, rect) - area.Position;
            if (wasActive) banner.Show();
        }
        wasActive = true;
    }
}
