using Quellmarch.Engine.Content;

namespace Quellmarch.Battlefield;

/// <summary>A point on a <see cref="BezierPath"/>.</summary>
public sealed class BezierPoint
{
    /// <summary>In the coordinates of the path's object.</summary>
    public Vector2 position;

    /// <summary>
    /// Points from here toward the next point; the path arrives from the opposite side. Without a handle, see
    /// <see cref="BezierPath.smooth"/>.
    /// </summary>
    public Vector2 handle;

    /// <summary>The speed along the way to the next point; both axes go from 0 to 1. Without it, the speed is constant.</summary>
    public Curve? easing;

    public PathBezierProcessorControlPointMetadata? metadata;
}
