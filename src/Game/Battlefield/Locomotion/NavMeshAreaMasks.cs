using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>The types of ground as bits. Flying units can cross both.</summary>
public static class NavMeshAreaMasks
{
    public static int Walkable => AreaMask.Walkable;
    public static int Air => AreaMask.Air;
}
