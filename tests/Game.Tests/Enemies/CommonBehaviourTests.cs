using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;

namespace Quellmarch.Game.Tests.Enemies;

/// <summary>Behavior that enemies of several factions share.</summary>
public sealed class CommonBehaviourTests
{
    public CommonBehaviourTests()
    {
        _ = new Field();
        Clips.Add("totter", "fall", "bang");
    }

    [Fact]
    public void A_unit_that_dies_slowly_totters_bursts_falls_and_fades_in_each_of_its_lives()
    {
        var explosion = Explosion();
        var template = Dying(death => (death.explosionTemplate, death.explosionDelayTime) = (explosion, 1));
        for (var life = 0; life < 2; life++)
        {
            var unit = Spawn(template);
            var (animator, sprite) = (unit.Get<SpriteAnimator>()!, unit.Get<Sprite>()!);
            Assert.Equal(1, sprite.Alpha);
            unit.Get<HealthBehaviour>()!.Kill();
            GameLoop.RunSeconds(0.8);
            Assert.Equal(("totter", 0), (animator.CurrentClip!.Name, Explosions()));
            GameLoop.RunSeconds(0.4);
            Assert.Equal(1, Explosions());
            GameLoop.RunSeconds(2);
            Assert.Equal("fall", animator.CurrentClip!.Name);
            GameLoop.RunSeconds(2);
            Assert.Equal((true, 1), (unit.ActiveSelf, sprite.Alpha));
            GameLoop.RunSeconds(1);
            Assert.False(unit.ActiveSelf);
        }
    }

    [Fact]
    public void A_unit_killed_by_force_bursts_immediately()
    {
        var explosion = Explosion();
        var unit = Spawn(Dying(death => (death.explosionTemplate, death.explosionDelayTime) = (explosion, 1)));
        unit.Get<HealthBehaviour>()!.ForceKill();
        Assert.Equal((false, 1), (unit.ActiveSelf, Explosions()));
    }

    [Fact]
    public void Fire_makes_him_run_about_until_it_is_out_and_nothing_else_does()
    {
        var unit = Field.AddUnit(Players.PLAYER_1, health: 1000, fill: static t =>
        {
            t.Object.Add<MovementBehaviour>().speed = 2;
            t.Object.Add<NavMovementBehaviour>();
            t.Object.Add<ModifiersBehaviour>();
            t.Object.Add<FearFireBehaviour>();
            t.Object.Add<ActionsBehaviour>();
        });
        var (fear, movement) = (unit.Get<FearFireBehaviour>()!, unit.Get<MovementBehaviour>()!);
        fear.OnConfiguration(Field.Settings("""{ "fearFire": { "minRange": 30.0, "maxRange": 40.0, "speedFactor": 2.0 } }"""));
        GameLoop.RunSeconds(2);
        Hit(DamageType.Normal);
        GameLoop.RunSeconds(0.2);
        Assert.False(fear.IsRunning());

        for (var burn = 0; burn < 4; burn++)
        {
            Hit(DamageType.Fire);
            GameLoop.RunSeconds(0.5); // the time for each way is shorter
            Assert.Equal((true, false, 4), (fear.IsRunning(), unit.CanAttack, movement.GetSpeed()));
        }
        GameLoop.RunSeconds(1.5);
        Assert.Equal((false, true, 2), (fear.IsRunning(), unit.CanAttack, movement.GetSpeed()));

        void Hit(DamageType type) => unit.health!.doDamage(new DamageData(null, 1, type, RangeType.Ranged));
    }

    private static Template Dying(Action<LoopedAnimationDeathHandlerBehaviour> fill) => Field.UnitTemplate(Players.PLAYER_1, fill: t =>
    {
        t.Object.Add<PoolableBehaviour>();
        t.Object.Add<Sprite>();
        t.Object.Add<SpriteAnimator>();
        var death = t.Object.Add<LoopedAnimationDeathHandlerBehaviour>();
        (death.loopAnimation, death.endAnimation) = ("totter", "fall");
        fill(death);
        t.Object.Add<ActionsBehaviour>();
    });

    private static Template Explosion() => Template.Build("explosion", static o =>
    {
        o.Add<Sprite>();
        o.Add<SpriteAnimator>();
        o.Add<PoolableBehaviour>();
        o.Add<StructureExplosionScript>().mediumAnimationName = "bang";
    });

    private static SceneObject Spawn(Template template)
    {
        var unit = PoolManager.Spawn(template)!;
        unit.Get<HealthBehaviour>()!.SetToMax();
        GameLoop.Run(2);
        return unit;
    }

    private static int Explosions()
    {
        var found = new List<StructureExplosionScript>();
        SceneObject.FindAll(found);
        return found.Count(static explosion => explosion.Object.ActiveInScene);
    }
}
