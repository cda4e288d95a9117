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

    private static readonly Dictionary<string, (Func<SceneObject, StagePlayer> Join, GameDifficulty Difficulty)[]> Players = new()
    {
        ["Minigame1"] =
        [
            (static o => o.Add<Minigame1Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame1Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame1Vanguard>(), GameDifficulty.Normal),
        ],
        ["Minigame2"] =
        [
            (static o => o.Add<Minigame2Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame2Gatekeeper>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame2Onlooker>(), GameDifficulty.Normal),
        ],
        ["Mode05"] =
        [
            (static o => o.Add<Mode05Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Mode05Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Mode05Sleeper>(), GameDifficulty.Normal),
        ],
        ["Minigame7"] =
        [
            (static o => o.Add<Minigame7Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame7Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame7Hasty>(), GameDifficulty.Normal),
        ],
        ["Minigame6"] = [(static o => o.Add<Minigame6Winner>(), GameDifficulty.Normal), (static o => o.Add<Minigame6Forerunner>(), GameDifficulty.Normal)],
        ["Minigame10"] = [(static o => o.Add<Minigame10Winner>(), GameDifficulty.Normal), (static o => o.Add<Minigame10Runner>(), GameDifficulty.Normal)],
        ["Minigame12"] =
        [
            (static o => o.Add<Minigame12Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame12Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame12Drillmaster>(), GameDifficulty.Normal),
        ],
        ["Minigame8"] =
        [
            (static o => o.Add<Minigame8Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame8Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame8Optimist>(), GameDifficulty.Normal),
        ],
        ["Minigame9"] =
        [
            (static o => o.Add<Minigame9Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame9Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame9Gateman>(), GameDifficulty.Normal),
        ],
        ["Minigame11"] =
        [
            (static o => o.Add<Minigame11Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame11Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame11Emigrant>(), GameDifficulty.Normal),
        ],
        ["Minigame3"] =
        [
            (static o => o.Add<Minigame3Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame3Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame3Goalkeeper>(), GameDifficulty.Normal),
        ],
        ["Minigame4"] =
        [
            (static o => o.Add<Minigame4Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame4Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame4Scout>(), GameDifficulty.Normal),
        ],
        ["Minigame5"] =
        [
            (static o => o.Add<Minigame5Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame5Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame5Visitor>(), GameDifficulty.Normal),
        ],
        ["Minigame13"] = [(static o => o.Add<Minigame13Winner>(), GameDifficulty.Normal), (static o => o.Add<Minigame13Tourist>(), GameDifficulty.Normal)],
        ["Minigame14"] = [(static o => o.Add<Minigame14Winner>(), GameDifficulty.Normal), (static o => o.Add<Minigame14Sleeper>(), GameDifficulty.Normal)],
        ["Minigame19"] =
        [
            (static o => o.Add<Minigame19Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame19Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame19Doorkeeper>(), GameDifficulty.Normal),
        ],
        ["Minigame15"] =
        [
            (static o => o.Add<Minigame15Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame15Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame15Deserter>(), GameDifficulty.Normal),
        ],
        ["Minigame16"] =
        [
            (static o => o.Add<Minigame16Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame16Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame16Commuter>(), GameDifficulty.Normal),
        ],
        ["Mode03"] = [(static o => o.Add<Mode3Winner>(), GameDifficulty.Normal), (static o => o.Add<Mode3Pauper>(), GameDifficulty.Normal)],
        ["Mode06"] = [(static o => o.Add<Mode06Winner>(), GameDifficulty.Normal), (static o => o.Add<Mode06Hurrier>(), GameDifficulty.Normal)],
        ["Mode04"] = [(static o => o.Add<Mode4Winner>(), GameDifficulty.Normal), (static o => o.Add<Mode4Doorkeepers>(), GameDifficulty.Normal)],
        ["Minigame17"] =
        [
            (static o => o.Add<Minigame17Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame17Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame17Patron>(), GameDifficulty.Normal),
        ],
        ["Mode02"] = [(static o => o.Add<Mode02Winner>(), GameDifficulty.Normal), (static o => o.Add<Mode02Loner>(), GameDifficulty.Normal)],
        ["Mode01"] = [(static o => o.Add<Mode01Winner>(), GameDifficulty.Normal), (static o => o.Add<Mode01Sunbather>(), GameDifficulty.Normal)],
        ["Minigame20"] =
        [
            (static o => o.Add<Minigame20Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame20Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame20Icebreaker>(), GameDifficulty.Normal),
        ],
        ["Minigame21"] =
        [
            (static o => o.Add<Minigame21Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame21Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame21Hiker>(), GameDifficulty.Normal),
        ],
        ["Minigame18"] =
        [
            (static o => o.Add<Minigame18Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Minigame18Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Minigame18Bather>(), GameDifficulty.Normal),
        ],
        ["outpost"] =
        [
            (static o => o.Add<OutpostWinner>(), GameDifficulty.Normal),
            (static o => o.Add<OutpostOnlooker>(), GameDifficulty.Normal),
            (static o => o.Add<OutpostDaredevil>(), GameDifficulty.Normal),
        ],
        ["Stage1"] =
        [
            (static o => o.Add<Stage1Unlucky>(), GameDifficulty.Normal),
            (static o => o.Add<Stage1Patient>(), GameDifficulty.Impossible),
            (static o => o.Add<Stage1Quitter>(), GameDifficulty.Normal),
        ],
        ["Stage2"] =
        [
            (static o => o.Add<Stage2Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage2Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage2Deserter>(), GameDifficulty.Normal),
        ],
        ["Stage3"] =
        [
            (static o => o.Add<Stage3Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage3Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage3Merchant>(), GameDifficulty.Normal),
        ],
        ["Stage4"] = [(static o => o.Add<Stage4Winner>(), GameDifficulty.Normal), (static o => o.Add<Stage4Homesick>(), GameDifficulty.Normal)],
        ["Stage5"] = [(static o => o.Add<Stage5Winner>(), GameDifficulty.Normal), (static o => o.Add<Stage5Homesick>(), GameDifficulty.Normal)],
        ["Stage6"] = [(static o => o.Add<Stage6Winner>(), GameDifficulty.Normal), (static o => o.Add<Stage6Impatient>(), GameDifficulty.Normal)],
        ["Stage7"] =
        [
            (static o => o.Add<Stage7Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage7Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage7Onlooker>(), GameDifficulty.Normal),
            (static o => o.Add<Stage7Careless>(), GameDifficulty.Normal),
        ],
        ["Stage8"] = [(static o => o.Add<Stage8Winner>(), GameDifficulty.Normal), (static o => o.Add<Stage8Homebody>(), GameDifficulty.Normal)],
        ["Stage9"] = [(static o => o.Add<Stage9Winner>(), GameDifficulty.Normal), (static o => o.Add<Stage9Tourist>(), GameDifficulty.Normal)],
        ["Stage10"] =
        [
            (static o => o.Add<Stage10Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage10Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage10Loiterer>(), GameDifficulty.Normal),
        ],
        ["Stage11"] =
        [
            (static o => o.Add<Stage11Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage11Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage11Hasty>(), GameDifficulty.Normal),
        ],
        ["Stage12"] =
        [
            (static o => o.Add<Stage12Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage12Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage12Explorer>(), GameDifficulty.Normal),
        ],
        ["Stage13"] =
        [
            (static o => o.Add<Stage13Southerner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage13Southerner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage13Northerner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage13Dreamer>(), GameDifficulty.Normal),
        ],
        ["Stage14"] =
        [
            (static o => o.Add<Stage14Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage14Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage14Plaintiff>(), GameDifficulty.Normal),
        ],
        ["Stage15"] =
        [
            (static o => o.Add<Stage15Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage15Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage15Careless>(), GameDifficulty.Normal),
        ],
        ["Stage16"] =
        [
            (static o => o.Add<Stage16Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage16Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage16Onlooker>(), GameDifficulty.Normal),
        ],
        ["Stage17"] =
        [
            (static o => o.Add<Stage17Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage17Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage17Republican>(), GameDifficulty.Normal),
        ],
        ["Stage18"] =
        [
            (static o => o.Add<Stage18Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage18Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage18Sleepwalker>(), GameDifficulty.Normal),
        ],
        ["Stage19"] =
        [
            (static o => o.Add<Stage19Southerner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage19Southerner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage19Optimist>(), GameDifficulty.Normal),
        ],
        ["Stage20"] =
        [
            (static o => o.Add<Stage20Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage20Winner>(), GameDifficulty.Easy),
            (static o => o.Add<Stage20Doorman>(), GameDifficulty.Normal),
        ],
        ["Stage21"] =
        [
            (static o => o.Add<Stage21Winner>(), GameDifficulty.Normal),
            (static o => o.Add<Stage21Winner>(), GameDifficulty.Easy),
            (static o => o.Add<KarstOnlooker>(), GameDifficulty.Normal),
        ],
        ["grumble"] =
        [
            (static o => o.Add<GrumbleWinner>(), GameDifficulty.Normal),
            (static o => o.Add<GrumbleWinner>(), GameDifficulty.Easy),
            (static o => o.Add<GrumbleBeginner>(), GameDifficulty.Normal),
            (static o => o.Add<GrumbleOnlooker>(), GameDifficulty.Normal),
        ],
        ["clerk"] =
        [
            (static o => o.Add<ClerkWinner>(), GameDifficulty.Normal),
            (static o => o.Add<ClerkWinner>(), GameDifficulty.Easy),
            (static o => o.Add<ClerkOnlooker>(), GameDifficulty.Normal),
        ],
        ["karst"] =
        [
            (static o => o.Add<KarstWinner>(), GameDifficulty.Normal),
            (static o => o.Add<KarstWinner>(), GameDifficulty.Easy),
            (static o => o.Add<KarstOnlooker>(), GameDifficulty.Normal),
        ],
    };

    /// <summary>The stages that have scripted players.</summary>
    public static IEnumerable<string> Stages => Players.Keys;

    /// <summary>This stage has to be won with every hero, by the first of its players.</summary>
    private const string ForAllHeroes = "outpost";

    /// <summary>Adds a player that wins this stage.</summary>
    internal static StagePlayer JoinWinner(string stage) => Players[stage][0].Join(new SceneObject("Player of the stage"));

    /// <summary>True if every result was as expected. With a window, pictures can be saved under the names that are passed on.</summary>
    public static bool Run(string stage, ulong seed, TextWriter report, Action<string>? keep = null, BattleRecorder? recorder = null)
    {
        var asExpected = true;
        foreach (var (join, difficulty) in Players[stage]) asExpected &= Play(stage, seed, join, difficulty, report, keep, recorder);
        if (stage != ForAllHeroes) return asExpected;
        var game = GameManager.GetInstance();
        foreach (var hero in game.GetHeroesManager().GetHeroes())
        {
            game.GetCurrentSavegame().SetSelectedHero(hero);
            report.WriteLine($"With {hero}:");
            asExpected &= Play(stage, seed, Players[stage][0].Join, Players[stage][0].Difficulty, report, keep, recorder, hero);
        }
        return asExpected;
    }

    /// <summary>Makes only the first player play a stage at a certain difficulty. Losing is only accepted at the highest one.</summary>
    public static bool Run(string stage, ulong seed, GameDifficulty difficulty, TextWriter report, Action<string>? keep = null,
        BattleRecorder? recorder = null) =>
        Play(stage, seed, Players[stage][0].Join, difficulty, report, keep, recorder) || difficulty == GameDifficulty.Impossible;

    /// <summary>Runs a stage for some minutes while no one plays. False if the stage is won that way.</summary>
    public static bool Neglect(string stage, ulong seed, GameDifficulty difficulty, int minutes, TextWriter report, Action<string>? keep,
        BattleRecorder? recorder = null) =>
        Play(stage, seed, static o => o.Add<StageIdler>(), difficulty, report, keep, recorder, mostFrames: minutes * FramesPerMinute);

    private static bool Play(string stage, ulong seed, Func<SceneObject, StagePlayer> join, GameDifficulty difficulty, TextWriter report, Action<string>? keep,
        BattleRecorder? recorder, string hero = "", int mostFrames = MostFrames)
    {
        GameLoop.Reset(seed);
        GameQuality.GameDifficulty = difficulty;
        using var record = new StoryRecord();
        recorder?.Begin();
        Scenes.Load(stage);
        GameLoop.Run(1);
        var player = join(new SceneObject("Player of the stage"));
        var scene = GameSceneScript.GetInstance();
        var (army, quiet, ground) = (new ArmyWatch(player.Notes), new QuietWatch(player.Notes), new GroundWatch(player.Notes));
        var pictures = keep == null ? null : new StagePictures(player.GetType().Name, keep);
        for (var frame = 0; scene.Outcome == null && frame < mostFrames; frame++)
        {
            GameLoop.Run(1);
            army.Look();
            quiet.Look();
            ground.Look();
            pictures?.Look();
            recorder?.Listen();
        }
        quiet.End();
        ground.End();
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
}
