using Quellmarch.Engine;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Shows one banner after the other.</summary>
public interface NotificationsView : IEngineObject
{
    void AddNotification(Notification notification);

    /// <summary>Out of the queue; the one that is shown leaves a second later.</summary>
    void RemoveNotification(Notification notification);

    /// <summary>It shows a banner about this goal, or is going to.</summary>
    bool IsTellingOf(Objective objective);

    /// <summary>The first hears of a banner after a time without any, the second when the last one is gone.</summary>
    void AddHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide);

    void RemoveHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide);

    /// <summary>Brings in the present banner once more.</summary>
    void ShowCurrentNotification();
}
