using Quellmarch.Controls;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Hud;

/// <summary>
/// Shows the player what his keys and buttons are about. What is well in sight already stays where it is, so that the next click still hits.
/// </summary>
internal static class PlayersView
{
    private const float Seconds = 0.3f;
    private const float Edge = 48, PanelEdge = 12, Comfort = 200; // in screen points

    /// <summary>
    /// Moves the view there if the place is hidden, or if the player insists. From the edge of the picture, it only moves as far as necessary.
    /// </summary>
    public static void Show(Vector2 place, bool insists)
    {
        if (UniqueGameObjects.GetScrollManager() is not { } view) return;
        if (!insists && IsWellInSight(place))
        {
            view.StayHere();
            return;
        }
        var goal = insists ? place : FindNearView(place, view.Destination);
        view.TweenCameraPosition(goal, round: true, Seconds, Easing.QuadOut);
    }

    private static Vector2 FindNearView(Vector2 place, Vector2 from)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera) return place;
        var (half, way) = (camera.View.Size / 2, place - from);
        if (Math.Abs(way.X) > half.X || Math.Abs(way.Y) > half.Y) return place;
        var room = Vector2.Max(half - new Vector2(Comfort) * camera.View.Size / camera.TargetResolution, Vector2.Zero);
        return from + way - Vector2.Clamp(way, -room, room);
    }

    /// <summary>True if the place is neither at the very edge of the screen nor under a panel. A moving view counts as if it had arrived.</summary>
    public static bool IsWellInSight(Vector2 place)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || UniqueGameObjects.GetScrollManager() is not { } view) return true;
        var at = camera.WorldToScreen(place + view.LastCameraPosition - view.Destination);
        return new Rect(0, 0, Screen.Width, Screen.Height).Grown(-Edge).Contains(at)
            && ScreenPlan.BesidePanels.IsFree(Rect.Around(at, new Vector2(2 * PanelEdge)));
    }
}
