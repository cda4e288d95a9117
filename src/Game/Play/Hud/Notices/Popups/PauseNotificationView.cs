namespace Quellmarch.Hud;

/// <summary>An explanation that pauses the battle while it is open.</summary>
public interface PauseNotificationView : IEngineObject
{
    void Show(NotificationData notificationData);

    /// <summary>Raised when it has disappeared.</summary>
    Event<PauseNotificationView> EventOnHide { get; }

    NotificationData? NotificationData { get; }
}
