using System.IO;
using Quellmarch.Engine.Drawing;
using Quellmarch.Hud;
using Quellmarch.Menus;
using Quellmarch.Meta;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Developer;

/// <summary>
/// Plays like someone who has never played before. Starting from the title screen, it clicks its way into the first battle. There it only
/// does what a hint, a card or a marker shows, three seconds after seeing it. The next time, it checks that everything it has won is still
/// there.
/// </summary>
public sealed class Newcomer : Component
{
    private const string Stage = "stages_campaign_01", Memory = "won.txt";
    private const float Lateness = 3, LookAgain = 0.25f, MenuPause = 1, MostWondering = 15; // seconds
    private const float MostMinutes = 20;

    private readonly Queue<string> pictures = [];
    private string folder = "", goal = "";
    private TextWriter report = TextWriter.Null;
    private NewcomersEyes eyes = null!; // only set in a battle
    private float wondering, longestWondering;
    private int pictureNumber;

    /// <summary>True if it has won, or found all of its progress again.</summary>
    public bool IsContent { get; private set; }

    /// <summary>True when it has finished, successfully or not.</summary>
    public bool IsDone { get; private set; }

    /// <summary>While this is true, it doesn't do anything in a battle.</summary>
    public bool IsAway { get; set; }

    /// <summary>Starts at the title screen. What it remembers between two games is stored in the folder.</summary>
    public static Newcomer Join(string folder, TextWriter report)
    {
        var newcomer = new SceneObject("Newcomer").Add<Newcomer>();
        newcomer.Object.KeepAcrossScenes();
        (newcomer.folder, newcomer.report) = (folder, report);
        return newcomer;
    }

    /// <summary>The name of a picture that it would like to keep; null for none.</summary>
    public string? TakePicture() => pictures.TryDequeue(out var name) ? name : null;

    protected override void OnStart() => Work.Start(this, Play());

    private IEnumerator<Wait> Play()
    {
        var remembers = File.Exists(Path.Combine(folder, Memory));
        yield return Wait.For(Work.Start(this, GoToMap()));
        if (remembers)
        {
            IsContent = LookForProgress();
            yield return Wait.RealSeconds(MenuPause);
        }
        else
        {
            yield return Wait.For(Work.Start(this, GoToBattle()));
            yield return Wait.For(Work.Start(this, Fight()));
            yield return Wait.For(Work.Start(this, Leave()));
        }
        IsDone = true;
    }

    private IEnumerator<Wait> GoToMap()
    {
        while (Scenes.ActiveName != LoadingSceneScript.MAP_SCENE_NAME || LoadingSceneScript.IsChanging)
        {
            if (Scenes.ActiveName == LoadingSceneScript.MAIN_MENU_SCENE_NAME && Find("Title", "Menu/Start") is { Exists: true } start)
                InputFeed.Click(start.Transform.Position.ToVector2()); // also turns the pages of the comic that follows
            yield return Wait.RealSeconds(MenuPause);
        }
        yield return Wait.RealSeconds(2 * MenuPause);
        Keep("map");
        yield return Wait.RealSeconds(MenuPause);
    }

    private IEnumerator<Wait> GoToBattle()
    {
        var marker = SceneObject.FindFirst<PlanetViewImplScript>()!.GetStageButton(Stage)!;
        InputFeed.Click(SceneObject.FindFirst<Camera>()!.WorldToScreen(marker.Transform.Position.ToVector2()));
        yield return Wait.RealSeconds(2 * MenuPause);
        var cards = new List<DifficultySelectionButton>();
        SceneObject.FindFirst<DifficultySelectionView>()!.Object.GetAllInChildren(cards);
        Keep("difficulties");
        yield return Wait.RealSeconds(MenuPause);
        InputFeed.Click(cards.First(static card => card.Difficulty == GameDifficulty.Easy).Transform.Position.ToVector2());
        yield return Wait.RealSeconds(2 * MenuPause);
        Keep("briefing");
        yield return Wait.RealSeconds(MenuPause);
        InputFeed.Click(Find("briefing", "Window/Start")!.Transform.Position.ToVector2());
        while (TriggerLogic.Current == null || LoadingSceneScript.IsChanging)
        {
            var mayGoOn = SceneObject.FindFirst<StandaloneLoadingTransitionScript>() is { IsWaiting: true };
            yield return Wait.RealSeconds(MenuPause); // time to read the tip
            if (mayGoOn) InputFeed.Click(Vector2.Zero); // any click will do
        }
    }

