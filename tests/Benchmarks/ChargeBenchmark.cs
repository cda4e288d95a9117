using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Scripting;
using Quellmarch.Stages;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The busiest minutes of the fourth stage: the cannon charges, and the swarm comes for all three refineries at once.</summary>
internal static class ChargeBenchmark
{
    private const string Stage = "Stage4";
    private const int LongestWay = 30 * 60; // seconds

    public static void Run()
    {
        GameLoop.Reset(1);
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        Scenes.Load(Stage);
        GameLoop.Run(1);
        StageRun.JoinWinner(Stage);
        var director = (TriggerLogicStage4)TriggerLogic.Current!;
        for (var second = 0; !director.IsCharging; second++)
        {
            if (second == LongestWay) throw new InvalidOperationException("Nobody takes the three refineries");
            GameLoop.RunSeconds(1);
        }

        var (times, bytes) = (new List<double>(), new List<long>());
        while (!director.InCinematicMode)
        {
            var (start, before) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            GameLoop.Run(1);
            var (time, allocated) = (ThreadClock.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - before);
            times.Add(time);
            bytes.Add(allocated);
        }
        GameLoop.Reset();
        times.Sort();
        bytes.Sort();
        var (middle, slowest) = (times[times.Count / 2], times[^1]);
        Console.WriteLine(FormattableString.Invariant($"The cannon charges, {times.Count} frames: median {middle:0.00} ms, slowest {slowest:0.0} ms, ")
            + FormattableString.Invariant($"{(slowest <= StageBenchmark.Unfelt ? "within" : "MISSES")} {StageBenchmark.Unfelt:0.0}; ")
            + $"a steady frame allocates {bytes[bytes.Count / 2]} bytes");
    }
}
