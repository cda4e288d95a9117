namespace Quellmarch.Controls;

/// <summary>
/// One mouse button. If the view moves during a click, the click is for what was under the pointer when the button was pressed. While the view
/// glides to somebody whom the player has selected, it is for what was there before the glide.
/// </summary>
internal sealed class ClickDuringGlide
{
    private const float Tremble = 20; // in screen points; a longer way is a box around what the player sees now
    private const float ClickSeconds = 0.35f; // whoever holds the button longer while he scrolls draws a box too

    private Vector2? view;
    private bool isGlide, canDraw;
    private double pressedAt;

    /// <summary>Where the pointer was when the button was pressed.</summary>
    public Vector2 Start { get; private set; }

    /// <param name="isForNow">The click is for what is there now, such as a button of the HUD, which stays where it is.</param>
    /// <param name="canDraw">This button can draw a box.</param>
    public void Begin(Vector2 pointer, bool isForNow, bool canDraw)
    {
        this.canDraw = canDraw;
        var scroll = isForNow ? null : UniqueGameObjects.GetScrollManager();
        (Start, pressedAt) = (pointer, Time.RealTime);
        isGlide = scroll != null && scroll.AimedView != null;
        view = scroll == null ? null : scroll.AimedView ?? scroll.LastCameraPosition;
    }

    /// <summary>True once, when a click during a glide turns out to be a drag: it begins again, with what the player sees now.</summary>
    public bool BecomesDrag(Vector2 pointer)
    {
        var isLong = canDraw && !isGlide && Time.RealTime - pressedAt >= ClickSeconds;
        if (view == null || Vector2.Distance(Start, pointer) <= Tremble && !isLong) return false;
        view = null;
        return isGlide;
    }

    /// <summary>Where on the screen the player's target is now.</summary>
    public Vector2 Aim(Vector2 pointer) =>
        view is { } aimed && UniqueGameObjects.GetScrollManager() is { } scroll ? scroll.FollowPoint(pointer, aimed) : pointer;
}
