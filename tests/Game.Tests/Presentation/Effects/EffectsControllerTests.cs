namespace Quellmarch.Game.Tests.Presentation.Effects;

public sealed class EffectsControllerTests
{
    private readonly EffectsController controller = new EffectsScene().Controller;

    [Theory]
    [InlineData(0, 0, 50)] // straight
    [InlineData(60, 0, 110)] // rises by this height in the middle of its path
    public void Debris_flies_from_where_it_starts_to_where_the_explosion_throws_it(float height, float startY, float middleY)
    {
        var debris = controller.CreateExplosionParticle(new Vector2(100, startY), new()
        {
            particleTime = 1,
            spriteNames = ["spark"],
            height = new Interval(height, height),
            startDistanceOffset = new Interval(10, 10),
            distance = new Interval(400 / 3f, 400 / 3f),
            distanceAngle = new Interval(90, 90),
        })!;
        Assert.Equal(110, debris.Transform.Position.X, 2);
        GameLoop.RunSeconds(0.5);
        Assert.Equal(middleY, debris.Transform.Position.Y, 0.5f);
        GameLoop.RunSeconds(0.45);
        Assert.InRange(debris.Transform.Position.Y, 85, 110);
        GameLoop.RunSeconds(0.1);
        Assert.False(debris.IsRunning);
    }

    [Fact]
    public void Debris_with_a_direction_goes_on_the_way_it_started()
    {
        ExplosionParticleConfiguration directed = new()
        {
            particleTime = 1,
            spriteNames = ["spark"],
            isDirectional = true,
            startDistanceOffset = new Interval(-10, -10),
            distance = new Interval(50, 50),
        };
        var debris = controller.CreateExplosionParticle(Vector2.Zero, directed)!;
        GameLoop.RunSeconds(0.9);
        Assert.InRange(debris.Transform.Position.X, -50, -44);

        directed.startDistanceOffset = new Interval();
        var resting = controller.CreateExplosionParticle(Vector2.Zero, directed)!;
        GameLoop.RunSeconds(0.5);
        Assert.Equal(Vector2.Zero, resting.Transform.Position.ToVector2());
    }

    [Fact]
    public void Fades_follow_each_other()
    {
        var particle = controller.CreateGenericParticle()!;
        Assert.Equal(0, controller.ConfigureAlphaTween(particle, 0, new() { fadeTime = 1 }));
        var end = controller.ConfigureAlphaTweens(particle, 1,
            [new() { fadeFrom = 0.2f, fadeTo = 1, fadeTime = 0.5f }, new() { fadeFrom = 1, fadeTo = 0, fadeTime = 0.5f }]);
        Assert.Equal((1.5f, 0.2f), (end, particle.sprite!.Alpha));
        GameLoop.RunSeconds(0.5);
        Assert.Equal(1, particle.sprite.Alpha, 0.05f);
        GameLoop.RunSeconds(0.4);
        Assert.Equal(0.2f, particle.sprite.Alpha, 0.05f);
        Assert.True(particle.IsRunning);
    }

    [Fact]
    public void An_object_stays_away_for_its_delay_and_is_announced_once()
    {
        var (target, told) = (new SceneObject("target"), 0);
        controller.DelayedActivation(target, 0.5f, o => told += o.ActiveSelf ? 1 : 100);
        GameLoop.RunSeconds(0.4);
        Assert.False(target.ActiveSelf);
        GameLoop.RunSeconds(0.3);
        Assert.Equal((true, 1), (target.ActiveSelf, told));
    }

    [Fact]
    public void A_particle_that_starts_later_is_shown_in_full()
    {
        var particle = controller.CreateGenericParticle()!;
        particle.PlayAnimation("burst", randomStartTime: false);
        controller.DelayedActivation(particle.Object, 0.5f, null);
        GameLoop.RunSeconds(0.7);
        Assert.True(particle.IsRunning);
        GameLoop.RunSeconds(0.3);
        Assert.False(particle.IsRunning);
    }
}
