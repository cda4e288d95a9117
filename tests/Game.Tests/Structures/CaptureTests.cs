using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Structures;

public sealed class CaptureTests
{
    private readonly CapturableScript point;
    private readonly List<string> events = [];

    public CaptureTests()
    {
        _ = new Field();
        point = Template.Build("point", o =>
        {
            var capturable = o.Add<CapturableScript>();
            (capturable.maxCaptureCooldown, capturable.minCaptureCooldown, capturable.maxCapturingUnits) = (10, 4, 3);
        }).Instantiate().Get<CapturableScript>()!;
        point.EventOnStartCapturing.Add(p => events.Add($"{p.capturePlayer} starts"));
        point.EventOnStopCapturing.Add(_ => events.Add("stop"));
        point.EventOnCaptured.Add(p => events.Add($"taken by {p.currentPlayer}"));
    }

    [Theory]
    [InlineData(1, 10)]
    [InlineData(2, 6)]
    [InlineData(3, 4)]
    [InlineData(5, 4)]
    public void The_more_come_the_sooner_it_is_taken(int units, float seconds)
    {
        for (var i = 0; i < units; i++) Add(Players.PLAYER_0);
        GameLoop.RunSeconds(0.5 + seconds - 0.2);
        Assert.Equal("", point.currentPlayer);
        GameLoop.RunSeconds(0.4);
        Assert.Equal(["Soldiers starts", "stop", "taken by Soldiers"], events);
    }

    [Fact]
    public void Enemies_hold_a_capture_up_and_take_over_once_it_has_run_out()
    {
        var soldier = Add(Players.PLAYER_0);
        GameLoop.RunSeconds(5);
        var enemy = Add(Players.PLAYER_1);
        GameLoop.RunSeconds(0.6);
        var held = point.captureCooldown.current;
        GameLoop.RunSeconds(3);
        Assert.InRange(held, 4, 5.2f);
        Assert.Equal(held, point.captureCooldown.current);
        soldier.Object.SetActive(false);
        GameLoop.RunSeconds(2.5);
        Assert.Equal(["Soldiers starts", "stop", "Enemies starts"], events);
        enemy.SetCaptureWeight(0);
        GameLoop.RunSeconds(2);
        Assert.False(point.IsCapturing());
    }

    [Fact]
    public void Its_owner_and_who_is_excluded_start_nothing()
    {
        point.excludedPlayers = [Players.PLAYER_1];
        point.currentPlayer = Players.PLAYER_0;
        Add(Players.PLAYER_0);
        Add(Players.PLAYER_1);
        GameLoop.RunSeconds(12);
        Assert.Empty(events);
    }

    private static TargetableBehaviour Add(string player)
    {
        var unit = Field.AddUnit(player, 20, 10);
        unit.SetCaptureWeight(1);
        return unit;
    }
}
