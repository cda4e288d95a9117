using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Hud;

/// <summary>
/// Slides a panel off the screen and back, also in a pause. It rests at the anchored place (0, 0). What its animators were
/// doing goes on when it returns.
/// </summary>
public class HudAnimationScript : Component, HideableView
{
    /// <summary>Takes the pointer while the panel moves.</summary>
    public SceneObject? animationInputBlocker;

    /// <summary>Where the hidden panel lies.</summary>
    public Vector2 hideOffset = new(0, 120);

    /// <summary>The panel's content. With a canvas group it goes on working while it is hidden.</summary>
    public SceneObject? model;

    private readonly List<AnimatorStoredState> storedStates = [];
    private readonly List<HudAnimationObserver> observers = [];

    // The HUD also hides and shows panels that are switched off and were never created.
    private RectTransform Rect => RectTransform.Of(Object);

    public bool IsHidden { get; private set; }

    /// <summary>Off, the panel stays as it is whatever happens to the HUD.</summary>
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
            Rect.AnchoredPosition = hideOffset; // wherever it was: a second hide doesn't push it further
            SetModelActive(false);
        }
    }

    /// <summary>For an animator that came below the panel later.</summary>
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
