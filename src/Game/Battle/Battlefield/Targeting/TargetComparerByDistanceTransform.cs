namespace Quellmarch.Battlefield;

/// <summary>Targets nearer to an object come first, by distance on the ground.</summary>
public sealed class TargetComparerByDistanceTransform(Transform transform) : TargetSearcherComparer
{
    public Transform Transform { get; set; } = transform;

    public int Compare(TargetableBehaviour? x, TargetableBehaviour? y)
    {
        var centre = Transform.Position.ToVector2();
        return Utils.DistancePerspectiveSqr(x!.GetPosition(), centre).CompareTo(Utils.DistancePerspectiveSqr(y!.GetPosition(), centre));
    }
}
