namespace Quellmarch.Menus;

/// <summary>Moves up and down while it is enabled.</summary>
public sealed class BouncingObjectScript : Component
{
    private const float Seconds = 0.5f; // one way

    /// <summary>Relative to its parent, like its own position.</summary>
    public float moveYTo = 50;

    public Easing tweenType = Easing.QuadInOut;

    private float originalY;

    protected override void OnCreate() => originalY = Transform.LocalPosition.Y;

    protected override void OnEnable() => Tween.MoveLocalY(Object, moveYTo, Seconds).Ease(tweenType).PingPong();

    protected override void OnDisable()
    {
        Work.Cancel(Object);
        Transform.LocalPosition = new Vector3(0, originalY, 0);
    }
}
