using Quellmarch.Developer;

namespace Quellmarch.Game.Tests.Developer;

/// <summary>Every projectile of the game flies as its template says, and hits.</summary>
public sealed class ShotLanesTests : SceneTest
{
    [Fact]
    public void Every_kind_hits()
    {
        Play("shots");
        GameLoop.Run(2);

        var lanes = new List<ShotLane>();
        SceneObject.FindAll(lanes);
        var hits = new Dictionary<HealthBehaviour, int>();
        foreach (var target in lanes.SelectMany(lane => lane.Targets))
        {
            hits[target.health!] = 0;
            target.health!.EventDamageReceived.Add((health, _) => hits[health]++);
        }
        GameLoop.RunSeconds(15);
        Assert.True(lanes.Count > 10);
        // Guardians send theirs back.
        foreach (var lane in lanes.Where(lane => lane.target.Name != "Guardian"))
            Assert.All(lane.Targets, target => Assert.True(hits[target.health!] > 0, $"{lane.projectile.Name} never hit {target.Object.Path}"));
        Assert.Empty(complaints);
    }
}
