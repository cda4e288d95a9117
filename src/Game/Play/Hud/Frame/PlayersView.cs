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

    /// <summary>True if the place is neither at the very edge of the screen nor under a panel. A moving view counts as if it had arrived.</summary>
    public static bool IsWellInSight(Vector2 place)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || UniqueGameObjects.GetScrollManager() is not { } view) return true;
        var at = camera.WorldToScreen(place + view.LastCameraPosition - view.Destination);
        return new Rect(0, 0, Screen.Width, Screen.Height).Grown(-Edge).Contains(at)
            && ScreenPlan.BesidePanels.IsFree(Rect.Around(at, new Vector2(2 * PanelEdge)));
    }
}
