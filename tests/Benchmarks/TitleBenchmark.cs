using System.Diagnostics;
using System.Globalization;
using Quellmarch.Developer;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Foundation;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>How long the player waits: from the start of the game to its title, and from the briefing to a battle that is ready.</summary>
internal static class TitleBenchmark
{
    private const double LongestTitle = 1.5, LongestBattle = 2, MostForHero = 1.2;

    public static void Run()
    {
        FirstPictureOf(LoadingSceneScript.MAIN_MENU_SCENE_NAME); // loads the files into memory and makes whatever is missing
        Tell("The title after an empty window", static () => FirstPictureOf(LoadingSceneScript.MAIN_MENU_SCENE_NAME) - FirstPictureOf(TestScenes.Empty), LongestTitle);
        Tell("From the briefing to a battle that waits for a key", static () => EnterBattle(HeroesConstants.HeroMarineKey), LongestBattle);
        if (Figures.IsRehearsal) return;
        var heaviest = FindHeaviestHero();
        Tell($"The same with {heaviest}, whose pictures are the largest", () => EnterBattle(heaviest), LongestBattle * MostForHero);
    }

    private static void Tell(string what, Func<ProcessorTime> measure, double longest)
    {
        var seconds = Figures.Median(Enumerable.Range(0, Figures.Turns).Select(_ => measure().Wait / BareBattle.Slowness));
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{what}: {seconds:0.00} s, {Figures.Judge(what, seconds, longest, " s")} s"));
    }

    private static ProcessorTime FirstPictureOf(string scene)
    {
        string[] wanted = scene == TestScenes.Empty ? ["--scene", scene] : [];
        var game = Path.Combine(AppContext.BaseDirectory, "Quellmarch.dll");
        var line = OtherProcess.Run(FirstPicture.Says, new ProcessStartInfo("dotnet", [game, .. wanted, "--first-picture", scene]))[0];
        return ProcessorTime.Parse(line[(line.IndexOf(';') + 2)..]);
    }

    private static string FindHeaviestHero() => GameManager.GetInstance().GetHeroesManager().GetHeroes().MaxBy(static key =>
    {
        var sheet = $"figures_hero_{key["hero_".Length..].Replace("dr_dirad", "drdirad")}-hd.pixels";
        var file = new FileInfo(Path.Combine(GameFolders.Packs, AssetBundlesNames.IngameAssetsBundle, sheet));
        return file.Exists ? file.Length : 0;
    })!;

    private static ProcessorTime EnterBattle(string hero)
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        using var window = new GameWindow("Briefing", 1280, 800);
        Scenes.Load(LoadingSceneScript.MAP_SCENE_NAME);
        var player = new SceneObject("Somebody in a hurry").Add<HurriedPlayer>(); // stages look for their own "Player"
        player.Object.KeepAcrossScenes();
        player.hero = hero;
        window.Run();
        GameLoop.Reset();
        return player.Waited;
    }
}

/// <summary>Opens the first briefing and starts the stage without reading it.</summary>
public sealed class HurriedPlayer : Component
{
    private const double SecondsOnMap = 3;

    public string hero = "";

    private ProcessorTime? start;

    public ProcessorTime Waited { get; private set; }

    protected override void OnFrame()
    {
        if (start == null && Time.RealTime > SecondsOnMap && SceneObject.FindFirst<BriefingViewScript>() is BriefingViewScript briefing)
        {
            GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(hero);
            GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal); // otherwise the briefing asks for it first
            briefing.Open("Stage1", "stages_campaign_01");
            start = ProcessorTime.Now;
            briefing.StartLevel();
        }
        var view = SceneObject.FindFirst<StandaloneLoadingTransitionScript>();
        if (start == null || view == null || !view.IsWaiting) return;
        Waited = ProcessorTime.Now - start.Value;
        GameLoop.RequestQuit();
    }
}
