using Quellmarch.Presentation;

namespace Quellmarch.Controls;

/// <summary>A box, and whatever of a cut-out figure is drawn outside it, such as a raised arm.</summary>
public sealed class FigureTouchBehaviour : BoundsTouchBehaviour
{
    public List<ExoSkeletonRenderer> figures = [];

    public override bool EvaluateTouch(Vector2 point) => base.EvaluateTouch(point) || IsDrawnAt(point);

    public bool IsDrawnAt(Vector2 point)
    {
        foreach (var figure in figures)
            if (figure.IsActiveAndEnabled && figure.IsDrawnAt(point)) return true;
        return false;
    }
}
