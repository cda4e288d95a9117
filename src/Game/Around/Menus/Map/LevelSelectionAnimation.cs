using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>An animation that brings the map into view. It calls back once, unless it is stopped before its end.</summary>
public abstract class LevelSelectionAnimation : Component
{
    public abstract void StartAnimation(Action<LevelSelectionAnimation>? completed);
    public abstract void StopAnimation();
}

/// <summary>The camera zooms in or out. Sizes are the height of the view.</summary>
public class LevelSelectionAnimationDefault : LevelSelectionAnimation
{
    public Camera planetCamera = null!;
    public Easing ease = Easing.QuadOut;
    public float startCameraSize = 1100, endCameraSize = 800, timeCameraSize = 2, delay;

    /// <summary>Called by an animator that also does other things.</summary>
    public void Play() => StartAnimation(null);

    public override void StartAnimation(Action<LevelSelectionAnimation>? completed)
    {
        planetCamera.Size = startCameraSize;
        Tween.Value(Object, startCameraSize, endCameraSize, timeCameraSize, size => planetCamera.Size = size)
            .Delay(delay).Ease(ease).OnComplete(() => completed?.Invoke(this));
    }

    public override void StopAnimation() => Work.Cancel(Object);
}

/// <summary>
/// The animation between the map and the view of all planets. It moves the planet to its place there or back, and the view to its
/// center.
/// </summary>
public sealed class LevelSelectionAnimationPlanetSelectionZoom : LevelSelectionAnimationDefault
{
    [NotAuthored] public Vector2 targetPosition;
    [NotAuthored] public SceneObject? target;

    public override void StartAnimation(Action<LevelSelectionAnimation>? completed)
    {
        base.StartAnimation(completed);
        if (target != null) Tween.MoveLocal(target, new Vector3(targetPosition, target.Transform.LocalPosition.Z), timeCameraSize).Delay(delay).Ease(ease);
        if (planetCamera.Get<TestDesiredPositionWithTweenCameraScript>() is not TestDesiredPositionWithTweenCameraScript rig) return;
        rig.Enabled = true;
        rig.RecoverCenter(timeCameraSize, ease);
    }
}

/// <summary>Uses a timeline, which reports when the player can use the map. That is usually before everything has stopped moving.</summary>
public sealed class LevelSelectionAnimationWithAnimator : LevelSelectionAnimation
{
    private const float FirstStep = 0.01f;

    public StateAnimator animator = null!;
    [StateOf(nameof(animator), Awaits = nameof(OnAnimationCompleted))] public string startAnimationName = "Start";
    public string eventHudName = "SHOWHUD", eventCompletedName = "COMPLETED";

    private Action<LevelSelectionAnimation>? callback;

    public override void StartAnimation(Action<LevelSelectionAnimation>? completed)
    {
        callback = completed;
        animator.Enabled = true;
        animator.Play(startAnimationName, from: 0);
        animator.Advance(FirstStep);
    }

    public override void StopAnimation()
    {
        callback = null;
        animator.Stop();
        animator.Enabled = false;
    }

    protected override void OnCreate()
    {
        if (animator.Get<AnimationEventsDelegate>() is AnimationEventsDelegate events) events.EventAnimationCompleted.Add(OnAnimationCompleted);
    }

    private void OnAnimationCompleted(string name)
    {
        if (name == eventCompletedName) animator.Enabled = false;
        if (name != eventHudName) return;
        var completed = callback;
        callback = null;
        completed?.Invoke(this);
    }
}
