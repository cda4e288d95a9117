using System.Numerics;
using Quellmarch.Engine.Content;

namespace Quellmarch.Battlefield;

/// <summary>A point through which a <see cref="BezierPath"/> goes.</summary>
public class BezierPoint
{
    /// <summary>In the coordinates of the path's object.</summary>
    public Vector2 position;

    /// <summary>From the point toward the next one; the path arrives from the opposite side. Without one, see <see cref="BezierPath.smooth"/>.</summary>
    public Vector2 handle;

    /// <summary>How the way to the next point is covered, both from 0 to 1. Without it, evenly.</summary>
    public Curve? easing;

    public PathBezierProcessorControlPointMetadata? metadata;
}
