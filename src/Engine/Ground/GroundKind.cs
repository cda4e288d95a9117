namespace Quellmarch.Engine.Ground;

/// <summary>One kind of ground, as scenes name it; each is a bit of <see cref="AreaMask"/>.</summary>
public enum GroundKind
{
    NotWalkable = AreaMask.NotWalkable,
    Walkable = AreaMask.Walkable,
    Air = AreaMask.Air,
}
