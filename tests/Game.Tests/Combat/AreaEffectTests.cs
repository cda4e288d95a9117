using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Combat;

public sealed class AreaEffectTests : AreaEffectDelegate
{
    private readonly List<(string Name, long Step)> reached = [];
    private long start;

    public AreaEffectTests()
    {
        _ = new Field();
        ModifiersPoolSingleton.Init();
    }

    void AreaEffectDelegate.ApplyEffect(TargetableBehaviour target) => reached.Add((target.Object.Name, Time.Step - start));

    private static TargetableBehaviour AddUnit(string name, float x, string player = Players.PLAYER_1,
        MovementSpaceType space = MovementSpaceType.Ground, TargetType type = TargetType.Unit)
    {
        var unit = Field.AddUnit(player, x, fill: t =>
        {
            t.movementSpaceType = space;
            t.Object.Add<ModifiersBehaviour>();
        });
        (unit.Object.Name, unit.targetType) = (name, type);
        return unit;
    }

    private T Spawn<T>(float duration = 1, Action<SceneObject>? fill = null) where T : AreaEffectBehaviour, new()
    {
        var area = PoolManager.Spawn(Template.Build("area", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<T>();
            fill?.Invoke(o);
        }))!.Get<T>()!;
        (area.areaEffect.Range, area.areaEffect.TargetPlayerFlags, area.Duration) = (100, PlayerFlags.Player1, duration);
        area.AddAreaEffectDelegate(this);
        start = Time.Step;
        return area;
    }

    private static GenericAreaDamageConfiguration Fire(float damage) => new()
    {
        duration = 2, range = 100, totalDamage = damage, modifierDuration = 0.2f, damageType = DamageType.Fire,
        targetPlayers = [Players.PLAYER_1], targetType = TargetType.All, movementSpace = MovementSpaceType.Ground,
    };

    [Fact]
    public void A_grenade_leaves_ground_that_hurts_its_enemies_unless_this_flight_shouldnt()
    {
        var (enemy, friend) = (AddUnit("enemy", 200), AddUnit("friend", 210, Players.PLAYER_0));
        var ground = Template.Build("ground", o =>
        {
            o.Add<PoolableBehaviour>();
            o.Add<AreaEffectDamage>();
        });
        var grenade = Shots.Of<ParabolaBehaviour>(p =>
        {
            p.returnToPoolOnDestinationReached = true;
            p.Object.Add<GenericAreaCreatorGrenadeScript>().areaTemplate = ground;
        });
        foreach (var (leavesGround, areas) in new[] { (false, 0), (true, 1) })
        {
            var shot = Shots.Take<ParabolaBehaviour>(grenade);
            var creator = shot.Get<GenericAreaCreatorGrenadeScript>()!;
            creator.Configure(Fire(30) with { targetPlayers = null });
            if (!leavesGround) creator.SetShouldSpawnArea(false);
            (shot.t1, shot.g) = (0.5f, -900);
            shot.Fire(Vector3.Zero, new Vector3(200, 0, 0), Shots.At(200, 0));
            GameLoop.RunSeconds(0.7);
            var found = new List<AreaEffectDamage>();
            SceneObject.FindAll(found);
            Assert.Equal(areas, found.Count(area => area.Object.ActiveInScene));
        }
        var before = enemy.health!.currentHealth;
        GameLoop.RunSeconds(1);
        Assert.True(enemy.health.currentHealth < before);
        Assert.Equal(friend.health!.initHealth, friend.health.currentHealth);
    }

    [Fact]
    public void It_reaches_those_inside_at_once_and_every_half_second_until_it_ends()
    {
        AddUnit("near", 90);
        AddUnit("far", 300);
        AddUnit("friend", 0, Players.PLAYER_0);
        var area = Spawn<AreaEffectBehaviour>(duration: 1.2f);
        area.Init();
        GameLoop.RunSeconds(2);
        Assert.Equal([("near", 1L), ("near", 16), ("near", 31)], reached);
        Assert.False(area.Object.ActiveSelf);
    }

    [Fact]
    public void It_takes_only_what_it_is_meant_for()
    {
        AddUnit("walker", 0);
        AddUnit("flyer", 10, space: MovementSpaceType.Air);
        AddUnit("tower", 20, type: TargetType.Structure);
        var area = Spawn<AreaEffectBehaviour>(duration: -1);
        (area.areaEffect.TargetType, area.areaEffect.MovementSpaceType) = (TargetType.Unit, MovementSpaceType.Ground);
        area.Init();
        GameLoop.RunSeconds(10);
        Assert.Equal(["walker"], reached.Select(r => r.Name).Distinct());
        Assert.True(area.Object.ActiveSelf); // endless
        area.FinishEffect();
        Assert.False(area.Object.ActiveSelf);
    }

    [Fact]
    public void Fire_burns_those_inside_once_however_many_fires_there_are()
    {
        var unit = AddUnit("unit", 0);
        for (var i = 0; i < 2; i++) Spawn<AreaEffectDamage>().Init(Fire(damage: 10));
        GameLoop.RunSeconds(0.9);
        Assert.Single(unit.modifiers!.CollectAllModifiers([]));
        Assert.InRange(unit.health!.GetCurrentHealth(), 80, 86); // 10 in each half second

        unit.Transform.Place(new Vector3(500, 0, 0));
        unit.Get<QuadTreeBehaviour>()!.UpdatePosition();
        GameLoop.RunSeconds(0.7);
        Assert.Empty(unit.modifiers.CollectAllModifiers([]));
        var left = unit.health.GetCurrentHealth();
        GameLoop.RunSeconds(1);
        Assert.Equal(left, unit.health.GetCurrentHealth());
    }

    [Fact]
    public void Its_settings_say_how_much_it_slows()
    {
        var unit = AddUnit("unit", 0);
        var area = Spawn<AreaEffectSlow>();
        area.OnConfiguration(Field.Settings("""
            { "areaEffect": { "range": 50.0, "movementSpaceType": -1, "targetType": -1 }, "slow": { "duration": 0.7, "multiplier": 0.4 } }
            """));
        area.Init();
        GameLoop.Run(4);
        Assert.Equal(0.7f, unit.modifiers!.GetModifier<SpeedModifier>()!.Duration.total);
    }

    [Fact]
    public void It_stays_until_its_first_model_has_faded()
    {
        var area = Spawn<AreaEffectBehaviour>(0.5f, o =>
        {
            var models = Enumerable.Range(1, 2).Select(i =>
            {
                var decal = new SceneObject($"decal {i}", o);
                decal.Add<Sprite>();
                var model = o.Add<AreaEffectModelDecal>();
                (model.decal, model.fadeOutTime) = (decal, 0.4f * i);
                return (AreaEffectModel)model;
            });
            var all = o.Add<AreaEffectModelComposite>();
            all.models = [.. models];
            o.Get<AreaEffectBehaviour>()!.effectModel = all;
        });
        var sprite = area.Object.Child("decal 1")!.Get<Sprite>()!;
        area.Init();
        Assert.Equal(0, sprite.Alpha);
        GameLoop.RunSeconds(0.45);
        Assert.Equal(1, sprite.Alpha);
        GameLoop.RunSeconds(0.25);
        Assert.True(area.Object.ActiveSelf);
        Assert.InRange(sprite.Alpha, 0.2f, 0.8f);
        GameLoop.RunSeconds(0.3);
        Assert.False(area.Object.ActiveSelf);
    }

    [Theory]
    [InlineData(false, 80, 0)]
    [InlineData(true, 20, 50)] // pushed out to its ring, and nobody from beyond it
    [InlineData(true, 80, 80)]
    [InlineData(false, 0, 0)]
    [InlineData(true, 0, 0)] // at the exact center there is no direction to push
    public void A_vortex_draws_in_and_an_inverted_one_pushes_out(bool inverted, float from, float to)
    {
        var unit = Field.AddWalker(from, 0, player: Players.PLAYER_1);
        unit.Object.Add<ModifiersBehaviour>();
        unit.Get<TargetableBehaviour>()!.modifiers = unit.Get<ModifiersBehaviour>();
        Spawn<AreaEffectBehaviour>(fill: o =>
        {
            var vortex = inverted ? o.Add<AreaEffectVortexInvertedDelegate>() : o.Add<AreaEffectVortexDelegate>();
            (vortex.areaEffect, vortex.modifierIdentifier, vortex.duration) = (o.Get<AreaEffectBehaviour>()!, "vortex", 0.42f);
        }).Init();
        GameLoop.RunSeconds(2);
        Assert.Equal(to, unit.Transform.Position.X, 6f);
        Assert.Equal(0, unit.Transform.Position.Y, 0.01f);
    }

    [Fact]
    public void It_can_stun_and_weaken_as_long_as_somebody_stays_in_it()
    {
        var unit = AddUnit("unit", 0);
        unit.Object.Add<DamageModifierBehaviour>();
        var stun = unit.Object.Add<StunActionScript>();
        Spawn<AreaEffectBehaviour>(duration: 2, fill: o =>
        {
            var area = o.Get<AreaEffectBehaviour>()!;
            var stunning = o.Add<AreaEffectStunDelegate>();
            (stunning.areaEffect, stunning.modifierIdentifier, stunning.duration) = (area, "stun", 0.7f);
            var weakness = o.Add<AreaEffectWeaknessDelegate>();
            (weakness.areaEffect, weakness.modifierIdentifier) = (area, "weakness");
            (weakness.weaknessDuration, weakness.weaknessDamageMultiplier) = (0.7f, 0.5f);
        }).Init();
        (bool, float) State() => (stun.stunCount > stun.removeStuns, unit.Get<DamageModifierBehaviour>()!.damageMultiplier);
        GameLoop.RunSeconds(1.9);
        Assert.Equal((true, 0.5f), State());
        GameLoop.RunSeconds(1);
        Assert.Equal((false, 1f), State());
    }
}
