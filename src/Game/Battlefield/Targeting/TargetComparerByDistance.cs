using System.Numerics;
using Quellmarch.Foundation;

namespace Quellmarch.Battlefield;

/// <summary>The nearer one first, by plain distance on the ground: z is only the depth at which things are drawn.</summary>
public class TargetComparerByDistance : TargetSearcherComparer
{
    public Vector3 referencePosition;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) =>
        DistanceTo(x!).CompareTo(DistanceTo(y!));

    private float DistanceTo(TargetableBehaviour target) =>
        Vector2.DistanceSquared(target.Transform.Position.ToVector2(), referencePosition.ToVector2());
}
