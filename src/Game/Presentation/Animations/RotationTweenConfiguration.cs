using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Presentation;

/// <summary>How something turns. Angles are degrees, times seconds.</summary>
public class RotationTweenConfiguration
{
    public Interval rotateFrom = new();
    public Interval rotateTo = new();
    public float rotateTime;
    public float rotateDelay;
    public Easing rotateTweenType;
}
