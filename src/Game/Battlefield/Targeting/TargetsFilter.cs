using System.Numerics;

namespace Quellmarch.Battlefield;

/// <summary>An area, what counts in it, and where to put what is found.</summary>
public struct TargetsFilter
{
    public Vector2 areaCenter;
    public float range;
    public List<TargetableBehaviour>? targets;
    public MovementSpaceType movementSpaceType;
    public TargetType targetType;
}
