using System.Globalization;
using System.Runtime;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Program;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The first two minutes of a battle, right after the game was started, for someone who presses the key as soon as it is offered.
/// Everything happens there for the first time, and none of it may hold up a frame. Each battle has a process of its own. A frame's
/// time is all the processor time of its thread, except for what drawing in software adds: see <see cref="UndrawnPicture"/>.
/// </summary>
internal static class FirstMinutesBenchmark
{
    public const string Command = "first-minutes";

    private const string Says = "slowest frame: ";
    private const int Frames = 2 * 60 * 60;
    private const int SecondsOfTitle = 3, SecondsOfMap = 3; // nobody gets through both sooner

    /// <summary>One against each faction.</summary>
    private static readonly string[] battles = ["Stage1", "Stage11", "Stage18"];

    public static void Run()
    {
        foreach (var battle in battles.Take(Figures.Full(battles.Length)))
        {
            var (slowest, told) = Start(battle);
            // Anything else the machine does can only add to a time.
            for (var turn = 1; turn < Figures.Turns && slowest > StageBenchmark.Unfelt; turn++)
                if (Start(battle) is var again && again.Slowest < slowest) (slowest, told) = again;
            Console.WriteLine($"The first minutes of {battle}: slowest frame {told}; {Figures.Judge($"Slowest frame, first minutes of {battle}", slowest, StageBenchmark.Unfelt, " ms")}");
        }
    }

    /// <summary>Runs in the new process.</summary>
    public static void Play(string battle, int frames)
    {
        Log.ErrorsAreFatal = true; // a battle without its pictures would be fast
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        using var window = new GameWindow("First minutes", 1280, 800) { ReadsInput = false };
        UndrawnPicture.Begin();
        Scenes.LoadOverFrames(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        window.Run(Time.RealTime + SecondsOfTitle);
        CompilingAhead.CompileAll(); // a player's machine does this meanwhile
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        window.Run(Time.RealTime + SecondsOfMap);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal);
        LoadingSceneScript.LoadScene(battle);
        while (SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is not { IsWaiting: true }) window.Run(Time.RealTime + 0.001);

        StagePlayers.JoinWinner(battle); // behind the curtain, because finding him isn't part of the game
        var all = new List<Frame>(frames);
        do
        {
            InputFeed.Tap(Key.Space);
            all.Clear();
            all.Add(Measure(window, 0));
        } while (Picture.Curtain != null);
        Raylib_cs.Raylib.SetTargetFPS(0); // without breaks between the frames
        while (all.Count < frames) all.Add(Measure(window, all.Count));

        all.Sort(static (a, b) => a.Milliseconds.CompareTo(b.Milliseconds));
        var slowest = all[^1] with { Milliseconds = all[^1].Milliseconds / BareBattle.Slowness };
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{Says}{slowest}, median {all[all.Count / 2].Milliseconds:0.00} ms"));
        GameLoop.Reset();
    }

    private static (double Slowest, string Told) Start(string battle)
    {
        var told = OtherProcess.RunUndrawn(Says, Command, battle, Figures.Full(Frames, 60).ToString(CultureInfo.InvariantCulture))[0];
        return (double.Parse(told.Split(' ')[0], CultureInfo.InvariantCulture), told);
    }

    private static Frame Measure(GameWindow window, int number)
    {
        var (start, compiling, collecting) = (ThreadClock.Milliseconds, JitInfo.GetCompilationTime(currentThread: true), GC.GetTotalPauseDuration());
        window.DrawFrame(FrameClock.Standard);
        var frame = new Frame(ThreadClock.Milliseconds - start, number * FrameClock.Standard,
            JitInfo.GetCompilationTime(currentThread: true) - compiling, GC.GetTotalPauseDuration() - collecting);
        Raylib_cs.Raylib.EndDrawing(); // not timed: it copies the picture or waits for the screen
        return frame;
    }

    private readonly record struct Frame(double Milliseconds, double Second, TimeSpan Compiling, TimeSpan Collecting)
    {
        public override string ToString() => string.Create(CultureInfo.InvariantCulture,
            $"{Milliseconds:0.0} ms after {Second:0.0} s (compiling {Compiling.TotalMilliseconds:0.0}, collecting {Collecting.TotalMilliseconds:0.0})");
    }
}
