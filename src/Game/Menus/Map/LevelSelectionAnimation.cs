using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Presentation;

namespace Quellmarch.Menus;

/// <summary>How the map comes into view. Who starts it is told once, unless it is stopped before.</summary>
public abstract class LevelSelectionAnimation : Component
{
    public abstract void StartAnimation(Action<LevelSelectionAnimation>? completed);
    public abstract void StopAnimation();
}

/// <summary>The camera comes nearer, or goes farther. Sizes are heights of the view.</summary>
public class LevelSelectionAnimationDefault : LevelSelectionAnimation
{
    public Camera planetCamera = null!;
    public Easing ease = Easing.QuadOut;
    public float startCameraSize = 1100, endCameraSize = 800, timeCameraSize = 2, delay;

    /// <summary>For the calls of an animator that does more than this.</summary>
    public void Play() => StartAnimation(null);

    public override void StartAnimation(Action<LevelSelectionAnimation>? completed)
    {
        planetCamera.Size = startCameraSize;
        Tween.Value(Object, startCameraSize, endCameraSize, timeCameraSize, size => planetCamera.Size = size)
            .Delay(delay).Ease(ease).OnComplete(() => completed?.Invoke(this));
    }

    public override void StopAnimation() => Work.Cancel(Object);
}

/// <summary>Between the map and the sight of all planets: the planet goes to its place there, or comes back, and the view to its middle.</summary>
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

/// <summary>By a timeline, which says itself when the map is ready for the player: mostly before all has come to rest.</summary>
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
