using Quellmarch.Presentation;

namespace Quellmarch.Controls;

/// <summary>A box, and whatever of a cut-out figure is drawn outside it, such as a raised arm.</summary>
public sealed class FigureTouchBehaviour : BoundsTouchBehaviour
{
    public List<ExoSkeletonRenderer> figures = [];

    /// <summary>The height of the highest figure's top in the world, such as that of a raised head.</summary>
    public float FindTop()
    {
        var top = Transform.Position.Y + bounds.Max.Y;
        foreach (var figure in figures)
            if (figure.IsActiveAndEnabled) top = Math.Max(top, figure.WorldBounds.Top);
        return top;
    }

    public override bool EvaluateTouch(Vector2 point)
    {
        var isShown = false;
        foreach (var figure in figures)
        {
            if (!figure.IsActiveAndEnabled) continue;
            isShown = true;
            if (figure.IsDrawnAt(point)) return true;
        }
        return isShown && base.EvaluateTouch(point);
    }
}
