using Quellmarch.Engine.Content;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// The stage's countdown at the top of the screen. It is only visible while a timer is running, fades when there is a banner, and glows at
/// the end.
/// </summary>
[Requires(typeof(TimerTextScript))]
public sealed class TimerViewScript : Component, HideableView
{
    private const float SlideIn = 0.75f;
    private const float Fade = 0.25f; // seconds
    private const float BehindBanner = 0.8f; // alpha; it is above the banner, and who counts the seconds has to read it
    private const float LastSeconds = 12;

    private static readonly Vector2 hideOffset = new(0, 120);

    public SceneObject model = null!;

    /// <summary>Says what the countdown is for, if the goal doesn't.</summary>
    public Label caption = null!;

    public StateAnimator? glowAnimator;
    [StateOf(nameof(glowAnimator))] public string glowAnimationName = "TimerGlowAnimation";

    private readonly Accumulator glowAccumulator = new() { total = 1 };
    private CanvasGroup? modelCanvasGroup;
    private TimerTextScript timerText = null!;
    private RectTransform rectTransform = null!;
    private NotificationsView? notificationsView;
    private bool keepHidden = true;
    private bool isGlowing;
    private int alphaTween;

    public bool IsHidden { get; private set; }

    public Accumulator? GetTimer() => timerText.Timer;

    /// <summary>Shows this countdown, which its owner updates.</summary>
    /// <param name="captionKey">What happens at its end. Empty if the goal says so.</param>
    public void StartTimer(Accumulator timer, string captionKey = "")
    {
        isGlowing = false;
        caption.Text = captionKey.Length > 0 ? Localization.GetLocalizedString(captionKey) : "";
        timerText.SetAccumulator(timer);
        keepHidden = false;
        Show();
    }

    public void StopTimer()
    {
        timerText.SetAccumulator(null);
        Hide(animate: true);
        keepHidden = true;
    }

    public void AddSeconds(int seconds)
    {
        isGlowing = false; // the end may be far away again
        timerText.AddSeconds(seconds);
        Glow();
    }

    public void PauseTimer() => timerText.PauseTimer();

    public void ResumeTimer() => timerText.ResumeTimer();

    /// <summary>Glows once a second from now on.</summary>
    public void StartGlowing()
    {
        glowAccumulator.Deplete();
        isGlowing = true;
    }

    public void SetPositionX(float x) => Transform.Position = Transform.Position with { X = x };

    public void Show()
    {
        if (keepHidden) return;
        IsHidden = false;
        SetModelActive(true);
        Slide(0, SlideIn);
    }

    public void Hide(bool animate) => Hide(animate ? Utils.HUD_HIDE_DURATION : 0);

    public void Hide(float time)
    {
        IsHidden = true;
        Work.Cancel(Object);
        if (time > 0) Slide(hideOffset.Y, time).OnComplete(SetModelActive, false);
        else
        {
            rectTransform.AnchoredPosition = hideOffset;
            SetModelActive(false);
        }
    }

    protected override void OnCreate()
    {
        modelCanvasGroup = model.Get<CanvasGroup>();
        timerText = Get<TimerTextScript>()!;
        rectTransform = RectTransform.Of(Object);
        notificationsView = UniqueGameObjects.GetNotificationsView();
        if (Exists(notificationsView)) notificationsView.AddHandlers(OnNotificationShow, OnNotificationHide);
        Hide(animate: false);
    }

    protected override void OnDestroy()
    {
        if (Exists(notificationsView)) notificationsView.RemoveHandlers(OnNotificationShow, OnNotificationHide);
    }

    protected override void OnLateFrame()
    {
        if (timerText.Timer == null || IsHidden) return;
        if ((isGlowing || timerText.Remaining <= LastSeconds) && glowAccumulator.IsDue(Time.Delta)) Glow();
    }

    private void Glow()
    {
        if (glowAnimator != null) glowAnimator.Play(glowAnimationName, 0);
    }

    private Tween Slide(float y, float time)
    {
        Work.Cancel(Object);
        return Tween.MoveLocalY(Object, y, time).On(rectTransform).Ease(Easing.QuadOut).Unscaled();
    }

    private void OnNotificationShow(NotificationsView view) => FadeTo(BehindBanner);

    private void OnNotificationHide(NotificationsView view) => FadeTo(1);

    private void FadeTo(float alpha)
    {
        if (IsHidden || modelCanvasGroup == null) return;
        Work.Cancel(alphaTween);
        alphaTween = Tween.Alpha(modelCanvasGroup.Object, alpha, Fade).On(modelCanvasGroup);
    }

    private void SetModelActive(bool active)
    {
        Work.Cancel(alphaTween);
        if (modelCanvasGroup != null) modelCanvasGroup.SetShown(active);
        else model.SetActive(active);
    }
}
