using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Hud;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>The hardest fight of a stage, which a scripted player has to reach first.</summary>
internal static class ClimaxBenchmark
{
    private const int MostFrames = 25 * 60 * 60;

    /// <summary>Of so many frames one is shown: where the processor draws, all of them would take an hour.</summary>
    private const int OnTheWay = 600, InTheFight = 10;

    /// <summary>By the event with which it begins. It goes on until the stage is over.</summary>
    private static readonly (string Stage, string Event)[] fights = [("Stage5", "AreaTrigger7")];

    public static void Run()
    {
        GameLoop.Reset();
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        using var window = new GameWindow("Climax", 640, 400) { FixedFrames = true, ReadsInput = false };
        foreach (var (stage, begin) in fights)
        {
            Scenes.Load(stage);
            GameLoop.Run(1);
            StageRun.Join(stage);
            Play(window, stage, begin);
        }
        GameLoop.Reset();
    }

    private static void Play(GameWindow window, string stage, string begin)
    {
        var hasBegun = false;
        TriggerLogicDebug.Raised.Add(Hear);
        var (times, allocated) = (new List<double>(MostFrames), new List<long>(MostFrames));
        for (var frame = 0; GameSceneScript.GetInstance().Outcome == null && frame < MostFrames; frame++)
        {
            var (start, bytes) = (ThreadClock.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            GameLoop.Run(1);
            if (hasBegun) times.Add(ThreadClock.Milliseconds - start);
            if (hasBegun) allocated.Add(GC.GetAllocatedBytesForCurrentThread() - bytes);
            if (frame % (hasBegun ? InTheFight : OnTheWay) != 0) continue;
            window.Show(); // not timed: a driver without a graphics card compiles while it draws
            Raylib_cs.Raylib.EndDrawing();
        }
        TriggerLogicDebug.Raised.Remove(Hear);
        times.Sort();
        allocated.Sort();
        if (times.Count == 0) Console.WriteLine($"{stage}: \"{begin}\" never came");
        else Console.WriteLine(FormattableString.Invariant(
            $"{stage} from \"{begin}\" on, {times.Count} frames: median {times[times.Count / 2]:0.00} ms, slowest {times[^1]:0.0} ms; {(times[^1] <= StageBenchmark.Unfelt ? "within" : "MISSES")} {StageBenchmark.Unfelt:0.0}, beyond which the screen waits; a steady frame allocates {allocated[allocated.Count / 2]} bytes"));

        void Hear(TriggerEvent raised, Trigger? cause, TriggerResult result) => hasBegun |= raised.IsTrigger(begin);
    }
}
