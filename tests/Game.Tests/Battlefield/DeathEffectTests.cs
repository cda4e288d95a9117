using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Presentation.Effects;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class DeathEffectTests
{
    private readonly GenericDeathConfigurationAsset asset = new();

    public DeathEffectTests()
    {
        _ = new EffectsScene();
        Clips.Add("big", "medium", "small", "blood1", "blood2", "blood3");
        foreach (var clip in (string[])["big", "medium", "small"]) asset.deathEffects.Add(new() { animationName = clip });
    }

    private T AddUnit<T>(UnitSize size) where T : GenericDeathEffectScript, new() => Field.AddUnit(Players.PLAYER_1, 70, fill: t =>
    {
        var script = t.Object.Add<T>();
        (script.deathConfiguration, script.unitSize) = (asset, size);
    }).Get<T>()!;

    private static string[] Shown() => [.. ShownParticles().Select(p => p.animator!.CurrentClip!.Name).Order()];

    private static IEnumerable<ParticleScript> ShownParticles()
    {
        var particles = new List<ParticleScript>();
        SceneObject.FindAll(particles);
        return particles.Where(p => p.animator!.Playing);
    }

    [Theory]
    [InlineData(UnitSize.Small, "small")]
    [InlineData(UnitSize.Medium, "medium")]
    [InlineData(UnitSize.Huge, "big")]
    public void Insects_burst_as_large_as_they_are(UnitSize size, string clip)
    {
        AddUnit<FellwrightDeathEffectScript>(size).Get<HealthBehaviour>()!.Kill();
        Assert.Equal([clip], Shown());
    }

    [Fact]
    public void Effects_can_be_forbidden_and_need_a_death_that_is_shown()
    {
        var (first, second) = (AddUnit<GenericDeathEffectScript>(UnitSize.Small), AddUnit<GenericDeathEffectScript>(UnitSize.Small));
        first.SetDisabled(true);
        first.SetDisabled(true);
        first.SetDisabled(false);
        first.Get<HealthBehaviour>()!.Kill();
        second.Get<HealthBehaviour>()!.DisableDeathAnimation();
        second.Get<HealthBehaviour>()!.Kill();
        Assert.Empty(Shown());
        AddUnit<GenericDeathEffectScript>(UnitSize.Small).Get<HealthBehaviour>()!.Kill();
        Assert.Equal(["big", "medium", "small"], Shown());
    }

    [Fact]
    public void Machines_throw_debris_for_a_moment()
    {
        (asset.particleEmitterConfiguration.particleEmitterCount, asset.particleEmitterConfiguration.particleEmitterInterval) = (100, new Interval(0.1f, 0.1f));
        asset.explosionParticleConfiguration.spriteNames = ["spark"];
        asset.explosionParticleConfiguration.particleTime = 5;
        asset.persistingEmitterObject = Template.Build("debris", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<PersistingEmitterObject>();
        });
        asset.deathEffects.Clear();
        AddUnit<PeripheralDeathEffectScript>(UnitSize.Big).Get<HealthBehaviour>()!.Kill();
        Assert.Equal(70, SceneObject.FindFirst<PersistingEmitterObject>()!.Transform.Position.X);
        GameLoop.RunSeconds(1);
        Assert.InRange(ParticleSystem.Instance.RunningParticles, 5, 6);
        Assert.Null(SceneObject.FindFirst<PersistingEmitterObject>());
    }

    [Fact]
    public void Blood_comes_in_turn_and_not_too_often()
    {
        var health = Field.AddUnit(Players.PLAYER_1, 10, 20, 1000, t =>
        {
            var script = t.Object.Add<BleedBehaviour>();
            for (var i = 1; i <= 3; i++) script.bloodConfigurations.Add(new() { animation = $"blood{i}", offset = new Vector2(5, 12) });
        }).health!;
        void Hit(bool bleed) => health.doDamage(new DamageData(null, 1, DamageType.Normal, RangeType.Ranged) { bleed = bleed });
        GameLoop.RunSeconds(0.15);
        Hit(false);
        Assert.Empty(Shown());
        Hit(true);
        Hit(true);
        Assert.Equal(["blood2"], Shown());
        var drop = ShownParticles().Single();
        Assert.Equal(new Vector2(15, 32), drop.Transform.Position.ToVector2());
        foreach (var next in (string[])["blood3", "blood1"])
        {
            GameLoop.RunSeconds(0.12);
            Hit(true);
            Assert.Contains(next, Shown());
        }
    }

    [Fact]
    public void A_unit_that_is_hit_lights_up_for_a_moment_and_not_too_often()
    {
        var health = Field.AddUnit(Players.PLAYER_1, health: 1000, fill: static t =>
        {
            new SceneObject("Gun", new SceneObject("Model", t.Object)).Add<Sprite>();
            t.Object.Add<StruckFlashBehaviour>();
        }).health!;
        var body = health.Object.Child("Model")!.GetInChildren<Sprite>()!;
        bool IsLitAfter(double seconds, float damage = 1)
        {
            GameLoop.RunSeconds(seconds);
            health.doDamage(new DamageData(null, damage, DamageType.Normal, RangeType.Ranged));
            return body.Material != null;
        }
        Assert.False(IsLitAfter(0.1, damage: 0));
        Assert.True(IsLitAfter(0.1));
        Assert.False(IsLitAfter(0.12));
        Assert.True(IsLitAfter(0.3));

        GameLoop.RunSeconds(0.4);
        var grey = body.Material = new Material("grey", Engine.Drawing.Effect.Grey);
        IsLitAfter(0);
        Assert.Same(grey, body.Material); // a unit that looks different for a reason keeps its look
    }
}
