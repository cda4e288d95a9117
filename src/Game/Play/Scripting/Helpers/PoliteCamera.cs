using Quellmarch.Command;
using Quellmarch.Controls;
using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>
/// Moves the view in the middle of a fight, but only while the player's hands are free. In films he can't do anything anyway, so they move it
/// directly.
/// </summary>
public static class PoliteCamera
{
    private const float Calm = 1; // seconds without a click or an open menu: longer than between two clicks of a player in a hurry
    private const float Patience = 5; // seconds; after that, he has something better to do

    /// <summary>Shows a place that the player can't see already. His next click stops the view.</summary>
    public static void Offer(Component stage, Vector2 place, float seconds) => WhenFree(stage, () =>
    {
        if (PlayersView.IsWellInSight(place) || UniqueGameObjects.GetScrollManager() is not { } view) return;
        view.CenterOn(place, seconds, block: false);
        Work.Start(stage, StopAtClick(view, view.Destination));
    });

    /// <summary>The same with another zoom, for a place that the player may see already.</summary>
    public static void OfferOverview(Component stage, Vector2 place, float zoom, float seconds) => WhenFree(stage, () =>
    {
        if (UniqueGameObjects.GetScrollManager() is not { } view) return;
        view.TweenCameraPositionAndZoom(place, zoom, seconds, Easing.Linear);
        Work.Start(stage, StopAtClick(view, view.Destination));
    });

    /// <summary>Only zooms while the player's hands are free, so nothing slides away below his pointer. His wheel ends it.</summary>
    public static void Zoom(Component stage, float zoom, float seconds) => Work.Start(stage, ZoomWhileFree(zoom, seconds));

    private static float CalmNow => PlayersHand.IsBusy ? 0 : (float)(Time.Now - Input.LastPress);

    /// <summary>Does nothing if the player stays busy, or if a film begins.</summary>
    private static void WhenFree(Component stage, Action move) => Work.Start(stage, AwaitCalm(move));

    private static IEnumerator<Wait> AwaitCalm(Action move)
    {
        var (waited, calm) = (0f, CalmNow);
        while (calm < Calm && waited < Patience)
        {
            yield return Wait.Frame;
            waited += Time.Delta;
            calm = PlayersHand.IsBusy ? 0 : calm + Time.Delta;
        }
        if (calm >= Calm && BattleNotices.IsTime) move();
    }

    private static IEnumerator<Wait> ZoomWhileFree(float zoom, float seconds)
    {
        if (UniqueGameObjects.GetWorldCamera() is not { } camera || UniqueGameObjects.GetScrollManager() is not { } view) yield break;
        var (way, left, calm) = (zoom - camera.Zoom, seconds, CalmNow);
        while (left > 0 && Input.Wheel == 0)
        {
            if (calm >= Calm)
            {
                left = Math.Max(left - Time.Delta, 0);
                view.UpdateZoomFactor(zoom - way * left / seconds, checkPixelPerfect: false);
            }
            yield return Wait.Frame;
            calm = PlayersHand.IsBusy ? 0 : calm + Time.Delta;
        }
    }

    private static IEnumerator<Wait> StopAtClick(CameraScrollBehaviour view, Vector2 destination)
    {
        while (view.IsTweening && view.Destination == destination)
        {
            if (PlayersHand.IsBusy) view.CancelCurrentTweenMovement();
            yield return Wait.Frame;
        }
    }
}
