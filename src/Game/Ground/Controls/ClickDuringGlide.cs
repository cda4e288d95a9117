namespace Quellmarch.Controls;

/// <summary>
/// One mouse button. If it is pressed while the view glides to somebody whom the player has selected, the click is for what was under the pointer before.
/// </summary>
internal sealed class ClickDuringGlide
{
    private const float Tremble = 20; // in screen points; a longer way is a box around what the player sees now

    private Vector2? view;

    /// <summary>Where the pointer was when the button was pressed.</summary>
    public Vector2 Start { get; private set; }

    /// <param name="isForNow">The click is for what is there now, such as a button of the HUD, which stays where it is.</param>
    public void Begin(Vector2 pointer, bool isForNow) =>
        (Start, view) = (pointer, isForNow || UniqueGameObjects.GetScrollManager() is not { } scroll ? null : scroll.AimedView);

    /// <summary>True once, when the click turns out to be a drag.</summary>
    public bool BecomesDrag(Vector2 pointer)
    {
        if (view == null || Vector2.Distance(Start, pointer) <= Tremble) return false;
        view = null;
        return true;
    }

    /// <summary>Where on the screen the player's target is now.</summary>
    public Vector2 Aim(Vector2 pointer) =>
        view is { } aimed && UniqueGameObjects.GetScrollManager() is { } scroll ? scroll.FollowPoint(pointer, aimed) : pointer;
}
