namespace Quellmarch.Hud;

/// <summary>Moves a part of a marker back and forth between its own position and a second one.</summary>
public sealed class ObjectiveIndicatorPartAnimator : Component
{
    public float xValue, yValue;

    /// <summary>Seconds for one direction.</summary>
    public float tweenDuration = 0.5f;

    protected override void OnEnable()
    {
        Tween.MoveLocalY(Object, yValue, tweenDuration).Ease(Easing.QuadInOut).PingPong();
        Tween.MoveLocalX(Object, xValue, tweenDuration).Ease(Easing.QuadInOut).PingPong();
    }

    protected override void OnDisable() => Work.Cancel(Object);
}
