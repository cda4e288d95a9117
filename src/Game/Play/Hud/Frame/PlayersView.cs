using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>Shows the player what his keys and buttons are about.</summary>
internal static class PlayersView
{
    private const float Seconds = 0.3f;
    private const float Edge = 48, PanelEdge = 12; // in screen points

    /// <summary>Moves the place into the middle of the view.</summary>
    public static void Center(Vector2 place) => UniqueGameObjects.GetScrollManager()?.TweenCameraPosition(place, round: true, Seconds, Easing.QuadOut);

    /// <summary>The same for somebody whom the player has just selected, often while aiming at something else.</summary>
    public static void CenterSelected(Vector2 place) => UniqueGameObjects.GetScrollManager()?.GlideToSelected(place, Seconds);

    // For both of these, a moving view counts as if it had arrived.

    public static bool IsOnScreen(Vector2 place) => FindOnScreen(place) is not { } at || new Rect(0, 0, Screen.Width, Screen.Height).Contains(at);

    /// <summary>True if the place is neither at the very edge of the screen nor under a panel.</summary>
    public static bool IsWellInSight(Vector2 place) => FindOnScreen(place) is not { } at
        || new Rect(0, 0, Screen.Width, Screen.Height).Grown(-Edge).Contains(at) && ScreenPlan.BesidePanels.IsFree(Rect.Around(at, new Vector2(2 * PanelEdge)));

    /// <summary>Null if there is no view.</summary>
    private static Vector2? FindOnScreen(Vector2 place) =>
        UniqueGameObjects.GetWorldCamera() is { } camera && UniqueGameObjects.GetScrollManager() is { } view
            ? camera.WorldToScreen(place + view.LastCameraPosition - view.Destination)
            : null;
}
