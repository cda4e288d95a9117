using Quellmarch.Battlefield;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The busiest minutes of some stages, up to the film at the end. A scripted player has to get there first.</summary>
internal static class ClimaxBenchmark
{
    private const int LongestWay = 30 * 60; // seconds

    private static readonly (string Stage, string What, Func<bool> HasBegun)[] fights =
    [
        ("Stage4", "The cannon charges", static () => ((TriggerLogicStage4)TriggerLogic.Current!).IsCharging),
        ("Stage5", "The button is taken", static () => SceneObject.Find("ArmySwitchFinal")!.Get<CapturableScript>()!.IsCapturing()),
        ("Stage20", "The last ones come in the dark", static () => SceneObject.Find("Timetable")!.Get<DriversTimetable>()!.HasEnded),
    ];

    public static void Run()
    {
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        foreach (var (stage, what, hasBegun) in fights)
        {
            GameLoop.Reset(1);
            Scenes.Load(stage);
            GameLoop.Run(1);
            StageRun.JoinWinner(stage);
            for (var second = 0; !hasBegun(); second++)
            {
                if (second == LongestWay) throw new InvalidOperationException($"{stage}: nobody gets there");
                GameLoop.RunSeconds(1);
            }
            Measure(what);
        }
        GameLoop.Reset();
    }

    private static void Measure(string what)
    {
        var (times, bytes) = (new List<double>(), new List<long>());
        while (!TriggerLogic.Current!.InCinematicMode)
        {
            var (start, before) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            GameLoop.Run(1);
            var (time, allocated) = (ThreadClock.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - before);
            times.Add(time);
            bytes.Add(allocated);
        }
        times.Sort();
        bytes.Sort();
        var (middle, slowest) = (times[times.Count / 2], times[^1]);
        Console.WriteLine(FormattableString.Invariant($"{what}, {times.Count} frames: median {middle:0.00} ms, slowest {slowest:0.0} ms, ")
            + FormattableString.Invariant($"{Figures.Verdict(slowest <= StageBenchmark.Unfelt)} {StageBenchmark.Unfelt:0.0}; ")
            + $"a steady frame allocates {bytes[bytes.Count / 2]} bytes");
    }
}
