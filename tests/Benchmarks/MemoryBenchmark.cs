using System.Diagnostics;
using System.Globalization;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>How much of the graphics card's memory each stage and arena takes, and how long the player waits for it on the map.</summary>
internal static class MemoryBenchmark
{
    public const string Command = "visit";

    private const string Says = "visited: ";
    private const double MostMegabytes = 400, MostLeftBehind = 10;

    private static readonly string[] arenas = ["grumble", "clerk", "karst", "trials/insects/duel"];

    private static double Megabytes => Texture.OnCard.Sum(static texture => texture.BytesOnCard) / 1e6;

    public static void Run()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        StoryFile.Register();
        TestScenes.Register();
        var missing = arenas.Except(Scenes.Names).ToList();
        if (missing.Count > 0) throw new InvalidOperationException($"There is no {string.Join(", ", missing)}.");
        if (Figures.IsRehearsal) return; // drawing them takes long, and tests open them all
        var stages = Scenes.Names.Where(static name => name.StartsWith("Stage", StringComparison.Ordinal))
            .OrderBy(static name => name.Length).ThenBy(static name => name);
        var visited = OtherProcess.RunUndrawn(Says, [Command, .. stages, .. arenas]).ConvertAll(Visit.Parse);
        foreach (var (scene, megabytes, seconds, _) in visited)
            Console.WriteLine(FormattableString.Invariant($"{scene}: {megabytes:0} MB of textures; ready after {seconds:0.00} s"));
        var most = visited.MaxBy(static visit => visit.Megabytes);
        Console.WriteLine($"The most textures are in {most.Scene}: {Figures.Judge($"Textures of {most.Scene}", most.Megabytes, MostMegabytes, " MB")} MB");
        // After the first battle, everything that all scenes share has been loaded.
        var left = visited[^1].MegabytesOfMap - visited[0].MegabytesOfMap;
        Console.WriteLine(FormattableString.Invariant($"All of them leave {left:0} MB of textures behind on the map, ")
            + Figures.Judge("Textures that all scenes leave behind", left, MostLeftBehind, " MB"));
    }

    /// <summary>Runs in the new process: from the map to each of these scenes and back.</summary>
    public static void VisitAll(ReadOnlySpan<string> scenes)
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        TestScenes.Register();
        using var window = new GameWindow("Memory", 640, 400) { FixedFrames = true }; // films pass as fast as they can be drawn
        UndrawnPicture.Begin();
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        window.Run(Time.RealTime + 1);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal);
        foreach (var scene in scenes)
        {
            var clock = Stopwatch.StartNew();
            if (!LoadingSceneScript.LoadScene(scene)) throw new InvalidOperationException($"{scene} can't be opened.");
            do window.Run(Time.RealTime + 0.001);
            while (LoadingSceneScript.IsChanging && SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is not { IsWaiting: true });
            var seconds = clock.Elapsed.TotalSeconds;
            BringAll(window);
            var megabytes = Megabytes;

            while (LoadingSceneScript.IsChanging)
            {
                InputFeed.Tap(Key.Space);
                window.Run(Time.RealTime + 0.1);
            }
            LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
            while (LoadingSceneScript.IsChanging) window.Run(Time.RealTime + 0.1);
            BringAll(window);
            Console.WriteLine($"{Says}{new Visit(scene, megabytes, seconds, Megabytes)}");
        }
        GameLoop.Reset();
    }

    private static void BringAll(GameWindow window)
    {
        do window.Run(Time.RealTime + 0.5); // some are only asked for after a moment
        while (Texture.Expected.Count > 0);
    }
    private readonly record struct Visit(string Scene, double Megabytes, double Seconds, double MegabytesOfMap)
    {
        /// <summary>Reads what <see cref="ToString"/> wrote.</summary>
        public static Visit Parse(string text)
        {
            var parts = text.Split(' ');
            return new Visit(parts[0], Read(parts[1]), Read(parts[2]), Read(parts[3]));

            static double Read(string number) => double.Parse(number, CultureInfo.InvariantCulture);
        }

        public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Scene} {Megabytes} {Seconds} {MegabytesOfMap}");
    }
}
