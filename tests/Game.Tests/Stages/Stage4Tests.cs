using Quellmarch.Game.Tests.Developer;

namespace Quellmarch.Game.Tests.Stages;

public sealed class Stage4Tests : SceneTest
{
    private const float DarkEdge = 40; // of the view

    /// <summary>Spitterbugs reach farther than the way from the gate to the refinery's towers.</summary>
    [Fact]
    public void Nobody_shoots_from_where_the_view_does_not_go()
    {
        Play("Stage4");
        GameLoop.RunSeconds(3);
        var soldiers = UniqueGameObjects.GetWorld()!.GetSquads()[0];
        soldiers.ForceRelocate(new Vector2(1115, 60));
        var enemy = SceneObject.Find("SpawnerExt4")!.Get<Spawner>()!.SpawnUnit(new WaveSpawn("fellwright/spitterbug", 0, 0) { pathIndex = 5 })!;
        float? place = null;
        for (var i = 0; i < soldiers.Count; i++)
        {
            var health = soldiers.GetSquadUnit(i)!.Get<HealthBehaviour>()!;
            health.currentHealth = 1e6f; // there are guards too
            health.EventDamageReceived.Add((_, hit) => place ??= hit.Source == enemy ? enemy.Transform.Position.X : null);
        }
        Assert.True(WaitFor(15, () => place != null));
        Assert.True(place < UniqueGameObjects.GetScrollManager()!.rect.Max.X - DarkEdge, $"{place}");
    }
}
