using Quellmarch.Engine;

namespace Quellmarch.Benchmarks;

/// <summary>
/// Measures what something costs in a battle. Battles with and without it take turns, several times each. Equal seeds give equal
/// battles, so every step counts with its lowest time: anything else the machine does can only add to it. The bare battle takes a
/// step between the frames now and then, and all costs are compared with it.
/// </summary>
internal sealed class BattleClock : EngineSystem
{
    /// <summary>How often each battle is played. Two are enough for long ones, in which no single step matters.</summary>
    public const int Turns = 3, TurnsOfLong = 2;

    private const int FramesPerBareStep = 10;

    private static readonly BattleClock instance = new();

    private readonly LowestTimes bareSteps = new();
    private Side with = new(), without = new();
    private Side? measured;
    private PartClock? partClock;
    private double start;
    private int framesToBareStep;
    private bool hasJoined;

    /// <param name="play">Begins the battles and calls <see cref="With(int)"/> and <see cref="Without(int)"/> in the middle of them.</param>
    public static (Cost With, Cost Without) Compare(Action play, int turns = Turns) => instance.CompareTurns(play, Figures.Full(turns));

    public static void With(int frames) => With(() => GameLoop.Run(frames));

    /// <param name="run">Lets the battle continue for a while.</param>
    public static void With(Action run) => instance.Measure(instance.with, run);

    /// <summary>Also measures how much of the battle's time these objects take, which is <see cref="Cost.Part"/>.</summary>
    public static void With(int frames, Predicate<SceneObject> isPart)
    {
        var clock = instance.partClock = new PartClock(isPart);
        clock.Start();
        With(frames);
        clock.Stop();
        instance.partClock = null;
    }

    public static void Without(int frames) => Without(() => GameLoop.Run(frames));

    public static void Without(Action run) => instance.Measure(instance.without, run);

    public override void BeginFrame() => start = ThreadClock.Milliseconds;

    public override void AfterPhysicsStep()
    {
        measured?.Steps.Add(ThreadClock.Milliseconds - start);
        if (partClock != null) measured?.Parts.Add(partClock.Take());
    }

    public override void FrameEnd()
    {
        if (measured == null) return;
        measured.Frames.Add(ThreadClock.Milliseconds - start);
        if (--framesToBareStep > 0) return;
        bareSteps.Add(BareBattle.Step());
        framesToBareStep = FramesPerBareStep;
    }

    private (Cost With, Cost Without) CompareTurns(Action play, int turns)
    {
        if (!hasJoined) EngineSystems.Add(this); // as the last one, it knows when a step or a frame is over
        hasJoined = true;
        (with, without) = (new Side(), new Side());
        for (var turn = 0; turn < turns; turn++)
        {
            foreach (var times in (LowestTimes[])[.. with.All, .. without.All, bareSteps]) times.BeginTurn();
            play();
        }
        var budget = BareBattle.Budget * bareSteps.Average;
        return (with.GetCost(budget), without.GetCost(budget));
    }

    private void Measure(Side side, Action run)
    {
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        measured = side;
        run();
        measured = null;
        side.Bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
    }

    private sealed class Side
    {
        public readonly LowestTimes Steps = new(), Frames = new(), Parts = new();

        public LowestTimes[] All => [Steps, Frames, Parts];

        public long Bytes { get; set; }

        public Cost GetCost(double budget) => new(Steps.Average / budget, Frames.Average / budget, Parts.Average / budget, Bytes);
    }

    private sealed class LowestTimes
    {
        private readonly List<double> times = new(1 << 14); // it must not grow meanwhile
        private int next;

        public double Average => times.Count == 0 ? 0 : times.Average();

        public void BeginTurn() => next = 0;

        public void Add(double time)
        {
            if (next == times.Count) times.Add(time);
            else times[next] = Math.Min(times[next], time);
            next++;
        }
    }
}

/// <summary>
/// An average physics step, an average frame, and what one part of the battle takes from one physics step to the next, frames included,
/// each as a share of what a step may cost; and the bytes allocated meanwhile.
/// </summary>
internal readonly record struct Cost(double Step, double Frame, double Part, long Bytes);
