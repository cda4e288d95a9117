using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

public static class BezierPathExtensionMethods
{
    /// <summary>Reverses the direction of the curve.</summary>
    public static void Reverse(this BezierPath path)
    {
        path.points.Reverse();
        foreach (var point in path.points) point.handle = -point.handle;
        path.RecalculateStoredValues();
    }
}
