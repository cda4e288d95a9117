using Quellmarch.Engine.Ground;

namespace Quellmarch.Battlefield;

/// <summary>The kinds of ground as bits. What flies goes over both.</summary>
public static class NavMeshAreaMasks
{
    public static int Walkable => AreaMask.Walkable;
    public static int Air => AreaMask.Air;
}
