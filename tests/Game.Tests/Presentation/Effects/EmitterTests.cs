using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Presentation.Effects;

public sealed class EmitterTests
{
    private static readonly ProjectileParticleConfiguration spark =
        new() { spriteName = "spark", fadeOutTime = 10, template = Template.Build("any", _ => { }) };

    private readonly List<string> heard = [];

    public EmitterTests() => _ = new EffectsScene();

    [Fact]
    public void An_emitter_tells_the_end_of_every_burst_thrown_or_not()
    {
        ParticleSystem.SpawnParticlesEnabled = false;
        var template = Template.Build("emitter", o => o.Add<ExplosionParticleEmitter>()
            .particleEmitterConfiguration = new() { particleEmitterCount = 3, particleEmitterInterval = new(0.1f, 0.1f) });
        var emitter = template.Instantiate().Get<ExplosionParticleEmitter>()!;
        emitter.SubscribeSpawnCompleted(() => heard.Add("end"));
        GameLoop.RunSeconds(1);
        Assert.Equal(["end"], heard);

        emitter.Object.SetActive(false);
        emitter.Object.SetActive(true);
        GameLoop.RunSeconds(0.2);
        Assert.Equal(["end"], heard);
        GameLoop.RunSeconds(1);
        Assert.Equal(["end", "end"], heard);
    }

    [Fact]
    public void A_series_keeps_its_pauses_and_starts_from_its_first_place()
    {
        var series = Series(cooldowns: [0.1f, 0.3f], places: 4);
        series.StartSpawn();
        GameLoop.RunSeconds(0.5); // at 0.1 and 0.4
        Assert.Equal((2, "first"), (EffectsScene.Particles.RunningParticles, string.Join(' ', heard)));
        series.StopSpawn();
        GameLoop.RunSeconds(1);
        Assert.Equal(2, EffectsScene.Particles.RunningParticles);

        series.StartSpawn();
        GameLoop.RunSeconds(1.2); // at 0.1, 0.4, 0.7 and 1
        Assert.Equal((6, "first first end"), (EffectsScene.Particles.RunningParticles, string.Join(' ', heard)));
    }

    [Fact]
    public void Explosions_stay_with_what_they_blow_up_for_as_long_as_they_are_told()
    {
        var series = Series([0], 1);
        series.followTargetTime = 0.5f;
        series.SpawnParticle(new Vector3(5, 0, 10), flipX: true);
        var follower = SceneObject.FindFirst<ParticleFollowScript>()!;
        series.Transform.Position = new Vector3(100, 0, 0);
        GameLoop.RunSeconds(0.3);
        Assert.Equal(new Vector2(105, 10), follower.Transform.Position.ToVector2());
        Assert.True(follower.Get<ParticleScript>()!.sprite!.FlipX);

        GameLoop.RunSeconds(0.4);
        series.Transform.Position = Vector3.Zero;
        GameLoop.RunSeconds(0.1);
        Assert.Null(SceneObject.FindFirst<ParticleFollowScript>());
        Assert.Equal(1, EffectsScene.Particles.RunningParticles);
    }

    [Theory]
    [InlineData(250, 100, true, new float[] { 250, 350 })]
    [InlineData(250, 100, false, new float[] { 500, 400 })]
    [InlineData(30, 100, true, new float[] { 30 })]
    [InlineData(900, 100, true, new float[] { 900, 1000, 1100, 1200, 1300 })] // never more at the same time
    [InlineData(250, 0, true, new float[] { 250 })]
    public void A_trail_lies_along_the_way(float way, float spacing, bool forward, float[] expected)
    {
        var trail = new SceneObject("trail").Add<ParticleSpawnerBehaviour>();
        trail.particleAsset = new() { configuration = spark };
        (trail.maxDistanceBetweenParticles, trail.spawnOnPreviousPosition, trail.spawnCooldown.total) = (spacing, forward, 100);
        trail.EndSpawn(); // only remembers its position
        trail.Transform.Position += new Vector3(way, 0, 0);
        trail.EndSpawn();
        var before = Running();
        trail.Transform.Position += new Vector3(way, 0, 0);
        trail.EndSpawn();
        Assert.Equal(expected.Order(), Running().Except(before).Select(p => p.Transform.Position.X).Order());

        for (var i = 0; i < 3; i++) trail.EndSpawn(); // at rest
        var all = Running().Count;
        trail.EndSpawn();
        Assert.Equal(all, Running().Count);
    }

    [Fact]
    public void The_children_of_an_emitter_take_turns()
    {
        var emitter = Template.Build("emitter", o =>
        {
            for (var i = 0; i < 3; i++) new SceneObject("place", o).Transform.LocalPosition = new Vector3(i * 10, 0, 0);
            var simple = o.Add<ParticleEmitterSimple>();
            (simple.particlesCount, simple.spawnCooldown.total) = (5, 0.1f);
            simple.particleAsset = new() { configuration = spark };
        }).Instantiate();
        GameLoop.RunSeconds(2);
        Assert.Equal([0, 0, 10, 10, 20], Running().Select(p => p.Transform.Position.X).Order());
        Assert.True(emitter.ActiveSelf);
    }

    private static List<ParticleScript> Running()
    {
        List<ParticleScript> all = [];
        SceneObject.FindAll(all);
        return all.FindAll(p => p.IsRunning);
    }

    private MultipleExplosionScript Series(float[] cooldowns, int places)
    {
        var series = new SceneObject("series").Add<MultipleExplosionScript>();
        (series.particleConfiguration, series.cooldowns, series.positions) = (spark, cooldowns, new Vector3[places]);
        series.EventOnFirstExplosion.Add(() => heard.Add("first"));
        series.EventOnCompleted.Add(() => heard.Add("end"));
        return series;
    }
}
