using Quellmarch.Engine.Drawing;

namespace Quellmarch.Toolbox;

public static class LineRendererExtensions
{
    // Behind the units and in front of the ground.
    private const float LineDepth = 200;

    /// <summary>Draws the line through these points.</summary>
    public static void SetVectorList(this LineRenderer lineRenderer, List<Vector2> path)
    {
        lineRenderer.Count = path.Count;
        for (var i = 0; i < path.Count; i++) lineRenderer.SetLineRendererPoint(i, path[i]);
    }

    public static void SetLineRendererPoint(this LineRenderer lineRenderer, int index, Vector2 position)
    {
        lineRenderer.SetPoint(index, position);
        lineRenderer.Transform.Position = lineRenderer.Transform.Position with { Z = LineDepth };
    }
}
