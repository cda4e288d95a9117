using System.Numerics;
using Quellmarch.Engine.Ground;

namespace Quellmarch.Engine.Tests.Ground;

public sealed class GroundAgentTests : EngineTest
{
    public GroundAgentTests() =>
        new SceneObject("Field").Add<GroundArea>().Points.AddRange([new(-500, -500), new(500, -500), new(500, 500), new(-500, 500)]);

    [Fact]
    public void ItWalksAroundAnObstacleAndArrives()
    {
        new SceneObject("Wall").Add<GroundObstacle>().Size = new Vector2(2, 10);
        var agent = Agent(-100, 0);
        Assert.True(agent.SetDestination(new(100, 0)));
        Assert.Equal(2 * MathF.Sqrt(1 + 25) * 1.05f + 2, agent.RemainingDistance, 4f);
        GameLoop.RunSeconds(1);
        Assert.Equal(agent.Speed, agent.Velocity.Length(), 0.01f);

        agent.Stop();
        var place = agent.Transform.Position;
        GameLoop.RunSeconds(1);
        Assert.Equal(place, agent.Transform.Position);

        agent.Resume();
        GameLoop.RunSeconds(5);
        Assert.False(agent.HasPath);
        Assert.True(agent.IsPathComplete);
        Assert.Equal(0, agent.RemainingDistance);
        Assert.Equal(new Vector3(100, 0, 0), agent.Transform.Position);
    }

    [Fact]
    public void TwoWhoMeetPassEachOther()
    {
        var one = Agent(-100, 0);
        var other = Agent(100, 0);
        one.SetDestination(new(100, 0));
        other.SetDestination(new(-100, 0));
        var nearest = float.PositiveInfinity;
        for (var i = 0; i < 300; i++)
        {
            GameLoop.Run(1);
            nearest = MathF.Min(nearest, ((one.NextPosition - other.NextPosition) * new Vector2(1, 1 / 0.75f)).Length() / 30);
        }
        Assert.False(one.HasPath || other.HasPath);
        Assert.True(nearest > 0.4f, $"they came as near as {nearest}");
    }

    [Fact]
    public void ItGetsPastSomebodyWhoStandsAtAWall()
    {
        new SceneObject("Wall").Add<GroundObstacle>().Size = new Vector2(2, 20); // its side is at x = 30
        Agent(36, 0);
        var agent = Agent(30, 100);
        agent.SetDestination(new(30, -100));
        GameLoop.RunSeconds(4);
        Assert.Equal(new Vector3(30, -100, 0), agent.Transform.Position);
    }

    [Fact]
    public void ItSetsOutFromWhereItWasPutAfterBeingSwitchedOn()
    {
        var agent = new SceneObject("Agent").Add<GroundAgent>();
        agent.Transform.Position = new Vector3(400, 0, 0);
        agent.SetDestination(new(400, 90));
        Assert.Equal(4, agent.RemainingDistance, 0.01f);
    }

    private static GroundAgent Agent(float x, float y)
    {
        var agent = new SceneObject("Agent").Add<GroundAgent>();
        agent.Transform.Position = new Vector3(x, y, 0);
        GameLoop.Run(2);
        return agent;
    }
}
