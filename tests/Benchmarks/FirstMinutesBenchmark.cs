using System.Diagnostics;
using System.Globalization;
using System.Runtime;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Foundation;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Program;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The first two minutes of a battle, right after the game was started, for someone who presses the key as soon as it is offered.
/// Everything happens there for the first time, and none of it may hold up a frame. Each battle has a process of its own.
/// </summary>
internal static class FirstMinutesBenchmark
{
    private const string Says = "slowest frame: ";
    private const int SecondsOfTitle = 3, SecondsOfMap = 3; // nobody gets through both sooner
    private static readonly int frames = 2 * 60 * 60;

    private static readonly string[] battles = ["Stage1", "Stage5", "Minigame4"];

    public static void Run()
    {
        foreach (var battle in battles.Take(Figures.Full(battles.Length)))
        {
            var start = new ProcessStartInfo(Environment.ProcessPath!,
                [typeof(FirstMinutesBenchmark).Assembly.Location, "first-minutes", battle, $"{Figures.Full(frames, 60)}"]) { RedirectStandardOutput = true };
            start.Environment[UndrawnPicture.Pretence.Name] = UndrawnPicture.Pretence.Value;
            using var program = Process.Start(start)!;
            var lines = program.StandardOutput.ReadToEnd().Split('\n');
            program.WaitForExit();
            var told = lines.First(static line => line.StartsWith(Says, StringComparison.Ordinal))[Says.Length..];
            var slowest = double.Parse(told.Split(' ')[0], CultureInfo.InvariantCulture);
            Console.WriteLine(FormattableString.Invariant($"{battle}: {told} {Figures.Verdict(slowest <= StageBenchmark.Unfelt)} {StageBenchmark.Unfelt:0.0}"));
        }
    }

    /// <summary>Runs in the new process.</summary>
    public static void Play(string battle, int frames)
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        if (Environment.GetEnvironmentVariable("AHEAD") != "0") CompilingAhead.BeginAtTitle();
        using var window = new GameWindow("First minutes", 1280, 800) { ReadsInput = false };
        UndrawnPicture.Begin();
        Scenes.LoadOverFrames(LoadingSceneScript.TITLE_SCENE_NAME);
        window.Run(Time.RealTime + SecondsOfTitle);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        window.Run(Time.RealTime + SecondsOfMap);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal);
        LoadingSceneScript.LoadScene(battle);
        while (LoadingSceneScript.IsChanging)
        {
            if (SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is { IsWaiting: true }) InputFeed.Tap(Key.Space);
            window.Run(Time.RealTime + 0.001);
        }
        StagePlayers.JoinWinner(battle);
        Raylib_cs.Raylib.SetTargetFPS(0); // without breaks between the frames
        var all = new List<Frame>(frames);
        for (var i = 0; i < frames && !GenericLogic.IsGameFinished; i++) all.Add(Measure(window, i));
        all.Sort(static (a, b) => a.Milliseconds.CompareTo(b.Milliseconds));
        if (Environment.GetEnvironmentVariable("MORE") != null)
            foreach (var f in all.TakeLast(12)) Console.WriteLine(f);
        Console.WriteLine(FormattableString.Invariant($"{Says}{all[^1]}; median {all[all.Count / 2].Milliseconds:0.00}; {all.Count(static f => f.Milliseconds > 8)} over 8; jit {JitInfo.GetCompiledMethodCount()} {JitInfo.GetCompilationTime().TotalSeconds:0.0} s, {Environment.WorkingSet >> 20} MB"));
        GameLoop.Reset();
    }

    private static Frame Measure(GameWindow window, int number)
    {
        var (start, compiling, collecting) = (ThreadClock.Milliseconds, JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        window.DrawFrame(FrameClock.Standard);
        var frame = new Frame(ThreadClock.Milliseconds - start, number / 60.0,
            (JitInfo.GetCompilationTime(currentThread: true) - compiling).TotalMilliseconds, (GC.GetTotalPauseDuration() - collecting).TotalMilliseconds);
        Raylib_cs.Raylib.EndDrawing();
        return frame;
    }

    private readonly record struct Frame(double Milliseconds, double Second, double Compiling, double Collecting)
    {
        public override string ToString() => FormattableString.Invariant(
            $"{Milliseconds:0.0} ms after {Second:0.0} s (compiling {Compiling:0.0}, collecting {Collecting:0.0})");
    }
}
