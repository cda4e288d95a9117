using System.Diagnostics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Drawing;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>What each stage and arena takes of the graphics card's memory, and how long the player waits for it on the map.</summary>
internal static class MemoryBenchmark
{
    private const int MostMegabytes = 400;

    private static readonly string[] arenas = ["grumble", "clerk", "karst", "duel"];

    public static void Run()
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        Quellmarch.Developer.TestScenes.Register();
        using var window = new GameWindow("Memory", 640, 400);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        window.Run(Time.RealTime + 1);
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal);
        var only = Environment.GetEnvironmentVariable("ONLY");
        foreach (var scene in only != null ? only.Split(',') : [.. Scenes.Names.Where(static name => name.StartsWith("Stage", StringComparison.Ordinal)).Order(), .. arenas])
        {
            var clock = Stopwatch.StartNew();
            LoadingSceneScript.LoadScene(scene);
            do window.Run(Time.RealTime + 0.001);
            while (LoadingSceneScript.IsChanging && SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is not { IsWaiting: true });
            var seconds = clock.Elapsed.TotalSeconds;
            while (Texture.Expected.Count > 0) window.Run(Time.RealTime + 0.001);
            var megabytes = Texture.OnCard.Sum(static texture => texture.BytesOnCard) / 1e6;
            Console.WriteLine(FormattableString.Invariant($"{scene}: {megabytes:0} MB of textures, {Figures.Verdict(megabytes <= MostMegabytes)} {MostMegabytes}; ready after {seconds:0.00} s"));
            if (only != null || true)
                foreach (var texture in Texture.OnCard.OrderByDescending(static texture => texture.BytesOnCard).Where(t => t.BytesOnCard > 500000))
                    Console.WriteLine(FormattableString.Invariant($"      {texture.BytesOnCard / 1e6,6:0.0} {texture}{(texture.Shrinks ? "" : " plain")}"));
            while (LoadingSceneScript.IsChanging)
            {
                InputFeed.Tap(Key.Space);
                window.Run(Time.RealTime + 0.1);
            }
            window.Run(Time.RealTime + 0.2);
            LoadingSceneScript.LoadScene(LoadingSceneScript.MAP_SCENE_NAME);
            while (LoadingSceneScript.IsChanging) window.Run(Time.RealTime + 0.1);
        }
        GameLoop.Reset();
    }
}
