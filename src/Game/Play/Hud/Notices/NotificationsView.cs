using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Shows banners one after the other.</summary>
public interface NotificationsView : IEngineObject
{
    void AddNotification(Notification notification);

    /// <summary>Removes a banner from the queue. If it is already visible, it disappears a second later.</summary>
    void RemoveNotification(Notification notification);

    /// <summary>The same for a banner that is no longer true, which doesn't stay for that second.</summary>
    void WithdrawNotification(Notification notification);

    /// <summary>True if it is showing a banner about this goal, or will do so.</summary>
    bool IsTellingOf(Objective objective);

    /// <summary>The first callback is called for the first banner after a pause, and the second when the last banner has disappeared.</summary>
    void AddHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide);

    void RemoveHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide);

    /// <summary>Slides the current banner in again.</summary>
    void ShowCurrentNotification();
}
