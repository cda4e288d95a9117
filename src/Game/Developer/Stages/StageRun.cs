using System.IO;
using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Developer;

/// <summary>Lets players of different skill play a stage without a window. Each has to come to the end that he deserves.</summary>
public static class StageRun
{
    private const int MostFrames = 20 * 60 * 60; // twenty minutes

    private static readonly Dictionary<string, Func<SceneObject, StagePlayer>[]> Players = new()
    {
        ["outpost"] = [static o => o.Add<OutpostWinner>(), static o => o.Add<OutpostOnlooker>(), static o => o.Add<OutpostDaredevil>()],
    };

    /// <summary>Those for which there are players.</summary>
    public static IEnumerable<string> Stages => Players.Keys;

    /// <summary>True when all went as it should.</summary>
    public static bool Run(string stage, ulong seed, TextWriter report)
    {
        var asExpected = true;
        foreach (var join in Players[stage]) asExpected &= Play(stage, seed, join, report);
        return asExpected;
    }

    private static bool Play(string stage, ulong seed, Func<SceneObject, StagePlayer> join, TextWriter report)
    {
        GameLoop.Reset(seed);
        using var record = new StoryRecord();
        Scenes.Load(stage);
        GameLoop.Run(1);
        var player = join(new SceneObject("Player of the stage"));
        var scene = GameSceneScript.GetInstance();
        for (var frame = 0; scene.Outcome == null && frame < MostFrames; frame++) GameLoop.Run(1);

        var asExpected = scene.Outcome?.Successful == player.Wins;
        report.WriteLine($"{stage}, {player.GetType().Name}");
        foreach (var line in record.Lines) report.WriteLine(line);
        report.WriteLine($"{StoryRecord.Clock} {(scene.Outcome == null ? "no end" : scene.Outcome.Successful ? "victory" : "defeat")}{(asExpected ? "" : ", which is wrong")}");
        return asExpected;
    }
}
