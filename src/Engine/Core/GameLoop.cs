namespace Quellmarch.Engine;

/// <summary>Runs frames, with or without a window. <see cref="Frame"/> shows the order of one frame.</summary>
public static class GameLoop
{
    /// <summary>Longer frames are cut to this many seconds, so that the game slows down instead of jumping.</summary>
    private const double LongestFrame = 0.1;

    // Sums of frame times miss the exact length of a step because of rounding.
    private const double Rounding = 1e-6;

    private const double HeadlessFrame = 1.0 / 60;

    private static readonly List<Action> resets = [];
    private static double owed; // game seconds that no physics step has covered yet

    // Cached, so that a frame allocates nothing.
    private static readonly Action<EngineSystem> beginFrame = s => s.BeginFrame(), afterPhysicsStep = s => s.AfterPhysicsStep(),
        beforeFrame = s => s.BeforeFrame(), work = s => s.Work(), settled = s => s.Settled(), frameEnd = s => s.FrameEnd();

    /// <summary>The game asked to end; the host closes the window after this frame.</summary>
    public static bool QuitRequested { get; private set; }

    public static void RequestQuit() => QuitRequested = true;

    /// <summary>
    /// Asked when the player closes the window. False keeps the game running, because the player must decide something first.
    /// That decision can then end the game with <see cref="RequestQuit"/>.
    /// </summary>
    public static Func<bool>? MayClose { get; set; }

    /// <summary>Ends the game as the window's own button does: the player may have to decide something first.</summary>
    public static void Close()
    {
        if (MayClose?.Invoke() != false) RequestQuit();
    }

    /// <summary>The window asks this constantly, minimized or not. True brings it to the front.</summary>
    public static Func<bool>? IsCalled { get; set; }

    /// <summary>A class whose static state must not outlive a world registers here, once, how to clear it.</summary>
    public static void OnReset(Action clear) => resets.Add(clear);

    /// <summary>Starts an empty world at time 0. Every test begins with this.</summary>
    public static void Reset(ulong seed = 1)
    {
        Scenes.Empty();
        Steps.Clear();
        EngineSystems.Run(s => s.Reset());
        foreach (var clear in resets) clear();
        Time.Reset();
        Rng.Seed(seed);
        owed = 0;
        QuitRequested = false;
        (MayClose, IsCalled) = (null, null);
    }

    public static void Frame(double realSeconds)
    {
        Time.BeginFrame(realSeconds, (float)Math.Min(realSeconds, LongestFrame));
        EngineSystems.Run(beginFrame);

        RunPhysics();

        Steps.RunStarts();
        EngineSystems.Run(beforeFrame);
        Steps.Run(StepKind.Frame);

        Steps.RunStarts();
        EngineSystems.Run(work);
        Steps.Run(StepKind.Animate);

        Steps.Run(StepKind.Late);

        Steps.Run(StepKind.Settled);
        EngineSystems.Run(settled);

        Steps.Run(StepKind.End);
        Lifecycle.EndDoomed();
        EngineSystems.Run(frameEnd);
        Scenes.ChangeIfAsked();
    }

    /// <summary>Runs frames without a window: each lasts 1/60 s on every clock.</summary>
    public static void Run(int frames)
    {
        for (var i = 0; i < frames; i++) Frame(HeadlessFrame);
    }

    public static void RunSeconds(double seconds) => Run((int)Math.Round(seconds / HeadlessFrame));

    /// <summary>The window was minimized or restored.</summary>
    public static void Pause(bool paused)
    {
        TellAll(c => c.CallApplicationPause(paused));
        EngineSystems.Run(s => s.Pause(paused));
    }

    public static void Quit()
    {
        TellAll(c => c.CallQuit());
        EngineSystems.Run(s => s.Quit());
    }

    private static void RunPhysics()
    {
        owed += Time.Delta;
        while (owed >= Time.PhysicsStep - Rounding && Time.Scale > 0)
        {
            owed -= Time.PhysicsStep;
            Time.BeginStep();
            Steps.Run(StepKind.Physics);
            EngineSystems.Run(afterPhysicsStep);
        }
        Time.EndSteps(owed);
    }

    private static void TellAll(Action<Component> tell)
    {
        var all = new List<Component>();
        SceneIndex.FindAll(all);
        foreach (var c in all)
        {
            try { tell(c); }
            catch (Exception e) { Log.Exception(e, c); }
        }
    }
}
