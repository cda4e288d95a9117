using System.Diagnostics;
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
    private const double MostMegabytes = 400, MostLeftBehind = 10;

    private static readonly string[] arenas = ["grumble", "clerk", "karst", "trials/insects/duel"];

    private static double Megabytes => Texture.OnCard.Sum(static texture => texture.BytesOnCard) / 1e6;

    public static void Run()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        TestScenes.Register();
        var missing = arenas.Except(Scenes.Names).ToList();
        if (missing.Count > 0) throw new InvalidOperationException($"There is no {string.Join(", ", missing)}.");
        if (Figures.IsRehearsal) return; // drawing them takes long, and tests open them all
        using var window = new GameWindow("Memory", 640, 400);
        UndrawnPicture.Begin();
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        window.Run(Time.RealTime + 1);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal);
        var stages = Scenes.Names.Where(static name => name.StartsWith("Stage", StringComparison.Ordinal))
            .OrderBy(static name => name.Length).ThenBy(static name => name);
        var most = (Megabytes: 0.0, Scene: "");
        double? map = null; // measured after the first battle, when everything that all scenes share has been loaded
        foreach (var scene in stages.Concat(arenas))
        {
            var clock = Stopwatch.StartNew();
            if (!LoadingSceneScript.LoadScene(scene)) throw new InvalidOperationException($"{scene} can't be opened.");
            do window.Run(Time.RealTime + 0.001);
            while (LoadingSceneScript.IsChanging && SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is not { IsWaiting: true });
            var seconds = clock.Elapsed.TotalSeconds;
            BringAll(window);
            if (Megabytes > most.Megabytes) most = (Megabytes, scene);
            Console.WriteLine(FormattableString.Invariant(
                $"{scene}: {Megabytes:0} MB of textures; ready after {seconds:0.00} s"));

            while (LoadingSceneScript.IsChanging)
            {
                InputFeed.Tap(Key.Space);
                window.Run(Time.RealTime + 0.1);
            }
            LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
            while (LoadingSceneScript.IsChanging) window.Run(Time.RealTime + 0.1);
            BringAll(window);
            map ??= Megabytes;
        }
        Console.WriteLine($"The most textures are in {most.Scene}: {Figures.Judge($"Textures of {most.Scene}", most.Megabytes, MostMegabytes, " MB")} MB");
        var left = Megabytes - map!.Value;
        Console.WriteLine(FormattableString.Invariant($"All of them leave {left:0} MB of textures behind on the map, {Figures.Judge("Textures that all scenes leave behind", left, MostLeftBehind, " MB")}"));
        GameLoop.Reset();
    }

    private static void BringAll(GameWindow window)
    {
        do window.Run(Time.RealTime + 0.1);
        while (Texture.Expected.Count > 0);
    }
}
