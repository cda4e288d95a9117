namespace Quellmarch.Menus;

/// <summary>Grows and shrinks while it is enabled.</summary>
public sealed class ScalingObjectScript : Component
{
    private const float Seconds = 0.5f; // one way

    private static readonly Vector3 large = new(1.2f, 1.2f, 1);

    private int pulse;

    protected override void OnEnable() => pulse = Tween.Scale(Object, large, Seconds).PingPong();

    protected override void OnDisable()
    {
        Work.Cancel(pulse);
        Transform.LocalScale = Vector3.One;
    }
}
