using Quellmarch.Engine;

namespace Quellmarch.Battlefield;

/// <summary>
/// Spreads the work of movers over time: each gets its own step in a cycle in which it plans its way anew, and one in which
/// it gets back on the ground. All counts are physics steps.
/// </summary>
public static class NavigationMesh2d
{
    public const int pathUpdateFrequencyInFrames = 6;
    public const int positionUpdateFrequencyInFrames = 10;

    /// <summary>How far around itself a mover first looks for ground, in mesh units.</summary>
    public const float positionUpdateInitialDistance = 0.5f;

    private static int currentPathUpdateFrame;
    private static int currentPositionUpdateFrame;

    static NavigationMesh2d() => GameLoop.OnReset(() => currentPathUpdateFrame = currentPositionUpdateFrame = 0);

    public static int GetNextPathUpdateFrame() => Next(ref currentPathUpdateFrame, pathUpdateFrequencyInFrames);

    public static int GetNextPositionUpdateFrame() => Next(ref currentPositionUpdateFrame, positionUpdateFrequencyInFrames);

    private static int Next(ref int frame, int count)
    {
        if (frame >= count) frame = 0;
        return frame++;
    }
}