    private IEnumerator<Wait> Fight()
    {
        eyes = new NewcomersEyes();
        var (before, since) = ("", Time.RealTime);
        while (GameSceneScript.GetInstance().Outcome == null && TriggerLogic.Current!.PlayedTime < MostMinutes * 60 && wondering < MostWondering)
        {
            if (IsAway)
            {
                yield return Wait.Frame;
                continue;
            }
            var sight = eyes.Look();
            HearOfGoal();
            if ((sight?.What ?? "") != before)
            {
                (before, since) = (sight?.What ?? "", Time.RealTime);
                if (sight != null) Keep(sight.What);
            }
            else if (sight != null && Time.RealTime - since >= Lateness)
            {
                yield return Wait.For(Work.Start(this, sight.Answer()));
                before = "";
            }
            Wonder(sight != null || eyes.IsBusy);
            yield return Wait.RealSeconds(LookAgain);
        }
        Tell(GameSceneScript.GetInstance().Outcome is not { } outcome ? "gives up" : outcome.Successful ? "has won" : "has lost");
        Tell($"wondered for {longestWondering:0} seconds at most");
        IsContent = GameSceneScript.GetInstance().Outcome is { Successful: true } && longestWondering <= MostWondering;
    }

    private IEnumerator<Wait> Leave()
    {
        yield return Wait.RealSeconds(3 * MenuPause);
        Keep("outcome");
        if (GameSceneScript.GetInstance().Outcome is not { Successful: true }) yield break;
        while (Scenes.ActiveName != LoadingSceneScript.MAP_SCENE_NAME)
        {
            yield return Wait.RealSeconds(MenuPause);
            if (!LoadingSceneScript.IsChanging && Find("MissionOutcomeView", "Victory/Buttons/Continue") is { Exists: true } on)
                InputFeed.Click(on.Transform.Position.ToVector2());
        }
        yield return Wait.RealSeconds(6 * MenuPause); // time for the road to grow
        Keep("road");
        File.WriteAllText(Path.Combine(folder, Memory), DescribeProgress());
        report.WriteLine(DescribeProgress());
        yield return Wait.RealSeconds(MenuPause);
    }

    private bool LookForProgress()
    {
        var (won, found) = (File.ReadAllText(Path.Combine(folder, Memory)), DescribeProgress());
        report.WriteLine($"After a restart: {found}");
        if (found != won) report.WriteLine($"That isn't what he had won: {won}");
        return found == won;
    }

    private static SceneObject? Find(string tree, string path)
    {
        var root = SceneObject.Find(tree);
        var found = root == null ? null : root.Child(path);
        return found != null && found.ActiveInScene ? found : null;
    }

    /// <summary>The progress as shown on the map.</summary>
    private static string DescribeProgress()
    {
        var dots = new List<ProgressionPoint>();
        SceneObject.FindAll(dots);
        var medal = SceneObject.FindFirst<PlanetViewImplScript>()!.GetStageButton(Stage)!.Indicator.difficultyIcon;
        var game = GameManager.GetInstance();
        var hero = game.GetHeroesManager().GetHeroData(game.GetHeroesManager().GetSelectedHeroKey());
        return $"medal {(medal.Object.ActiveInScene ? medal.sprite : "none")}, {game.GetCurrency().GetCurrencyValue(CurrencyType.Credits)} credits, " +
            $"hero of level {hero.level} with {hero.xp} points, a road of {dots.Count} steps";
    }

    private void HearOfGoal()
    {
        var current = ((TriggerLogicCampaign)TriggerLogic.Current!).MissionsManager.GetMainMission().GetCurrentObjective().Description;
        if (current == goal) return;
        goal = current;
        Keep($"goal {goal}");
    }

    private void Wonder(bool hasSomethingToDo)
    {
        wondering = hasSomethingToDo ? 0 : wondering + LookAgain;
        if (wondering == 5) Keep("nothing to do");
        longestWondering = Math.Max(longestWondering, wondering);
    }

    private void Keep(string seen)
    {
        Tell($"sees {seen}");
        pictures.Enqueue($"{++pictureNumber:00} {seen}.png");
    }

    private void Tell(string what) => report.WriteLine($"{(TriggerLogic.Current == null ? "     " : StoryRecord.Clock)} {what}");
}
