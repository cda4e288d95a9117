using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Effects;

/// <summary>Where something goes, in its parent. Times are seconds.</summary>
public class MoveTweenConfiguration
{
    public Vector3 moveTo;
    public float time;
    public float delay;
    public Easing tweenType;

    public Tween StartTween(SceneObject o) => Tween.MoveLocal(o, moveTo, time).Delay(delay).Ease(tweenType);
}
