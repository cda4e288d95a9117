namespace Quellmarch.Battlefield;

/// <summary>An area, what to look for, and the list for the results.</summary>
public struct TargetsFilter
{
    public Vector2 areaCenter;
    public float range;
    public List<TargetableBehaviour>? targets;
    public MovementSpaceType movementSpaceType;
    public TargetType targetType;
}
