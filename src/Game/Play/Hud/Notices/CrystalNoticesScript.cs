using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>
/// Shows a banner when the crystals below one of the player's refineries are used up. Otherwise players would wonder why they get less
/// energy.
/// </summary>
public sealed class CrystalNoticesScript : Component
{
    [NameOf("text")] private const string Title = "NOTICE_CRYSTALS_USED_UP_TITLE", Text = "NOTICE_CRYSTALS_USED_UP";

    private const float Seconds = 6;

    protected override void OnStart()
    {
        var points = new List<CheckpointScript>();
        SceneObject.FindAll(points);
        foreach (var point in points)
            point.Get<EnergySourceScript>()?.EventChangeState.Add(state => OnStateChanged(point, state));
    }

    private static void OnStateChanged(CheckpointScript point, ExtractionState state)
    {
        var view = UniqueGameObjects.GetNotificationsView();
        if (state != ExtractionState.Low || point.currentPlayer != Players.PLAYER_0 || GenericLogic.IsGameFinished || !Exists(view)) return;
        view.AddNotification(new Notification(Localization.GetLocalizedString(Title), Localization.GetLocalizedString(Text))
        {
            notificationType = NotificationType.Energy, duration = Seconds,
        });
    }
}
