namespace Quellmarch.Game.Tests.Presentation.Effects;

public sealed class ParticleTests
{
    private static readonly ProjectileParticleConfiguration still = new() { spriteName = "spark", fadeOutTime = 0.5f, fadeOutDelay = 0.2f };

    public ParticleTests() => _ = new EffectsScene();

    [Theory]
    [InlineData(GraphicsQuality.Low, 150)]
    [InlineData(GraphicsQuality.High, 300)]
    public void No_more_particles_than_the_quality_allows(GraphicsQuality quality, int most)
    {
        GameQuality.GraphicsQuality = quality;
        for (var i = 0; i < most; i++) Assert.NotNull(EffectsScene.Spawn(still));
        Assert.Null(EffectsScene.Spawn(still));
        Assert.Equal(most, EffectsScene.Particles.RunningParticles);

        GameLoop.RunSeconds(0.8);
        Assert.Equal(0, EffectsScene.Particles.RunningParticles);
        Assert.NotNull(EffectsScene.Spawn(still));
    }

    [Fact]
    public void A_still_picture_lives_until_it_has_faded_and_longer_in_a_pause()
    {
        var particle = EffectsScene.Spawn(still, 10, 20, height: 5)!;
        Assert.Equal(0.7f, particle.TimeToLive, 3);
        Assert.Equal((new Vector2(10, 25), 4), (new Vector2(particle.Transform.Position.X, particle.Transform.Position.Y), particle.layerScript!.yAdjust));
        GameLoop.RunSeconds(0.6);
        Assert.InRange(particle.sprite!.Alpha, 0.1f, 0.9f);
        Time.Scale = 0;
        GameLoop.RunSeconds(1);
        Assert.True(particle.IsRunning);
        Time.Scale = 1;
        GameLoop.RunSeconds(0.2);
        Assert.False(particle.IsRunning);
        Assert.False(particle.sprite.Enabled);
    }

    [Fact]
    public void A_particle_is_as_new_for_its_next_user()
    {
        var first = EffectsScene.Particles.Spawn()!;
        first.layerScript!.SetLayer(Layer.LayerName.Decals, 7);
        (first.sprite!.FlipX, first.sprite.Scale, first.Transform.LocalAngle, first.Object.Layer) = (true, new Vector3(3), 45, Layers.Hidden);
        Tween.MoveLocalX(first.Object, 500, 10); // nothing cancels it
        first.Stop();
        GameLoop.Run(1);

        var next = EffectsScene.Particles.Spawn()!;
        next.TimeToLive = 5;
        next.Transform.Place(Vector3.Zero);
        GameLoop.RunSeconds(0.5);
        Assert.Same(first, next);
        Assert.Equal((Layer.LayerName.Bullets, 0f), (next.layerScript!.LayerName, next.layerScript.yAdjust));
        Assert.Equal((false, Vector3.One, 0f, Layers.Default, 0f),
            (next.sprite!.FlipX, next.sprite.Scale, next.Transform.LocalAngle, next.Object.Layer, next.Transform.Position.X));
    }

    [Fact]
    public void A_clip_lengthens_a_life_but_never_shortens_it()
    {
        var particle = EffectsScene.Particles.Spawn()!;
        particle.PlayAnimation("burst", randomStartTime: false);
        Assert.Equal(1 / 3f, particle.TimeToLive, 3);
        particle.TimeToLive = 2;
        particle.PlayAnimation("burst", randomStartTime: true);
        Assert.Equal(2, particle.TimeToLive);
    }

    [Fact]
    public void An_expanding_particle_grows_to_its_area()
    {
        var particle = EffectsScene.Spawn(still with { fadeOutDelay = 1, expandTime = 0.2f, areaRange = 100 })!;
        Assert.Equal(0.5f, particle.sprite!.Scale.X);
        GameLoop.RunSeconds(0.9);
        Assert.Equal(4.4f, particle.sprite.Scale.X, 3);
    }

    [Theory]
    [InlineData("nothing of that name", 1)]
    [InlineData("spark", 0)]
    public void A_particle_that_cannot_be_shown_is_not_lost(string sprite, float fadeOutTime)
    {
        Assert.ThrowsAny<InvalidOperationException>(() => EffectsScene.Spawn(new() { spriteName = sprite, fadeOutTime = fadeOutTime }));
        GameLoop.Run(1);
        Assert.Equal(0, EffectsScene.Particles.RunningParticles);
    }

    [Fact]
    public void The_number_of_particles_can_be_changed_under_way()
    {
        for (var i = 0; i < 300; i++) EffectsScene.Spawn(still);
        EffectsScene.Particles.DecreaseParticles(290);
        Assert.Equal(10, EffectsScene.Particles.RunningParticles);
        EffectsScene.Particles.IncreaseParticles(2);
        GameLoop.RunSeconds(1);
        Assert.Equal((0, 12), (EffectsScene.Particles.RunningParticles, EffectsScene.Particles.MaxParticlesCount));
        ParticleSystem.SpawnParticlesEnabled = false;
        Assert.Null(EffectsScene.Particles.Spawn());
    }
}
