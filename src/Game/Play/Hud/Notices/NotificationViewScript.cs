using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>A single banner. Its animator reports when it has appeared and disappeared.</summary>
public sealed class NotificationViewScript : Component
{
    private const string showingAnimationName = "Showing";
    private const string hidingAnimationName = "Hiding";
    private const float LeavingSoon = 1; // seconds
    private const float MostShrinking = 0.9f, TwoLines = 38, TitleRises = 10, TextRises = 3, TitleAlone = 50;

    public Label titleText = null!;
    public Label descriptionText = null!;
    [Plays(showingAnimationName, Awaits = nameof(OnShown)), Plays(hidingAnimationName, Awaits = nameof(OnHidden))] public StateAnimator animator = null!;
    [NameOf("sound")] public string notificationSoundName = "";

    /// <summary>The disc at the end of the banner, and the sign on the disc.</summary>
    public NamedImage disc = null!, sign = null!;

    public BannerLinkScript link = null!;

    /// <summary>One for each <see cref="NotificationType"/>.</summary>
    [NameOf("sprite")] public string[] discSprites = [], signSprites = [];

    private AudioHandlerSoundGroup notificationSound = null!;
    private Notification currentNotification;
    private NotificationViewState state = NotificationViewState.Hidden;
    private float timeToLive;
    private bool isWithdrawn;
    private RectTransform title = null!, description = null!, arrow = null!;
    private Vector2 titleHome, textHome, arrowHome;
    private float oneLine, titleLine;

    public Event<NotificationViewScript> EventNotificationHidden { get; } = new();

    public bool IsVisible => state is NotificationViewState.Visible or NotificationViewState.Showing;

    /// <summary>Also true while it is sliding in or out.</summary>
    public bool IsActive => state != NotificationViewState.Hidden;

    /// <summary>It has slid in.</summary>
    public bool IsStill => state == NotificationViewState.Visible;

    /// <summary>False when it is sliding out or about to.</summary>
    public bool IsStaying => IsVisible && !isWithdrawn;

    public bool IsUrgent => IsActive && currentNotification.isUrgent;

    /// <summary>Its text, if nobody has had the time to read it yet.</summary>
    public Notification? Unread => IsStaying && timeToLive > currentNotification.duration / 2 ? currentNotification : null;

    /// <summary>The list of goals says the same as soon as this banner leaves.</summary>
    public bool IsAboutGoal => currentNotification.objective != null;

    public bool IsTellingOf(Objective objective) => IsActive && currentNotification.objective == objective;

    /// <summary>Its time stops while the HUD hides it.</summary>
    [NotAuthored] public bool stopped;

    public void ShowNotification(Notification notification)
    {
        currentNotification = notification;
        titleText.SetLocalizedText(notification.title);
        descriptionText.SetLocalizedText(notification.description);
        disc.Show(discSprites[(int)notification.notificationType]);
        sign.Show(signSprites[(int)notification.notificationType]);
        (timeToLive, isWithdrawn) = (notification.duration, false);
        Show();
        ArrangeLines();
        link.Offer(notification);
    }

    /// <summary>Starts over, whatever it was doing.</summary>
    public void Show()
    {
        Object.SetActive(true);
        state = NotificationViewState.Showing;
        animator.Play(showingAnimationName, 0);
        link.Restart();
    }

    /// <summary>If this is the current banner, it disappears soon.</summary>
    public void HideNotification(Notification notification)
    {
        if (!IsVisible || notification != currentNotification) return;
        (timeToLive, isWithdrawn) = (Math.Min(timeToLive, LeavingSoon), true);
    }

    /// <summary>Before the HUD disappears for a film. An outdated banner would come back after it.</summary>
    public void DropIfWithdrawn()
    {
        if (IsActive && isWithdrawn) OnHidden();
    }

    /// <summary>At least, unless it is to leave anyway. A pointer that rests on it doesn't hold up the others.</summary>
    public void StayFor(float seconds)
    {
        if (IsStaying && timeToLive > 0) timeToLive = Math.Max(timeToLive, seconds);
    }

    public void ForceHide() => timeToLive = 0;

    /// <summary>What it says is wrong by now, so it doesn't stay for the last second.</summary>
    public void HurryIfWithdrawn()
    {
        if (isWithdrawn) ForceHide();
    }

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

    /// <summary>The next banner can come before this one has left.</summary>
    public void OnNotificationHidden() => EventNotificationHidden.Raise(this);

    protected override void OnCreate()
    {
        notificationSound = new AudioHandlerSoundGroup(notificationSoundName);
        (title, description, arrow) = (RectTransform.Of(titleText.Object), RectTransform.Of(descriptionText.Object), RectTransform.Of(link.arrow));
        (titleHome, textHome, arrowHome) = (title.AnchoredPosition, description.AnchoredPosition, arrow.AnchoredPosition);
        (oneLine, titleLine) = (description.Height, title.Height);
    }

    protected override void OnLateFrame()
    {
        if (state != NotificationViewState.Visible || stopped) return;
        timeToLive -= Time.Delta;
        if (timeToLive >= 0) return;
        state = NotificationViewState.Hiding;
        animator.Play(hidingAnimationName, 0);
    }

    /// <summary>
    /// A long text has two lines, because nobody could read it in a fight if it were shrunk to fit in one. A title without a text has the whole banner.
    /// </summary>
    private void ArrangeLines()
    {
        var isLong = descriptionText.PreferredWidth * MostShrinking > description.Width;
        descriptionText.Style.Wraps = isLong;
        description.Height = isLong ? TwoLines : oneLine;
        description.AnchoredPosition = textHome + new Vector2(0, isLong ? TextRises : 0);
        arrow.AnchoredPosition = arrowHome + new Vector2(0, isLong ? TitleRises : 0);
        var isAlone = descriptionText.Text == "";
        titleText.Style.Wraps = isAlone;
        title.Height = isAlone ? TitleAlone : titleLine;
        title.AnchoredPosition = isAlone ? titleHome with { Y = 0 } : titleHome + new Vector2(0, isLong ? TitleRises : 0);
    }
}
