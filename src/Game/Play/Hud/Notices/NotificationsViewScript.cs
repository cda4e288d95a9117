using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>The queue of banners.</summary>
public sealed class NotificationsViewScript : Component, NotificationsView, HideableView
{
    public NotificationViewScript currentNotificationView = null!;
    public SceneObject model = null!;

    /// <summary>If true, no banners are queued or shown.</summary>
    public bool disabled;

    private readonly Queue<Notification> queuedNotifications = new();
    private readonly Event<NotificationsView> onShowNotificationEvent = new();
    private readonly Event<NotificationsView> onHideNotificationEvent = new();
    private CanvasGroup? modelCanvasGroup;
    private AnimatorStoredState animatorStoredState = null!;
    private bool turnOffNotifications;

    public bool IsHidden => modelCanvasGroup != null ? modelCanvasGroup.Alpha <= 0 : !model.ActiveInScene;

    public void AddNotification(Notification notification)
    {
        if (disabled || turnOffNotifications) return;
        if (currentNotificationView.IsActive)
        {
            var others = notification.isUrgent ? queuedNotifications.Count : 0;
            queuedNotifications.Enqueue(notification);
            if (!notification.isUrgent) return;
            if (!currentNotificationView.IsUrgent)
            {
                if (currentNotificationView.Unread is { } interrupted) queuedNotifications.Enqueue(interrupted);
                currentNotificationView.ForceHide();
            }
            for (; others > 0; others--) queuedNotifications.Enqueue(queuedNotifications.Dequeue());
            return;
        }
        currentNotificationView.ShowNotification(notification);
        onShowNotificationEvent.Raise(this);
    }

    public void RemoveNotification(Notification notification)
    {
        var found = false;
        for (var left = queuedNotifications.Count; left > 0; left--)
        {
            var queued = queuedNotifications.Dequeue();
            if (!found && queued == notification) found = true;
            else queuedNotifications.Enqueue(queued);
        }
        if (!found) currentNotificationView.HideNotification(notification);
    }

    public void WithdrawNotification(Notification notification)
    {
        RemoveNotification(notification);
        currentNotificationView.HurryIfWithdrawn();
    }

    public bool IsTellingOf(Objective objective)
    {
        if (disabled || turnOffNotifications) return false;
        if (currentNotificationView.IsTellingOf(objective)) return true;
        foreach (var queued in queuedNotifications)
            if (queued.objective == objective) return true;
        return false;
    }

    public void AddHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide)
    {
        onShowNotificationEvent.Add(onShow);
        onHideNotificationEvent.Add(onHide);
    }

    public void RemoveHandlers(Action<NotificationsView> onShow, Action<NotificationsView> onHide)
    {
        onShowNotificationEvent.Remove(onShow);
        onHideNotificationEvent.Remove(onHide);
    }

    public void ShowCurrentNotification()
    {
        if (!turnOffNotifications && currentNotificationView.IsVisible) currentNotificationView.Show();
    }

    /// <summary>Applies to the rest of the stage.</summary>
    public void TurnOffNotifications()
    {
        turnOffNotifications = true;
        SetActive(false);
    }

    public void Hide(bool animate) => Hide(0f);

    public void Hide(float time)
    {
        currentNotificationView.DropIfWithdrawn();
        animatorStoredState.Save();
        SetActive(false);
        currentNotificationView.stopped = true;
    }

    public void Show()
    {
        if (turnOffNotifications) return;
        SetActive(true);
        animatorStoredState.Load();
        currentNotificationView.stopped = false;
    }

    protected override void OnCreate()
    {
        modelCanvasGroup = model.Get<CanvasGroup>();
        animatorStoredState = new AnimatorStoredState(currentNotificationView.animator);
        currentNotificationView.EventNotificationHidden.Add(OnNotificationHidden);
    }

    private void OnNotificationHidden(NotificationViewScript view)
    {
        if (!disabled && queuedNotifications.TryDequeue(out var next)) view.ShowNotification(next);
        else onHideNotificationEvent.Raise(this);
    }

    private void SetActive(bool active)
    {
        currentNotificationView.animator.Enabled = active;
        if (modelCanvasGroup != null) modelCanvasGroup.Alpha = active ? 1 : 0;
        else model.SetActive(active);
        currentNotificationView.Enabled = active;
    }
}
