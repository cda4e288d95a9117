using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>A plain explanation with a title and a text. Only its button closes it.</summary>
public class PauseNotificationScript : Component, PauseNotificationView
{
    private const string ShowState = "Show", HideState = "Hide";

    public LocalizedUITextScript titleText = null!;
    public LocalizedUITextScript descriptionText = null!;
    public Button closeButton = null!;

    /// <summary>Also plays during a pause.</summary>
    [Plays(ShowState, HideState)] public StateAnimator animator = null!;

    private bool isOpen;

    public Event<PauseNotificationView> EventOnHide { get; } = new();

    public NotificationData? NotificationData { get; private set; }

    public virtual void Show(NotificationData notificationData)
    {
        NotificationData = notificationData;
        titleText.SetText(notificationData.GetTitleText());
        descriptionText.SetText(notificationData.GetDescriptionText());
        Object.SetActive(true);
        animator.Play(ShowState, 0);
        isOpen = true;
        GamePause.Instance.Pause();
    }

    /// <summary>The battle continues immediately, but listeners are only notified when the window is no longer visible.</summary>
    public void Hide()
    {
        if (!isOpen) return;
        isOpen = false;
        GamePause.Instance.Resume();
        animator.Play(HideState, 0);
    }

    protected override void OnCreate()
    {
        Object.Add<EscapeTaker>(); // so that nothing opens behind it
        closeButton.Clicked.Add(Hide);
        animator.Completed.Add(OnCompleted);
    }

    /// <summary>If the player leaves the stage in the meantime, the pause has to end.</summary>
    protected override void OnDestroy()
    {
        if (isOpen) GamePause.Instance.Resume();
    }

    private void OnCompleted(StateAnimator animator, string state)
    {
        if (state != HideState) return;
        EventOnHide.Raise(this);
        Object.Destroy();
    }
}
