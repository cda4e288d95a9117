using Quellmarch.Controls;

namespace Quellmarch.Toolbox;

/// <summary>Also reacts to touches in a circle around its center, for units with thin or small pictures.</summary>
public sealed class BoundsBasicSpriteTouchBehaviour : BasicSpriteTouchBehaviour
{
    public float touchRadius;

    /// <summary>The circle's center, in local space.</summary>
    public Vector3 touchOffset;

    public override bool EvaluateTouch(Vector2 point)
    {
        if (base.EvaluateTouch(point)) return true;
        var way = Transform.ToLocal(new Vector3(point, 0)).ToVector2() - touchOffset.ToVector2();
        return way.LengthSquared() <= touchRadius * touchRadius;
    }
}
