using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Hud;

/// <summary>
/// Keeps this panel and the banners apart. While no timer runs, the panel takes its place, because the boss is tall; otherwise banners
/// appear below the panel.
/// </summary>
[Order(-2)] // before banners find their places
public sealed class LowersBannersScript : Component
{
    /// <summary>The panel's left edge and that of the free space, from the middle and from the left of the screen.</summary>
    private const float LeftEdge = -226, EndOfResources = 418;

    /// <summary>How far banners move. 0 if the panel is never in their way.</summary>
    public float distance = 74;

    /// <summary>How far the panel can rise.</summary>
    public float rise = 64;

    public RectTransform? plate;

    private RectTransform? banners;
    private Vector2 home;
    private float lowered;

    protected override void OnEnable()
    {
        var view = SceneObject.Find(UniqueGameObjects.NOTIFICATIONS_VIEW_ID);
        banners = view == null ? null : view.Get<RectTransform>();
        if (plate != null) home = plate.AnchoredPosition;
        FindPlace();
    }

    protected override void OnFrame() => FindPlace();

    protected override void OnDisable()
    {
        LowerBanners(0);
        if (plate != null) plate.AnchoredPosition = home;
        banners = null;
    }

    private void FindPlace()
    {
        var rises = plate != null && distance > 0 && UniqueGameObjects.GetTimerView()?.GetTimer() == null;
        if (plate != null) plate.AnchoredPosition = rises ? home + new Vector2(Math.Max(0, EndOfResources - LeftEdge - Screen.Width / 2), rise) : home;
        LowerBanners(rises ? 0 : distance);
    }

    private void LowerBanners(float wanted)
    {
        if (banners != null) banners.AnchoredPosition += new Vector2(0, lowered - wanted);
        lowered = wanted;
    }
}
