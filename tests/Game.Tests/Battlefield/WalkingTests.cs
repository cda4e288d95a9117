using Quellmarch.Engine.Ground;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class WalkingTests
{
    private readonly Field field = new();

    private static Vector2 PlaceOf(Component c) => new(c.Transform.Position.X, c.Transform.Position.Y);

    private static void AddWall(float x, float y, float width, float height)
    {
        var wall = Field.AddArea(GroundKind.NotWalkable, x, y, x + width, y + height);
        wall.Object.Add<PolygonCollider>().Points = wall.Points;
    }

    [Fact]
    public void A_unit_walks_at_its_speed_and_stops_on_the_spot()
    {
        var walker = Field.AddWalker(0, 0);
        Vector2? heard = null;
        walker.RaiseDestinationChangedEventHandler.Add(d => heard = d);
        Assert.True(walker.SetDestination(new Vector2(100, 0)));
        Assert.Equal(new Vector2(100, 0), heard);
        GameLoop.RunSeconds(1);
        Assert.Equal(90, PlaceOf(walker).X, 0.01f);
        Assert.Equal(3, walker.GetCurrentVelocity().X, 0.001f);
        Assert.Equal(180, walker.EstimatePosition(1).X, 0.01f);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(new Vector2(100, 0), PlaceOf(walker));
        Assert.Equal((false, Vector2.Zero, new Vector2(100, 0)), (walker.Move(), walker.GetCurrentVelocity(), walker.GetDestination()));
        walker.SetDestination(new Vector2(100, 100));
        GameLoop.RunSeconds(1);
        Assert.Equal(67.5f, PlaceOf(walker).Y, 0.01f);
    }

    [Fact]
    public void It_walks_round_a_wall_that_stands_or_comes_in_its_way()
    {
        AddWall(50, -100, 20, 200);
        var walker = Field.AddWalker(0, 0, speed: 10);
        walker.SetDestination(new Vector2(400, 0));
        GameLoop.RunSeconds(0.4);
        AddWall(200, -100, 20, 200);
        for (var i = 0; i < 240; i++)
        {
            GameLoop.Run(1);
            var place = PlaceOf(walker);
            Assert.False(Math.Abs(place.Y) < 98 && place.X is > 52 and < 68 or > 202 and < 218, $"inside a wall at {place}");
        }
        Assert.Equal(new Vector2(400, 0), PlaceOf(walker));
    }

    [Fact]
    public void A_pack_spreads_out_in_a_gap()
    {
        AddWall(100, -700, 20, 690);
        AddWall(100, 80, 20, 600);
        var pack = Enumerable.Range(0, 6).Select(i => Field.AddWalker(0, -100 - i)).ToList();
        var crossings = new float?[pack.Count];
        pack.ForEach(walker => walker.SetDestination(new Vector2(300, -200)));
        for (var frame = 0; frame < 60 * 6; frame++)
        {
            GameLoop.Run(1);
            for (var i = 0; i < pack.Count; i++)
                if (PlaceOf(pack[i]) is { X: > 110 } place) crossings[i] ??= place.Y;
        }
        Assert.True(crossings.Max() - crossings.Min() > 25, $"they cross at {string.Join(", ", crossings)}");
    }

    [Theory]
    [InlineData(1100, true)]
    [InlineData(1290, true)]
    [InlineData(1310, false)]
    public void Beside_the_ground_the_nearest_place_on_it_counts_if_it_is_near(float x, bool accepted)
    {
        var walker = Field.AddWalker(900, 0);
        Assert.Equal(accepted, walker.SetDestination(new Vector2(x, 0)));
        Assert.Equal(accepted, walker.IsMoving());
        if (accepted) Assert.Equal(1000, walker.GetDestination().X, 0.5f);
    }

    [Fact]
    public void The_dead_go_nowhere_unless_someone_wants_them_to()
    {
        var walker = Field.AddWalker(0, 0);
        walker.SetDestination(new Vector2(100, 0));
        walker.health!.Kill();
        Assert.False(walker.IsMoving());
        Assert.False(walker.SetDestination(new Vector2(100, 0)));
        walker.checkAliveForMovement = false;
        Assert.True(walker.SetDestination(new Vector2(100, 0)));
        walker.OnPooled();
        Assert.Equal((true, false), (walker.checkAliveForMovement, walker.IsMoving()));
    }

    [Fact]
    public void Stops_round_and_locks_are_counted()
    {
        var walker = Field.AddWalker(10.5f, 11.5f);
        walker.Stop();
        Assert.Equal(new Vector2(10, 12), PlaceOf(walker));
        walker.CanMove = false;
        walker.CanMove = false;
        walker.CanMove = true;
        Assert.False(walker.CanMove);
        walker.CanMove = true;
        Assert.True(walker.CanMove);
    }

    [Theory]
    [InlineData(true, false, 20, true)]
    [InlineData(false, true, 20, true)]
    [InlineData(false, false, 50, false)]
    public void A_push_ends_at_a_wall_if_it_is_to(bool physics, bool ground, float reached, bool wasStopped)
    {
        AddWall(20, -100, 200, 200);
        var walker = Field.AddWalker(0, 0);
        Assert.Equal(wasStopped, walker.GetNavMovement().Relocate(new Vector2(50, 0), physics, ground));
        Assert.Equal(reached, PlaceOf(walker).X, 0.5f);
    }

    [Fact]
    public void Whoever_stands_beside_the_ground_gets_back_on_it()
    {
        // 5 mesh units away: found at a distance of 8, the fifth attempt.
        var walker = Field.AddWalker(1150, 0);
        GameLoop.Run(2 * 40);
        Assert.Equal(1150, PlaceOf(walker).X);
        GameLoop.Run(2 * 10);
        Assert.Equal(1000, PlaceOf(walker).X, 0.5f);
    }

    [Theory]
    [InlineData(12, -30)]
    [InlineData(29, 30)]
    public void Anyone_on_the_site_of_a_new_building_gets_in_front_of_it_except_from_its_edge(float y, float expected)
    {
        var walker = Field.AddWalker(0, y);
        AddWall(-40, -30, 80, 60);
        GameLoop.RunSeconds(1);
        Assert.Equal(expected, PlaceOf(walker).Y, 5f);
    }

    [Fact]
    public void Without_any_ground_the_search_stays_within_bounds()
    {
        GameLoop.Reset();
        var walker = Field.AddWalker(0, 0);
        GameLoop.RunSeconds(60);
        Field.AddArea(GroundKind.Walkable, 20000, -100, 21000, 100);
        GameLoop.RunSeconds(1);
        Assert.Equal(Vector2.Zero, PlaceOf(walker));
        Field.AddArea(GroundKind.Walkable, 15000, -100, 16000, 100);
        GameLoop.RunSeconds(1);
        Assert.Equal(15000, PlaceOf(walker).X, 0.5f);
        Assert.NotNull(field);
    }

    [Fact]
    public void Movers_take_turns()
    {
        Assert.Equal([0, 1, 2, 3, 4, 5, 0], Enumerable.Range(0, 7).Select(_ => NavigationMesh2d.GetNextPathUpdateFrame()));
        Assert.Equal([0, 9, 0], Enumerable.Range(0, 11).Select(_ => NavigationMesh2d.GetNextPositionUpdateFrame()).Where((_, i) => i is 0 or 9 or 10));
    }
}
