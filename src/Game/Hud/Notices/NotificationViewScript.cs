using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>One banner. Its animator tells when it has come and when it has gone.</summary>
public class NotificationViewScript : Component
{
    private const string showingAnimationName = "Showing";
    private const string hidingAnimationName = "Hiding";
    private const float LeavingSoon = 1; // seconds

    public Label titleText = null!;
    public Label descriptionText = null!;
    [Plays(showingAnimationName, Awaits = nameof(OnShown)), Plays(hidingAnimationName, Awaits = nameof(OnHidden))] public StateAnimator animator = null!;
    [NameOf("sound")] public string notificationSoundName = "";

    /// <summary>The disc at its end, and the sign on that.</summary>
    public NamedImage disc = null!, sign = null!;

    /// <summary>For each <see cref="NotificationType"/>.</summary>
    [NameOf("sprite")] public string[] discSprites = [], signSprites = [];

    private AudioHandlerSoundGroup notificationSound = null!; // from its creation on
    private Notification currentNotification;
    private NotificationViewState state = NotificationViewState.Hidden;
    private float timeToLive;

    public Event<NotificationViewScript> EventNotificationHidden { get; } = new();

    public bool IsVisible => state is NotificationViewState.Visible or NotificationViewState.Showing;

    /// <summary>On its way in or out, too.</summary>
    public bool IsActive => state != NotificationViewState.Hidden;

    public bool IsTellingOf(Objective objective) => IsActive && currentNotification.objective == objective;

    /// <summary>While the HUD hides it, its time stands still.</summary>
    [NotAuthored] public bool stopped;

    public void ShowNotification(Notification notification)
    {
        currentNotification = notification;
        titleText.SetLocalizedText(notification.title);
        descriptionText.SetLocalizedText(notification.description);
        disc.Show(discSprites[(int)notification.notificationType]);
        sign.Show(signSprites[(int)notification.notificationType]);
        timeToLive = notification.duration;
        Show();
    }

    /// <summary>From the start, whatever it was doing.</summary>
    public void Show()
    {
        Object.SetActive(true);
        state = NotificationViewState.Showing;
        animator.Play(showingAnimationName, 0);
    }

    /// <summary>If it is this one, it leaves soon.</summary>
    public void HideNotification(Notification notification)
    {
        if (IsVisible && notification == currentNotification) timeToLive = Math.Min(timeToLive, LeavingSoon);
    }

    public void ForceHide() => timeToLive = 0;

    // Called by the animator.
    public void OnShown() => state = NotificationViewState.Visible;

    public void PlaySoundOpen()
    {
        if (IsVisible) notificationSound.Play();
    }

    public void OnHidden()
    {
        state = NotificationViewState.Hidden;
        animator.Stop();
        Object.SetActive(false);
        EventNotificationHidden.Raise(this);
    }

    protected override void OnCreate() => notificationSound = new AudioHandlerSoundGroup(notificationSoundName);

    protected override void OnLateFrame()
    {
        if (state != NotificationViewState.Visible || stopped) return;
        timeToLive -= Time.Delta;
        if (timeToLive >= 0) return;
        state = NotificationViewState.Hiding;
        animator.Play(hidingAnimationName, 0);
    }
}
