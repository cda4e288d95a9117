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
        // The first start loads the files into memory and makes whatever is missing, so it is never the fastest.
        var (empty, title) = Figures.InTurns(static () => (FirstPictureOf(TestScenes.Empty), FirstPictureOf(LoadingSceneScript.MAIN_MENU_SCENE_NAME)));
        Tell("The title after an empty window", title - empty, LongestTitle);
        var heaviest = FindHeaviestHero();
        var (marine, most) = Figures.InTurns(() => (EnterBattle(HeroesConstants.HeroMarineKey), Figures.IsRehearsal ? 0 : EnterBattle(heaviest)));
        Tell("From the briefing to a battle that waits for a key", marine, LongestBattle);
        Tell($"The same with {heaviest}, whose pictures are the largest", most, LongestBattle * MostForHero);
    }

    private static void Tell(string what, double seconds, double longest) => Console.WriteLine(
        string.Create(CultureInfo.InvariantCulture, $"{what}: {seconds:0.00} s, {Figures.Judge(what, seconds, longest, " s")} s"));

    private static double FirstPictureOf(string scene)
    {
        string[] wanted = scene == TestScenes.Empty ? ["--scene", scene] : [];
        var game = Path.Combine(AppContext.BaseDirectory, "Quellmarch.dll");
        using var program = Process.Start(new ProcessStartInfo("dotnet", [game, .. wanted, "--first-picture", scene]) { RedirectStandardOutput = true })!;
        var text = program.StandardOutput.ReadToEnd();
        program.WaitForExit();
        var line = text.Split('\n').First(static line => line.StartsWith(FirstPicture.Says, StringComparison.Ordinal));
        return double.Parse(line[FirstPicture.Says.Length..].Split(' ')[0], CultureInfo.InvariantCulture);
    }

    private static string FindHeaviestHero() => GameManager.GetInstance().GetHeroesManager().GetHeroes().MaxBy(static key =>
    {
        var sheet = $"figures_hero_{key["hero_".Length..].Replace("dr_dirad", "drdirad")}-hd.pixels";
        var file = new FileInfo(Path.Combine(GameFolders.Packs, AssetBundlesNames.IngameAssetsBundle, sheet));
        return file.Exists ? file.Length : 0;
    })!;

    private static double EnterBattle(string hero)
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
        var seconds = player.Waited.Elapsed.TotalSeconds;
        GameLoop.Reset();
        return seconds;
    }
}

/// <summary>Opens the first briefing and starts the stage without reading it.</summary>
public sealed class HurriedPlayer : Component
{
    private const double SecondsOnMap = 3;

    public string hero = "";

    public Stopwatch Waited { get; } = new();

    protected override void OnFrame()
    {
        if (!Waited.IsRunning && Time.RealTime > SecondsOnMap && SceneObject.FindFirst<BriefingViewScript>() is BriefingViewScript briefing)
        {
            GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(hero);
            GameManager.GetInstance().GetCurrentSavegame().SetSelectedDifficulty(GameDifficulty.Normal); // otherwise the briefing asks for it first
            briefing.Open("Stage1", "stages_campaign_01");
            Waited.Start();
            briefing.StartLevel();
        }
        var view = SceneObject.FindFirst<StandaloneLoadingTransitionScript>();
        if (!Waited.IsRunning || view == null || !view.IsWaiting) return;
        Waited.Stop();
        GameLoop.RequestQuit();
    }
}
