using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Menus;

/// <summary>Moves up and down as long as it is switched on.</summary>
public sealed class BouncingObjectScript : Component
{
    private const float Seconds = 0.5f; // one way

    /// <summary>In its parent, as where it is put.</summary>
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
