using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>The nearer one first, by plain distance.</summary>
public class TargetComparerByDistance : TargetSearcherComparer
{
    public Vector3 referencePosition;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) =>
        Vector3.DistanceSquared(x!.Transform.Position, referencePosition).CompareTo(Vector3.DistanceSquared(y!.Transform.Position, referencePosition));
}
