namespace Quellmarch.Battlefield;

/// <summary>Nearer targets come first, by distance on the ground. The z coordinate is ignored, because it is only the drawing depth.</summary>
public sealed class TargetComparerByDistance : TargetSearcherComparer
{
    public Vector3 referencePosition;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y) =>
        DistanceTo(x!).CompareTo(DistanceTo(y!));

    private float DistanceTo(TargetableBehaviour target) =>
        Vector2.DistanceSquared(target.Transform.Position.ToVector2(), referencePosition.ToVector2());
}
