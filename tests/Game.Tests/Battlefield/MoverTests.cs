using Quellmarch.Engine.Ground;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Battlefield;

/// <summary>The special movers, and things that block everyone's way.</summary>
public sealed class MoverTests
{
    private readonly Field field = new();

    private static NavMovementBehaviour AddUnit<T>(float x, Action<SceneObject>? fill = null) where T : NavMovement,
        new() => Field.AddUnit(Players.PLAYER_0, x, fill: t =>
    {
        t.Object.Add<MovementBehaviour>().speed = 3;
        fill?.Invoke(t.Object);
        var mover = t.Object.Add<T>();
        t.Object.Add<NavMovementBehaviour>().navMovement = mover;
    }).NavMovementBehaviour!;

    [Fact]
    public void The_simple_mover_goes_through_walls_and_a_little_too_far()
    {
        Field.AddArea(GroundKind.NotWalkable, 4, -100, 6, 100);
        var unit = AddUnit<NavMovementSimpleImplementation>(0);
        var reached = new List<float>();
        ((NavMovementSimpleImplementation)unit.GetNavMovement()).EventDestinationReached.Add(m => reached.Add(m.Transform.Position.X));
        unit.SetDestination(new Vector2(10, 0));
        GameLoop.Run(4);
        unit.GetNavMovement().Stop();
        Assert.False(unit.IsMoving());
        unit.Resume();
        GameLoop.Run(10);
        Assert.Equal([12], reached);
        Assert.Equal((12, false), (unit.Transform.Position.X, unit.IsMoving()));
    }

    [Theory]
    [InlineData(MovementSpaceType.Ground, 60)]
    [InlineData(MovementSpaceType.Air, 0)]
    public void Only_who_flies_crosses_rocks(MovementSpaceType space, float detour)
    {
        Field.AddArea(GroundKind.NotWalkable, 100, -100, 200, 100);
        var unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.movementSpaceType = space;
            t.Object.Add<MovementBehaviour>().speed = 3;
            t.Object.Add<NavMovementBehaviour>();
        }).NavMovementBehaviour!;
        GameLoop.Run(1);
        Assert.True(unit.SetDestination(new Vector2(300, 0)));
        var farthest = 0f;
        for (var i = 0; i < 60 * 7; i++)
        {
            GameLoop.Run(1);
            farthest = Math.Max(farthest, Math.Abs(unit.Transform.Position.Y));
        }
        Assert.Equal(300, unit.Transform.Position.X, 1f);
        Assert.InRange(farthest, detour, detour + 110);
    }

    [Fact]
    public void Agents_walk_units_as_fast_as_other_movers_and_round_obstacles()
    {
        var wall = Template.Build("tower", o =>
        {
            o.Add<HealthBehaviour>().currentHealth = 1;
            o.Add<NavMeshObstacle2dQuad>().SetGameSize(60, 45);
            o.Add<NavigationObstacleDisableByHealthScript>();
        }).Instantiate();
        wall.Transform.Place(new Vector3(100, 0, 0));
        Assert.Equal(new Vector2(2, 2), wall.Get<NavMeshObstacle2dQuad>()!.size);
        GameLoop.Run(2);
        Assert.False(field.World.IsValidPosition(new Vector2(100, 0)));

        var unit = AddUnit<NavMovementNavMeshImplementation>(0, o => o.Add<NavMeshAgent2d>());
        Assert.False(unit.CheckStraightNavPath(Vector3.Zero, new Vector3(200, 0, 0)));
        Assert.True(unit.CheckStraightNavPath(Vector3.Zero, new Vector3(0, 100, 0)));
        Assert.True(unit.SetDestination(new Vector2(200, 0)));
        Assert.True(unit.IsMoving());
        GameLoop.RunSeconds(0.5);
        Assert.Equal(45, new Vector2(unit.Transform.Position.X, unit.Transform.Position.Y / 0.75f).Length(), 2f);
        GameLoop.RunSeconds(0.6);
        Assert.True(MathF.Abs(unit.Transform.Position.Y) > 20);
        GameLoop.RunSeconds(2);
        Assert.Equal((200, false), (MathF.Round(unit.Transform.Position.X), unit.IsMoving()));

        wall.Get<HealthBehaviour>()!.Kill();
        GameLoop.Run(2);
        Assert.True(field.World.IsValidPosition(new Vector2(100, 0)));
        wall.Get<NavigationObstacleDisableByHealthScript>()!.OnPooled();
        GameLoop.Run(2);
        Assert.False(field.World.IsValidPosition(new Vector2(100, 0)));
    }
}
