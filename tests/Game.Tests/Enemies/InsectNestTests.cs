using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Heroes;

namespace Quellmarch.Game.Tests.Enemies;

public sealed class InsectNestTests() : HeroTest("insects")
{
    [Theory]
    [InlineData("EnemyFellwrightDrifter")]
    [InlineData("EnemyFellwrightEtherLeech")]
    public void Flyers_come_in_along_the_curve_of_their_spawner(string kind)
    {
        var spawner = All<DrifterSpawnerScript>()[0];
        SceneObject? drifter = null;
        spawner.EventObjectSpawned.Add((_, _, unit) => drifter = unit);
        spawner.SpawnWave(Wave(kind));
        GameLoop.RunSeconds(0.5);
        Assert.True(Distance(drifter!, spawner.points[0]) < 90);
        GameLoop.RunSeconds(spawner.spawnTime - 0.2);
        Assert.True(Distance(drifter!, spawner.points[^1]) < 60);
        Assert.True(drifter!.Get<NavMovementBehaviour>()!.CanMove);
        Assert.Empty(complaints);

        float Distance(SceneObject from, Vector3 point) => Vector2.Distance(from.Transform.Position.ToVector2(), spawner.Transform.ToWorld(point).ToVector2());
    }

    [Fact]
    public void A_nest_throbs_while_its_brood_comes_out()
    {
        var nest = All<AnimatedSpawner>()[0];
        var animator = nest.GetInChildren<SpriteAnimator>()!;
        nest.SpawnWave(Wave("EnemyFellwrightVilerunner", 0.3f, 1.5f, 3));
        var clips = new List<string>();
        for (var i = 0; i < 100; i++)
        {
            GameLoop.RunSeconds(0.05);
            var clip = animator.CurrentClip!.Name["fellwright_spawner_".Length..];
            if (clips.Count == 0 || clips[^1] != clip) clips.Add(clip);
        }
        Assert.Equal(["open", "spawn_loop", "close", "idle"], clips);
        Assert.Empty(complaints);
    }

    /// <summary>It has an order to wait beside the nest, which must not stop it on its way out.</summary>
    [Fact]
    public void Nobody_can_hurt_its_brood_before_it_has_come_out()
    {
        var nest = All<AnimatedSpawner>()[0];
        SceneObject? insect = null;
        nest.EventObjectSpawned.Add((_, _, unit) => insect = unit);
        nest.SpawnWave(Wave("EnemyFellwrightVilerunner"));
        Assert.True(WaitFor(3, () => insect != null));
        var from = insect!.Transform.Position;
        GameLoop.RunSeconds(0.3);
        Assert.False(insect.Get<HealthBehaviour>()!.Enabled);
        Assert.True(Vector3.Distance(from, insect.Transform.Position) > 10);
        GameLoop.RunSeconds(1.5);
        Assert.True(insect.Get<HealthBehaviour>()!.Enabled);
    }

    private static Wave Wave(string unit, params float[] times) =>
        new(0, [.. times.DefaultIfEmpty(0.1f).Select(time => new WaveSpawn(unit, time, Utils.NO_SUBPATH) { pathIndex = Utils.NO_PATH })]);
}
