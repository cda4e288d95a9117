using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Menus;

/// <summary>How the map comes into view.</summary>
public abstract class LevelSelectionAnimation : Component
{
    public abstract void StartAnimation(Action<LevelSelectionAnimation>? completed);
    public abstract void StopAnimation();
}

/// <summary>The camera comes nearer, or goes farther. Sizes are heights of the view.</summary>
public sealed class LevelSelectionAnimationDefault : LevelSelectionAnimation
{
    public Camera planetCamera = null!;
    public Easing ease = Easing.QuadOut;
    public float startCameraSize = 1100, endCameraSize = 800, timeCameraSize = 2, delay;

    public override void StartAnimation(Action<LevelSelectionAnimation>? completed)
    {
        planetCamera.Size = startCameraSize;
        Tween.Value(Object, startCameraSize, endCameraSize, timeCameraSize, size => planetCamera.Size = size)
            .Delay(delay).Ease(ease).OnComplete(() => completed?.Invoke(this));
    }

    public override void StopAnimation() => Work.Cancel(Object);
}
