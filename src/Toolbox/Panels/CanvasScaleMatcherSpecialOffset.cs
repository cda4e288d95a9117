using Quellmarch.Engine.Interface;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Moves a rectangle once, when it is first displayed in a very wide window.</summary>
public sealed class CanvasScaleMatcherSpecialOffset : Component
{
    /// <summary>If null, its own rectangle is used.</summary>
    public RectTransform? offsetTarget;

    public Vector2 offset;

    protected override void OnStart()
    {
        var target = offsetTarget != null ? offsetTarget : Get<RectTransform>();
        if (target != null && GetInParents<CanvasScaleMatcherScript>() is CanvasScaleMatcherScript matcher && matcher.ShouldMatchCanvas())
            target.AnchoredPosition += offset;
    }
}
