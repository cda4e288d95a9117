using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Slides a panel off the screen and back, even during a pause. The visible panel is at the anchored position (0, 0). Its animators
/// continue where they were when it returns.
/// </summary>
public sealed class HudAnimationScript : Component, HideableView
{
    /// <summary>Blocks the pointer while the panel moves.</summary>
    public SceneObject? animationInputBlocker;

    /// <summary>The position of the hidden panel.</summary>
    public Vector2 hideOffset = new(0, 120);

    /// <summary>The panel's content. With a canvas group, it continues to run while it is hidden.</summary>
    public SceneObject? model;

    private readonly List<AnimatorStoredState> storedStates = [];
    private readonly List<HudAnimationObserver> observers = [];

    // The HUD also hides and shows panels that have been switched off since the start, so OnCreate may not have run.
    private RectTransform Rect => RectTransform.Of(Object);

    public bool IsHidden { get; private set; }

    /// <summary>When off, hiding and showing the HUD has no effect on the panel.</summary>
    public bool AnimationEnabled { get; set; } = true;

    public void Show()
    {
        if (!AnimationEnabled) return;
        IsHidden = false;
        SetModelActive(true);
        foreach (var state in storedStates) state.Load();
        SetBlocked(true);
        foreach (var observer in observers) observer.OnShowStarted();
        Slide(Vector2.Zero, Utils.HUD_SHOW_DURATION).OnComplete(CompleteShow);
    }

    public void Hide(bool animate) => Hide(animate ? Utils.HUD_HIDE_DURATION : 0);

    public void Hide(float time)
    {
        if (!AnimationEnabled) return;
        foreach (var state in storedStates) state.Save();
        IsHidden = true;
        Work.Cancel(Object);
        foreach (var observer in observers) observer.OnHideStarted();
        SetBlocked(time > 0);
        if (time > 0) Slide(hideOffset, time).OnComplete(CompleteHide);
        else
        {
            Rect.AnchoredPosition = hideOffset; // an absolute position, so that hiding it twice doesn't move it further
            SetModelActive(false);
        }
    }

    /// <summary>For an animator that was added to the panel later.</summary>
    public void PreserveAnimator(StateAnimator animator) => storedStates.Add(new AnimatorStoredState(animator));

    public void ExpireAnimator(StateAnimator animator)
    {
        var index = storedStates.FindIndex(state => ReferenceEquals(state.GetAnimator(), animator));
        if (index >= 0) storedStates.RemoveAt(index);
    }

    protected override void OnCreate()
    {
        SetBlocked(false);
        Object.GetAllInChildren(observers, includeInactive: true);
    }

    protected override void OnStart()
    {
        var animators = new List<StateAnimator>();
        Object.GetAllInChildren(animators);
        foreach (var animator in animators) PreserveAnimator(animator);
    }

    private Tween Slide(Vector2 to, float time)
    {
        Work.Cancel(Object);
        Tween.MoveLocalX(Object, to.X, time).On(Rect).Ease(Easing.QuadOut).Unscaled();
        return Tween.MoveLocalY(Object, to.Y, time).On(Rect).Ease(Easing.QuadOut).Unscaled();
    }

    private void CompleteShow()
    {
        SetBlocked(false);
        foreach (var observer in observers) observer.OnShowCompleted();
    }

    private void CompleteHide()
    {
        SetBlocked(false);
        foreach (var observer in observers) observer.OnHideCompleted();
        SetModelActive(false);
    }

    private void SetBlocked(bool blocked)
    {
        if (animationInputBlocker != null) animationInputBlocker.SetActive(blocked);
    }

    private void SetModelActive(bool active)
    {
        if (model == null) return;
        if (model.Get<CanvasGroup>() is { } group) group.SetShown(active);
        else model.SetActive(active);
    }
}
