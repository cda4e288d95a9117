using System.IO;
using Quellmarch.Battlefield;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Developer;

/// <summary>Makes scripted players of different skill play a stage without a window. Each of them has to reach the expected end.</summary>
public sealed class StageRun(string stage, ulong seed, TextWriter report)
{
    private const int FramesPerSecond = 60;
    private const int FramesPerMinute = 60 * FramesPerSecond;
    private const int MostFrames = 45 * FramesPerMinute; // losing without doing anything takes a long time

    /// <summary>This stage has to be won with every hero, by the first of its players.</summary>
    private const string ForAllHeroes = "outpost";

    /// <summary>With a window, it can save pictures under the names that it receives.</summary>
    public Action<string>? Keep { get; init; }

    public BattleRecorder? Recorder { get; init; }

    /// <summary>The player has won so many stages of the campaign, and owns what they pay. Null leaves it to the difficulty.</summary>
    public int? Victories { get; init; }

    /// <summary>On each difficulty, the player owns what somebody owns who reaches this stage for the first time.</summary>
    public bool HasUpgrades { get; init; }

    /// <summary>The player also clicks on enemies.</summary>
    public bool ClicksEnemies { get; init; }

    /// <summary>True if every result was as expected.</summary>
    public bool PlayAll()
    {
        var asExpected = true;
        foreach (var (player, difficulty) in StagePlayers.Of(stage)) asExpected &= Play(player, difficulty);
        if (stage != ForAllHeroes) return asExpected;
        foreach (var hero in GameManager.GetInstance().GetHeroesManager().GetHeroes())
        {
            report.WriteLine($"With {hero}:");
            asExpected &= Play(StagePlayers.WinnerOf(stage), GameDifficulty.Normal, hero);
        }
        return asExpected;
    }

    /// <summary>Only the first player plays, at a certain difficulty. Losing is only accepted at the highest one.</summary>
    public bool PlayWinner(GameDifficulty difficulty, bool isCareless = false) =>
        Play(StagePlayers.WinnerOf(stage), difficulty, isCareless: isCareless) || difficulty == GameDifficulty.Impossible;

    /// <summary>Reports what it costs the first player to give no orders for a while, from each moment of the battle on.</summary>
    public void PlayWatching(GameDifficulty difficulty) => new WatchedRun(() =>
    {
        Begin(difficulty, "");
        Scenes.Load(stage);
        GameLoop.Run(1);
        return StagePlayers.JoinWinner(stage);
    }).Run(report);

    /// <summary>Nobody plays for some minutes. False if the stage is won that way.</summary>
    public bool Neglect(GameDifficulty difficulty, int minutes) => Play(typeof(StageIdler), difficulty, mostFrames: minutes * FramesPerMinute);

    /// <summary>The player ignores the story, and does everything in that order.</summary>
    public bool PlayWayward(WaywardOrder order) => Play(order == WaywardOrder.Farthest ? typeof(FarthestFirst) : typeof(NearestFirst), GameDifficulty.Normal);

    private bool Play(Type kind, GameDifficulty difficulty, string hero = "", bool isCareless = false, int mostFrames = MostFrames)
    {
        var owned = Begin(difficulty, hero);
        using var record = new StoryRecord();
        Recorder?.Begin();
        Scenes.Load(stage);
        GameLoop.Run(1);
        var player = StagePlayers.Join(kind);
        player.IsCareless = isCareless;
        player.ClicksEnemies = ClicksEnemies;
        var scene = GameSceneScript.GetInstance();
        var press = new PressWatch();
        var (army, quiet, losses) = (new ArmyWatch(player.Notes), new QuietWatch(player.Notes, press), new LossWatch());
        var (ground, idle) = (new GroundWatch(player.Notes), new IdleWatch(player.Notes));
        var pictures = Keep == null ? null : new StagePictures(player.GetType().Name, Keep);
        var sum = new UnitSum();
        for (var frame = 0; scene.Outcome == null && frame < mostFrames; frame++)
        {
            GameLoop.Run(1);
            if (frame % FramesPerSecond == 0) sum.Add(UniqueGameObjects.GetWorld()!.GetAllUnits());
            army.Look();
            press.Look();
            quiet.Look();
            ground.Look();
            idle.Look();
            pictures?.Look();
            Recorder?.Listen();
        }
        quiet.End();
        ground.End();
        idle.End();
        army.Note("end");
        pictures?.KeepEnd();
        Recorder?.End($"{stage} {player.GetType().Name} {difficulty} {hero}".TrimEnd());

        var asExpected = player.IsExpected(scene.Outcome?.Successful);
        report.WriteLine($"{stage}, {player.GetType().Name}{(isCareless ? " without care" : "")}{(ClicksEnemies ? " with clicks" : "")}, {difficulty}, {owned}");
        foreach (var line in record.Lines) report.WriteLine(line);
        foreach (var note in player.Notes) report.WriteLine(note);
        report.WriteLine($"pressed every 10 s, from 0 to 8: {press.InDetail}");
        report.WriteLine($"sum of all units in every second: {sum}");
        var result = new StageResult(scene.Outcome?.Successful, StoryRecord.Clock, quiet.Quiet.Longest, quiet.Quiet.LongestBegan, losses.Soldiers,
            quiet.Idle.Longest, quiet.Idle.LongestBegan, press.Curve);
        report.WriteLine($"{result}{(asExpected ? "" : ", which is wrong")}");
        return asExpected;
    }

    /// <summary>Forgets the previous run. Returns what the player owns.</summary>
    private string Begin(GameDifficulty difficulty, string hero)
    {
        GameLoop.Reset(seed);
        var owned = OwnedByThen.Give(Victories ?? (HasUpgrades ? OwnedByThen.GetVictoriesBefore(stage) : OwnedByThen.GetVictories(stage, difficulty)));
        GameManager.GetInstance().GetCurrentSavegame().SetSelectedHero(hero != "" ? hero : HeroesConstants.HeroMarineKey);
        GameQuality.GameDifficulty = difficulty;
        return owned;
    }
}
