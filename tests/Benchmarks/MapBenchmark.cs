using System.Globalization;
using System.Numerics;
using Quellmarch.App;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Desktop;
using Quellmarch.Engine.Interface;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Presentation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Benchmarks;

/// <summary>
/// The player's waiting time for the rooms around the map: on the way from the title to the map, and when a room is opened. Each
/// run is a separate process, because players do this once after starting the game. Only processor time counts, since the rest of
/// the way consists of films with a fixed length.
/// </summary>
internal static class MapBenchmark
{
    private const string Way = "way", Rooms = "meanwhile the windows are made", Says = "map: ";
    private const int Runs = 4, StagesWon = 4, DrawnFrames = 10;
    private const double MostWork = 470, MostForOpening = 0.1; // in milliseconds, and as a share of the way

    private static readonly string[] buttons = ["hud/Bottom/Heroes", "hud/Bottom/Upgrades", "hud/Bottom/Store", "hud/Bottom/Achievements", "hud/Top/Planet"];

    public static void Run()
    {
        var runs = Enumerable.Range(0, Figures.Full(Runs)).Select(Start).ToList();
        // Anything else the machine does can only add to the work.
        var way = runs.Min(static run => run[Way]);
        Console.WriteLine(FormattableString.Invariant($"From Continue to a map that answers: {way:0} ms of work, {Figures.Judge("From Continue to the map", way, MostWork, " ms")}"));
        foreach (var what in runs[0].Keys.Where(static name => name != Way))
        {
            var slowest = runs.Min(run => run[what]);
            Console.WriteLine(FormattableString.Invariant($"  {what}: slowest frame {slowest:0} ms")
                + (what == Rooms ? "" : ", " + Figures.Judge($"Slowest frame when {what}", slowest / way, MostForOpening) + " of that"));
        }
    }

    /// <summary>Runs in the new process: from the title to the map, and from there into each room.</summary>
    /// <param name="first">The room to begin with, so that garbage collection doesn't always happen in the same one.</param>
    public static void GoToMap(int first)
    {
        GameLoop.Reset();
        Assets.OpenContent(GameFolders.Content);
        SpriteNames.Register();
        StoryFile.Register();
        InterfaceSkin.Use();
        using var window = new GameWindow("Map", 640, 400) { FixedFrames = true, ReadsInput = false };
        UndrawnPicture.Begin();
        Scenes.Load(LoadingSceneScript.MAIN_MENU_SCENE_NAME);
        WinSome(GameManager.GetInstance());
        FindSlowest(window, frames: 150);
        SceneObject.FindFirst<MainMenuSceneScript>()!.ShowMenu();
        FindSlowest(window, frames: 60);

        Click(Find("Title/Menu/Start"));
        var (work, bareSteps) = (0.0, new List<double>());
        while (!IsMapFree())
        {
            work += FindSlowest(window, frames: 1);
            bareSteps.Add(BareBattle.Step());
        }
        Tell(Way, work, BareBattle.GetSlowness(bareSteps));
        Tell(Rooms, FindSlowest(window, frames: 60), BareBattle.Slowness); // the player looks at the map
        foreach (var button in buttons.Skip(first).Concat(buttons.Take(first)))
        {
            FindSlowest(window, frames: 60);
            if (!Find(button).ActiveInScene) continue;
            Click(Find(button));
            Tell($"{button} opens", FindSlowest(window, frames: 200), BareBattle.Slowness);
            for (var tries = 0; !IsMapFree(); tries++)
            {
                if (tries == 5) throw new InvalidOperationException($"{button}: Escape doesn't lead back to the map.");
                InputFeed.Tap(Key.Escape);
                FindSlowest(window, frames: 150);
            }
        }
        GameLoop.Reset();
    }

    private static Dictionary<string, double> Start(int first) =>
        OtherProcess.Run(Says, "to-the-map", $"{first}").Select(static line => line.Split(": "))
            .ToDictionary(static parts => parts[0], static parts => double.Parse(parts[1], CultureInfo.InvariantCulture));

    private static void Tell(string what, double milliseconds, double slowness) =>
        Console.WriteLine(FormattableString.Invariant($"{Says}{what}: {milliseconds / slowness:0.0}"));

    private static void WinSome(GameManager game)
    {
        var stages = game.GetStagesManager();
        game.GetCurrentSavegame().MarkComicShown("IntroComic");
        for (var number = 1; number <= StagesWon; number++)
        {
            var stage = stages.GetCampaignDefinition().GetStageDefinitionByNumber(number);
            stages.CompleteStage(stage);
            stages.MarkStageCompletedAnimationAsShown(stage.stageId);
        }
    }

    private static bool IsMapFree() =>
        !LoadingSceneScript.IsChanging && LevelSelectionSceneScript.GetInstance() is LevelSelectionSceneScript { NoWindowOpen: true, panAndZoom.pans: true };

    /// <summary>In milliseconds. Drawing isn't counted, because without a graphics card it takes longer than everything else.</summary>
    private static double FindSlowest(GameWindow window, int frames)
    {
        var slowest = 0.0;
        for (var i = 0; i < frames; i++)
        {
            var start = ThreadClock.Milliseconds;
            GameLoop.Run(1);
            slowest = Math.Max(slowest, ThreadClock.Milliseconds - start);
            if (i % DrawnFrames != 0) continue;
            window.Show();
            Raylib_cs.Raylib.EndDrawing();
        }
        return slowest;
    }

    private static SceneObject Find(string path)
    {
        var slash = path.IndexOf('/');
        return SceneObject.Find(path[..slash])!.Child(path[(slash + 1)..])!;
    }

    private static void Click(SceneObject button)
    {
        var place = button.Transform.Matrix.Translation;
        InputFeed.Click(new Vector2(place.X, place.Y) + button.Get<RectTransform>()!.Area.Center);
    }
}
