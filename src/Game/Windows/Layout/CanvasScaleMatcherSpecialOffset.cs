using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Moves a rectangle, once, when it is first shown in a very wide window.</summary>
public sealed class CanvasScaleMatcherSpecialOffset : Component
{
    /// <summary>Null is its own.</summary>
    public RectTransform? offsetTarget;

    public Vector2 offset;

    protected override void OnStart()
    {
        var target = offsetTarget != null ? offsetTarget : Get<RectTransform>();
        if (target != null && GetInParents<CanvasScaleMatcherScript>() is CanvasScaleMatcherScript matcher && matcher.ShouldMatchCanvas())
            target.AnchoredPosition += offset;
    }
}
