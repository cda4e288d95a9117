namespace Quellmarch.Battlefield;

/// <summary>
/// Distributes the work of the movers over time. In each cycle, every mover has one step for planning its path again and one for
/// returning to the ground. All numbers are physics steps.
/// </summary>
public static class NavigationMesh2d
{
    public const int pathUpdateFrequencyInFrames = 6;
    public const int positionUpdateFrequencyInFrames = 10;

    /// <summary>The radius in which a mover first searches for the ground, in mesh units.</summary>
    public const float positionUpdateInitialDistance = 0.5f;

    /// <summary>With steps of this size, even a few shares are spread evenly between 0 and 1: the golden ratio.</summary>
    private const float CornerShareStep = 0.618034f;

    private static int currentPathUpdateFrame;
    private static int currentPositionUpdateFrame;
    private static int cornerShares, soldiersCornerShares;

    static NavigationMesh2d() => GameLoop.OnReset(() => currentPathUpdateFrame = currentPositionUpdateFrame = cornerShares = soldiersCornerShares = 0);

    public static int GetNextPathUpdateFrame() => Next(ref currentPathUpdateFrame, pathUpdateFrequencyInFrames);

    public static int GetNextPositionUpdateFrame() => Next(ref currentPositionUpdateFrame, positionUpdateFrequencyInFrames);

    public static float GetNextCornerShare() => ++cornerShares * CornerShareStep % 1;

    /// <summary>Half a squad from the edge, with the members side by side: 35 game units, then 49, then 21.</summary>
    public static float GetNextSoldiersCornerShare() => (soldiersCornerShares++ % 3) switch { 0 => 0.5f, 1 => 0.7f, _ => 0.3f };

    private static int Next(ref int frame, int count)
    {
        if (frame >= count) frame = 0;
        return frame++;
    }
}
