using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Banners about what happens in a battle.</summary>
internal static class BattleNotices
{
    /// <summary>Nobody reads them in a film, nor once the battle is over.</summary>
    public static bool IsTime => !GenericLogic.IsGameFinished && (TriggerLogic.Current is not { } director || !director.InCinematicMode);

    /// <summary>In place of the last one, so that those that follow quickly don't queue. The texts are keys.</summary>
    public static void Tell(NotificationType type, string title, string text, float seconds, ref Notification last)
    {
        var view = UniqueGameObjects.GetNotificationsView();
        if (!IsTime || !Exists(view)) return;
        view.RemoveNotification(last);
        last = new Notification(Localization.GetLocalizedString(title), Localization.GetLocalizedString(text)) { notificationType = type, duration = seconds };
        view.AddNotification(last);
    }
}
