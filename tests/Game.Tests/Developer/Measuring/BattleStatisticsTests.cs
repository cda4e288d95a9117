using System.Text.Json;
using Quellmarch.Developer;
using Quellmarch.Engine.Storage;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>A stage records how it went when the player leaves it.</summary>
public sealed class BattleStatisticsTests : SceneTest
{
    private const string Files = "data-session-*.json";

    public override void Dispose()
    {
        GameBalanceStatistics.Current = null;
        base.Dispose();
    }

    [Fact]
    public void A_look_every_two_seconds_and_at_each_event_stands_in_a_file()
    {
        for (var i = 0; i < 25; i++) WriteOldFile(i);
        GameBalanceStatistics.Current = new GameBalanceStatisticsImplementation();
        Play("Stage1");
        GameLoop.RunSeconds(21);
        LoadingSceneScript.SceneUnloaded();

        var newest = Directory.GetFiles(DataFolder.Path, Files).OrderBy(File.GetLastWriteTimeUtc).ToList();
        Assert.Equal(20, newest.Count);
        Assert.Contains("data-session-Stage1-", newest[^1]);
        using var file = JsonDocument.Parse(File.ReadAllText(newest[^1]));
        var looks = file.RootElement.EnumerateArray().ToList();
        var timed = looks.Where(static look => look.GetProperty("eventName").ValueKind == JsonValueKind.Null).ToList();
        Assert.Equal([2, 4, 6, 8, 10, 12, 14, 16, 18, 20], timed.ConvertAll(static look => (int)look.GetProperty("time").GetDouble()));
        Assert.True(looks.Count > timed.Count, "The stage's events are missing.");
        Assert.Equal(10, timed[^1].GetProperty("squadsByType").GetArrayLength());
    }

    [Fact]
    public void Squads_count_by_their_kind()
    {
        Play("trials/measuring/kill_times");
        GameLoop.RunSeconds(1);
        for (var i = 0; i < 2; i++) GenericLogic.SpawnSquad("PatrolZone1", SquadType.ARMY_SNIPER);
        GameLoop.RunSeconds(1);
        var squads = new WorldView(UniqueGameObjects.GetWorld()!).GetSquadsView(Players.PLAYER_0).squadsByType;
        Assert.Equal([0, 0, 2, 0, 0, 0, 0, 0, 0, 0], squads);
    }

    [Fact]
    public void A_players_game_keeps_none()
    {
        Play("Stage1");
        GameLoop.RunSeconds(1);
        Assert.Null(SceneObject.Find(GameBalanceStatisticsImplementation.GAME_OBJECT_NAME));
    }

    private static void WriteOldFile(int number)
    {
        var file = System.IO.Path.Combine(DataFolder.Path, $"data-session-old-{number}.json");
        File.WriteAllText(file, "[]");
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-1 - number));
    }
}
