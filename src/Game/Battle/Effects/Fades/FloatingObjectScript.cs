namespace Quellmarch.Effects;

/// <summary>Floats up and down.</summary>
public sealed class FloatingObjectScript : Component
{
    public float yOffset = 5;
    public float time = 0.5f;
    public Easing easing = Easing.QuadInOut;

    /// <summary>Keeps neighbors from floating in sync.</summary>
    public bool randomStartDelay;

    private Vector2 home;

    /// <summary>Continues to float around a different height.</summary>
    public void Reset(float height)
    {
        Work.Cancel(Object);
        Tween.MoveLocalY(Object, yOffset + height, time).Ease(easing).PingPong();
    }

    protected override void OnEnable()
    {
        home = Transform.LocalPosition.ToVector2();
        Tween.MoveLocalY(Object, home.Y + yOffset, time).Ease(easing).PingPong().Delay(randomStartDelay ? Rng.Range(0, time) : 0);
    }

    protected override void OnDisable()
    {
        Work.Cancel(Object);
        Transform.LocalPosition = new Vector3(home, 0);
    }
}
