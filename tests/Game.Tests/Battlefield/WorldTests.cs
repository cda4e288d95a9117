namespace Quellmarch.Game.Tests.Battlefield;

public sealed class WorldTests
{
    private readonly Field field = new();

    private bool IsFoundNear(string player, float x, float y, TargetableBehaviour unit) =>
        field.World.GetQuadTree(player).ProcessItems(Utils.BoundsFromRange(new Vector2(x, y), 10), t => t == unit);

    [Fact]
    public void A_unit_is_registered_while_it_is_enabled()
    {
        var heard = new List<string>();
        field.World.EventEntityAdded.Add(_ => heard.Add("came"));
        field.World.EventEntityRemoved.Add(_ => heard.Add("went"));
        var unit = Field.AddUnit(Players.PLAYER_1, 500, 100);
        Assert.Equal([unit], field.World.GetPlayerUnits(1));
        Assert.True(IsFoundNear(Players.PLAYER_1, 500, 100, unit));
        unit.Object.SetActive(false);
        Assert.Empty(field.World.GetAllUnits());
        Assert.False(IsFoundNear(Players.PLAYER_1, 500, 100, unit));
        unit.Object.SetActive(true);
        unit.Object.Destroy();
        GameLoop.Run(1);
        Assert.Empty(field.World.GetAllUnits());
        Assert.Equal(["came", "went", "came", "went"], heard);
    }

    [Fact]
    public void A_unit_that_changes_sides_moves_between_lists_and_trees_in_silence()
    {
        var observer = new SceneObject("watch").Add<Observer>();
        var unit = Field.AddUnit(Players.PLAYER_0, fill: t => new SceneObject("eye", t.Object).Add<Observer>());
        field.World.EventEntityAdded.Add(_ => Assert.Fail("came"));
        field.World.EventEntityRemoved.Add(_ => Assert.Fail("went"));
        unit.Player = 2;
        Assert.Empty(field.World.GetPlayerUnits(Players.PLAYER_0));
        Assert.Equal([unit], field.World.GetPlayerUnits(Players.PLAYER_2));
        Assert.False(IsFoundNear(Players.PLAYER_0, 0, 0, unit));
        Assert.True(IsFoundNear(Players.PLAYER_2, 0, 0, unit));
        Assert.Equal((PlayerFlags.Player2, "PLAYER_2"), (unit.playerFlags, unit.GetInChildren<Observer>()!.Told));
        Assert.Equal("", observer.Told);
    }

    [Fact]
    public void The_tree_follows_a_unit_that_moved()
    {
        var unit = Field.AddUnit(Players.PLAYER_1, -900, -700);
        for (var i = 0; i < 20; i++) Field.AddUnit(Players.PLAYER_1, -900 + i, -700);
        unit.Transform.Position = new Vector3(900, 700, 0);
        GameLoop.Run(1);
        Assert.True(IsFoundNear(Players.PLAYER_1, 900, 700, unit));
        Assert.False(IsFoundNear(Players.PLAYER_1, -900, -700, unit));
    }

    [Fact]
    public void Random_places_lie_on_rings_and_on_the_ground()
    {
        var points = new List<Vector2>();
        field.World.GenerateRandomValidPoints(Vector2.Zero, new Interval(50, 50), 10, points);
        Assert.Equal([50, 50, 50, 50, 100, 100, 100, 100, 100, 100], points.Select(p => MathF.Round(p.Length())));
        points.Clear();
        field.World.GenerateRandomValidPoints(new Vector2(5000, 0), new Interval(50, 50), 10, points);
        Assert.Empty(points);
        Assert.True(field.World.ValidatePosition(new Vector2(1100, 0), 150, out var edge));
        Assert.Equal(1000, edge.X, 0.5f);
    }

    [Theory]
    [InlineData(900, 0, 900, 0)]
    [InlineData(1100, 0, 1000, 0)]
    [InlineData(2000, 750, 1000, 375)]
    [InlineData(-100, -1500, -50, -750)]
    public void A_way_out_of_the_world_ends_at_its_edge(float x, float y, float endX, float endY) =>
        Assert.Equal(new Vector2(endX, endY), field.World.TruncateMovementDestinationInWorld(Vector2.Zero, new Vector2(x, y)));

    internal sealed class Observer : Component, PlayerChangedObserver
    {
        public string Told = "";
        public void OnPlayerChanged(string player) => Told += player;
    }
}
