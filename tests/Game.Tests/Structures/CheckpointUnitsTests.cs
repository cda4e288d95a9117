using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Structures;

public sealed class CheckpointUnitsTests
{
    [Fact]
    public void Guards_come_with_their_player_and_leave_with_him()
    {
        _ = new Field();
        var guard = Template.Build("guard", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<TargetableBehaviour>().playerName = Players.PLAYER_0;
            var health = o.Add<HealthBehaviour>();
            health.initHealth = health.currentHealth = 10;
        });
        var point = Template.Build("point", o =>
        {
            o.Add<CapturableScript>();
            var units = o.Add<CheckpointUnitsScript>();
            (units.checkpointScript, units.team, units.unitTemplate) = (o.Add<CheckpointScript>(), Players.PLAYER_0, guard);
            units.unitPositions.AddRange([new Vector2(30, 0), new Vector2(-30, 0)]);
        }).Instantiate().Get<CheckpointScript>()!;

        Capture(Players.PLAYER_1);
        Assert.Empty(Guards());
        Capture(Players.PLAYER_0);
        Guards()[0].health!.Kill();
        PoolManager.ReturnToPoolOrDestroy(Guards()[0].Object);
        GameLoop.RunSeconds(0.1);
        Capture(Players.PLAYER_0);
        Assert.Equal([-30, 30], Guards().Select(unit => unit.GetPosition().X).Order());
        point.RaiseControlPointDeathEvent.Raise(point, Players.PLAYER_0);
        GameLoop.RunSeconds(0.1);
        Assert.Empty(Guards());

        void Capture(string player)
        {
            point.currentPlayer = player;
            point.RaiseControlPointCapturedEvent.Raise(point);
        }
    }

    private static List<TargetableBehaviour> Guards() => [.. UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)];
}
