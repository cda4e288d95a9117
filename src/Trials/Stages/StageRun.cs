using System.IO;
using Quellmarch.Engine;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Makes scripted players of different skill play a stage without a window. Each of them has to reach the expected end.</summary>
public static class StageRun
{
    private const int FramesPerMinute = 60 * 60;
    private const int MostFrames = 45 * FramesPerMinute; // losing without doing anything takes a long time

    /// <summary>The stages that have scripted players.</summary>
    public static IEnumerable<string> Stages => StagePlayers.Stages;

    /// <summary>This stage has to be won with every hero, by the first of its players.</summary>
    private const string ForAllHeroes = "outpost";

    /// <summary>Adds a player that wins this stage.</summary>
    internal static StagePlayer JoinWinner(string stage) => Join(StagePlayers.WinnerOf(stage));

    /// <summary>True if every result was as expected. With a window, pictures can be saved under the names that are passed on.</summary>
    public static bool Run(string stage, ulong seed, TextWriter report, Action<string>? keep = null, BattleRecorder? recorder = null)
    {
        var asExpected = true;
        foreach (var (player, difficulty) in StagePlayers.Of(stage)) asExpected &= Play(stage, seed, player, difficulty, report, keep, recorder);
        if (stage != ForAllHeroes) return asExpected;
        var game = GameManager.GetInstance();
        foreach (var hero in game.GetHeroesManager().GetHeroes())
        {
            game.GetCurrentSavegame().SetSelectedHero(hero);
            report.WriteLine($"With {hero}:");
            asExpected &= Play(stage, seed, StagePlayers.WinnerOf(stage), GameDifficulty.Normal, report, keep, recorder, hero);
        }
        return asExpected;
    }

    /// <summary>Makes only the first player play a stage at a certain difficulty. Losing is only accepted at the highest one.</summary>
    public static bool Run(string stage, ulong seed, GameDifficulty difficulty, TextWriter report, Action<string>? keep = null,
        BattleRecorder? recorder = null) =>
        Play(stage, seed, StagePlayers.WinnerOf(stage), difficulty, report, keep, recorder) || difficulty == GameDifficulty.Impossible;

    /// <summary>Runs a stage for some minutes while no one plays. False if the stage is won that way.</summary>
    public static bool Neglect(string stage, ulong seed, GameDifficulty difficulty, int minutes, TextWriter report, Action<string>? keep,
        BattleRecorder? recorder = null) =>
        Play(stage, seed, typeof(StageIdler), difficulty, report, keep, recorder, mostFrames: minutes * FramesPerMinute);

    private static bool Play(string stage, ulong seed, Type kind, GameDifficulty difficulty, TextWriter report, Action<string>? keep,
        BattleRecorder? recorder, string hero = "", int mostFrames = MostFrames)
    {
        GameLoop.Reset(seed);
        GameQuality.GameDifficulty = difficulty;
        using var record = new StoryRecord();
        recorder?.Begin();
        Scenes.Load(stage);
        GameLoop.Run(1);
        var player = Join(kind);
        var scene = GameSceneScript.GetInstance();
        var (army, quiet) = (new ArmyWatch(player.Notes), new QuietWatch(player.Notes));
        var pictures = keep == null ? null : new StagePictures(player.GetType().Name, keep);
        for (var frame = 0; scene.Outcome == null && frame < mostFrames; frame++)
        {
            GameLoop.Run(1);
            army.Look();
            quiet.Look();
            pictures?.Look();
            recorder?.Listen();
        }
        quiet.End();
        army.Note("end");
        pictures?.KeepEnd();
        recorder?.End($"{stage} {player.GetType().Name} {difficulty} {hero}".TrimEnd());

        var asExpected = scene.Outcome == null ? player.MayGoOn : scene.Outcome.Successful == player.Wins;
        var end = scene.Outcome == null ? "no end" : scene.Outcome.Successful ? "victory" : "defeat";
        report.WriteLine($"{stage}, {player.GetType().Name}, {difficulty}");
        foreach (var line in record.Lines) report.WriteLine(line);
        foreach (var note in player.Notes) report.WriteLine(note);
        report.WriteLine($"{StoryRecord.Clock} {end}{(asExpected ? "" : ", which is wrong")}");
        return asExpected;
    }

    private static StagePlayer Join(Type player) => (StagePlayer)new SceneObject("Player of the stage").Add(player);
}
