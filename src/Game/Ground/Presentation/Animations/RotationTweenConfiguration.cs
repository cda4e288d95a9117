namespace Quellmarch.Presentation;

/// <summary>Describes a rotation. Angles are in degrees, times in seconds.</summary>
public sealed class RotationTweenConfiguration
{
    public Interval rotateFrom = new();
    public Interval rotateTo = new();
    public float rotateTime;
    public float rotateDelay;
    public Easing rotateTweenType;
}
