namespace Quellmarch.Game.Tests.Battlefield;

public sealed class ElbowRoomTests
{
    public ElbowRoomTests() => _ = new Field();

    private static NavMovementBehaviour AddLarge(float x, float y) => Field.AddUnit(Players.PLAYER_1, x, y, fill: static body =>
    {
        body.attackBounds = new Bounds(Vector3.Zero, new Vector3(28, 16, 0));
        body.Object.Add<MovementBehaviour>().speed = 3;
        body.Object.Add<NavMovementBehaviour>();
        body.Object.Add<ElbowRoom>();
    }).NavMovementBehaviour!;

    [Fact]
    public void Large_walkers_spread_out_and_still_arrive_in_time()
    {
        var (first, second) = (AddLarge(0, 0), AddLarge(0, 0));
        var goal = new Vector2(360, 0);
        first.SetDestination(goal);
        second.SetDestination(goal);
        GameLoop.RunSeconds(2);
        Assert.InRange(MathF.Abs(first.Transform.Position.Y - second.Transform.Position.Y), 15, 60);
        GameLoop.RunSeconds(2.4); // one alone needs 4 seconds
        Assert.Equal((goal, goal), (first.Transform.Position.ToVector2(), second.Transform.Position.ToVector2()));
    }
}
