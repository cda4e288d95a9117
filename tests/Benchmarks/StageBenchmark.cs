using System.Diagnostics;
using System.Runtime;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Presentation;
using Quellmarch.Program;
using Quellmarch.Scripting;
using Quellmarch.Windows;
using Quellmarch.Workshop.Building;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The first stage in a window, starting at the title, as played by someone who has never seen it. Things that appear for the
/// first time must not hold up a frame, and the last wave must leave nothing to clean up.
/// </summary>
internal static class StageBenchmark
{
    private const string LastWave = "Checkpoint2TriggerCaptured";
    private const int MostFrames = 25 * 60 * 60, FramesOfWave = 1200;

    /// <summary>In milliseconds. Five times the median would be stricter, but nobody can see the difference.</summary>
    internal const double Unfelt = 1000 / 60.0;

    /// <summary>Only every tenth frame is shown. Without a graphics card, drawing all of them would take an hour.</summary>
    private const int DrawnFrames = 10;

    /// <summary>
    /// Equal seeds give equal battles, so each frame counts with its lowest time in all tries: anything else the machine does can only add to it.
    /// </summary>
    private static readonly List<(double Milliseconds, int Frame)> lowest = [];

    public static void Run()
    {
        GameLoop.Reset();
        new PackBuilder(GameFolders.Packs, PackMakers.All).Build();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        var folder = Directory.CreateTempSubdirectory("stage-benchmark-").FullName;
        try
        {
            using var window = new GameWindow("Stage", 640, 400) { FixedFrames = true, ReadsInput = false };
            UndrawnPicture.Begin();
            Scenes.LoadOverFrames(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
            window.Run(Time.RealTime + 1);
            if (!Figures.IsRehearsal) CompilingAhead.CompileAll(); // as in the game, where it happens at the title
            GC.Collect(); // other benchmarks have left a lot, and a player has just started the game
            Play(window, Newcomer.Join(folder, TextWriter.Null));
        }
        finally
        {
            GameLoop.Reset();
            Directory.Delete(folder, recursive: true);
        }
    }

    private static void Play(GameWindow window, Newcomer newcomer)
    {
        var times = new List<(double Milliseconds, int Frame)>(MostFrames);
        var longest = 0.0;
        var waveBytes = new List<long>(FramesOfWave);
        var frame = 0;
        TriggerEvent? lastWave = null;
        while (!newcomer.IsDone && times.Count < Figures.Full(MostFrames))
        {
            var (start, begun, bytes) = (ThreadClock.Milliseconds, Stopwatch.GetTimestamp(), GC.GetAllocatedBytesForCurrentThread());
            var compiling = JitInfo.GetCompilationTime(currentThread: true);
            GameLoop.Run(1);
            // Compiling takes longer here than in the game; the first minutes of a battle are measured with it.
            compiling = JitInfo.GetCompilationTime(currentThread: true) - compiling;
            var (time, elapsed) = (ThreadClock.Milliseconds - start - compiling.TotalMilliseconds, Stopwatch.GetElapsedTime(begun).TotalMilliseconds);
            if (++frame % DrawnFrames == 0 || times.Count == 0 && !Figures.IsRehearsal)
            {
                window.Show(); // not timed, because a driver without a graphics card compiles while it draws
                Raylib_cs.Raylib.EndDrawing();
            }
            var allocated = GC.GetAllocatedBytesForCurrentThread() - bytes;
            if (TriggerLogic.Current == null || LoadingSceneScript.IsChanging || Picture.Curtain != null) continue;

            times.Add((time, times.Count));
            longest = Math.Max(longest, elapsed);
            if (lastWave == null) lastWave = FindLastWave();
            if (!lastWave.WasTriggered() || waveBytes.Count == FramesOfWave) continue;
            newcomer.IsAway = waveBytes.Count < FramesOfWave - 1;
            waveBytes.Add(allocated);
        }
        for (var i = 0; i < Math.Min(times.Count, lowest.Count); i++)
            if (lowest[i].Milliseconds < times[i].Milliseconds) times[i] = lowest[i];
        lowest.Clear();
        lowest.AddRange(times);
        Tell(times, longest, waveBytes);
    }

    private static TriggerEvent FindLastWave()
    {
        var events = new List<TriggerEvent>();
        SceneObject.FindAll(events);
        return events.First(static found => found.IsTrigger(LastWave));
    }

    private static void Tell(List<(double Milliseconds, int Frame)> times, double longest, List<long> waveBytes)
    {
        times.Sort();
        var (middle, slowest) = (times[times.Count / 2].Milliseconds, times[^1]);
        Console.WriteLine(FormattableString.Invariant(
            $"The first stage, {times.Count} frames: median {middle:0.00} ms, slowest {slowest.Milliseconds:0.0} ms after {slowest.Frame / 60.0:0.0} s; {Figures.Judge("Slowest frame of the first stage", slowest.Milliseconds / BareBattle.Slowness, Unfelt, " ms")}, beyond which the screen waits; with waits for disk and others {longest:0.0}"));
        if (waveBytes.Count == 0) return; // a rehearsal ends before
        waveBytes.Sort();
        Console.WriteLine(
            $"Its last wave: a steady frame allocates {waveBytes[waveBytes.Count / 2]} bytes; {waveBytes.Count(static bytes => bytes > 0)} of {waveBytes.Count} bring a sound, a death or an arrival, and {waveBytes.Sum() / waveBytes.Count} bytes on average");
    }
}
