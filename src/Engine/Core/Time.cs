namespace Quellmarch.Engine;

/// <summary>The game's clocks. Nothing that affects play reads the machine's clock.</summary>
public static class Time
{
    /// <summary>The length of one physics step in seconds.</summary>
    public const float PhysicsStep = 1f / 30;

    private static float frameDelta;
    private static double frameNow, stepNow;

    /// <summary>How fast game time runs. 0 pauses the game: there are no physics steps, but frames, real time and input continue.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>Game seconds since the last frame. Inside a physics step, the length of the step.</summary>
    public static float Delta => InPhysicsStep ? PhysicsStep : frameDelta;

    public static float UnscaledDelta { get; private set; }

    /// <summary>Game seconds since the start.</summary>
    public static double Now => InPhysicsStep ? stepNow : frameNow;

    /// <summary>Seconds since the start, pauses included.</summary>
    public static double RealTime { get; private set; }

    public static bool InPhysicsStep { get; private set; }

    /// <summary>The number of the current frame, counted from 1.</summary>
    public static long Frame { get; private set; }

    /// <summary>The number of the current or last physics step, counted from 1.</summary>
    public static long Step { get; private set; }

    /// <summary>How far the displayed moment is between the last two physics steps, from 0 to 1.</summary>
    internal static float BetweenSteps { get; private set; } = 1;

    internal static void Reset()
    {
        Scale = 1;
        frameDelta = UnscaledDelta = 0;
        frameNow = stepNow = RealTime = 0;
        InPhysicsStep = false;
        Frame = Step = 0;
        BetweenSteps = 1;
    }

    internal static void BeginFrame(double realSeconds, float unscaledDelta)
    {
        Frame++;
        RealTime += realSeconds;
        UnscaledDelta = unscaledDelta;
        frameDelta = unscaledDelta * Scale;
        frameNow += frameDelta;
    }

    internal static void BeginStep()
    {
        Step++;
        stepNow += PhysicsStep;
        InPhysicsStep = true;
    }

    internal static void EndSteps(double left)
    {
        InPhysicsStep = false;
        BetweenSteps = (float)Math.Clamp(left / PhysicsStep, 0, 1);
    }
}
