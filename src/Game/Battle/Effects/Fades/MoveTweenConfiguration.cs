namespace Quellmarch.Effects;

/// <summary>A movement relative to the parent. Times are in seconds.</summary>
public sealed class MoveTweenConfiguration
{
    public Vector3 moveTo;
    public float time;
    public float delay;
    public Easing tweenType;

    public Tween StartTween(SceneObject o) => Tween.MoveLocal(o, moveTo, time).Delay(delay).Ease(tweenType);
}
