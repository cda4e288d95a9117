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
    private const float Calm = 0.4f; // seconds without a click or an open menu
    private const float Patience = 5; // seconds; after that, he has something better to do

    /// <summary>Shows a place that the player can't see already. His next click stops the view.</summary>
    public static void Offer(Component stage, Vector2 place, float seconds) => WhenFree(stage, () =>
    {
        if (PlayersView.IsWellInSight(place) || UniqueGameObjects.GetScrollManager() is not { } view) return;
        view.CenterOn(place, seconds, block: false);
        Work.Start(stage, StopAtClick(view, view.Destination));
    });

    /// <summary>Does nothing if the player stays busy, or if a film begins.</summary>
    public static void WhenFree(Component stage, Action move) => Work.Start(stage, AwaitCalm(move));

    private static IEnumerator<Wait> AwaitCalm(Action move)
    {
        var (waited, calm) = (0f, PlayersHand.IsBusy ? 0 : Calm);
        while (calm < Calm && waited < Patience)
        {
            yield return Wait.Frame;
            waited += Time.Delta;
            calm = PlayersHand.IsBusy ? 0 : calm + Time.Delta;
        }
        if (calm >= Calm && BattleNotices.IsTime) move();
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
