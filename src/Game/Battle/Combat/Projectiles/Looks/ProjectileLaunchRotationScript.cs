namespace Quellmarch.Combat;

/// <summary>Spins an ascending missile until it points to its target.</summary>
public sealed class ProjectileLaunchRotationScript : Component
{
    public float endAngleOffset;

    public void Rotate(float startAngle, float endAngle, float time)
    {
        Work.Cancel(Object);
        Tween.Rotate(Object, endAngle + endAngleOffset, time).From(startAngle).Ease(Easing.QuadOut);
    }
}
