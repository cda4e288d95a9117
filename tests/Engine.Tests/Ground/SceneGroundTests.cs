using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

public sealed class SceneGroundTests : EngineTest
{
    private static readonly Vector2 west = new(-300, 0), east = new(300, 0);

    public SceneGroundTests()
    {
        var area = new SceneObject("Field").Add<GroundArea>();
        area.Points.AddRange([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)]);
    }

    [Fact]
    public void AnObstacleFollowsItsObject()
    {
        var wall = new SceneObject("Wall");
        var obstacle = wall.Add<GroundObstacle>();
        obstacle.Size = new Vector2(2, 60);
        wall.Transform.Position = new Vector3(100, 0, 5);
        AssertBlockedAt(70);

        wall.Transform.Position = new Vector3(200, 0, 5);
        GameLoop.Run(2);
        AssertBlockedAt(170);

        wall.Transform.Angle = 90;
        GameLoop.Run(2);
        Assert.False(SceneGround.Current.Contains(east, AreaMask.Walkable), "turned, it lies along the way");

        wall.SetActive(false);
        AssertBlockedAt(null);
        wall.SetActive(true);
        wall.Transform.Angle = 0;
        GameLoop.Run(2);
        AssertBlockedAt(170);

        wall.Destroy();
        GameLoop.Run(1);
        AssertBlockedAt(null);
    }

    [Fact]
    public void AChangeInAPhysicsStepCountsFromItsEnd()
    {
        var wall = new SceneObject("Wall");
        wall.Add<GroundObstacle>().Size = new Vector2(2, 60);
        GameLoop.Run(2);
        var seen = new List<bool>();
        var probe = new SceneObject("Probe").Add<StepProbe>();
        probe.Step = () =>
        {
            wall.SetActive(false);
            seen.Add(SceneGround.Current.RayCast(west, east, AreaMask.Walkable, out _));
        };
        GameLoop.Run(4);
        Assert.Equal([true, false], seen);
    }

    [Fact]
    public void AnotherWorldHasAnotherGround()
    {
        Assert.True(SceneGround.Current.Contains(west, AreaMask.Walkable));
        GameLoop.Reset();
        Assert.False(SceneGround.Current.Contains(west, AreaMask.Walkable));
    }

    private static void AssertBlockedAt(float? x)
    {
        Assert.Equal(x.HasValue, SceneGround.Current.RayCast(west, east, AreaMask.Walkable, out var end));
        Assert.Equal(x ?? east.X, end.X, 0.1f);
    }

    internal sealed class StepProbe : Component
    {
        public Action? Step;

        protected override void OnPhysicsStep() => Step?.Invoke();
    }
}
