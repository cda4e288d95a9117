using Quellmarch.Engine.Sprites;

namespace Quellmarch.Game.Tests.Battlefield;

public sealed class EnemyUnitTests
{
    public EnemyUnitTests()
    {
        _ = new Field();
        Clips.Add("idle", "walk");
    }

    private static Template Enemy(Action<EnemyUnitScript>? fill = null) => Template.Build("enemy", o =>
    {
        o.Add<PoolableBehaviour>();
        var targetable = o.Add<TargetableBehaviour>();
        (targetable.playerName, targetable.targetType) = (Players.PLAYER_1, TargetType.Unit);
        var model = new SceneObject("Model", o);
        model.Add<Sprite>();
        model.Add<SpriteAnimator>();
        var script = o.Add<EnemyUnitScript>();
        (script.animationsConfiguration.idleAnimationClip, script.animationsConfiguration.walkAnimationClip) = ("idle", "walk");
        fill?.Invoke(script);
    });

    [Fact]
    public void A_lean_template_becomes_a_whole_enemy()
    {
        var unit = PoolManager.Spawn(Enemy(e => e.relocateOverlappingPriority = [7]))!;
        var targetable = unit.Get<TargetableBehaviour>()!;
        var health = unit.Get<HealthBehaviour>()!;
        Assert.Equal((health, unit.Get<ArmorBehaviour>(), unit.Get<EnemyUnitScript>()), (targetable.health, health.armor, targetable.CachedUnitScript));
        Assert.Equal((7, Layer.LayerName.Entities), (unit.Get<RelocateOverlappingScript>()!.Priority, unit.Get<LayerBehaviour>()!.LayerName));
        Assert.NotNull(unit.Get<SquadUnitScript>());
        health.initHealth = health.currentHealth = 100;
        unit.Get<MovementBehaviour>()!.speed = 3;
        var animator = unit.GetInChildren<SpriteAnimator>()!;
        GameLoop.RunSeconds(0.1);
        Assert.Equal("idle", animator.CurrentClip!.Name);
        unit.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(new SceneObject("zone"), 200, new Vector2(300, 0));
        GameLoop.RunSeconds(0.1);
        Assert.Equal("walk", animator.CurrentClip!.Name);
        health.Kill();
        Assert.False(unit.ActiveSelf);
    }

    [Fact]
    public void What_the_template_has_stays()
    {
        var unit = PoolManager.Spawn(Enemy(e =>
        {
            e.addSquadUnit = false;
            e.Object.Add<LayerBehaviour>().layerName = Layer.LayerName.Decals;
            e.Object.Add<SimpleAnimationDeathHandlerBehaviour>();
        }))!;
        Assert.Equal(Layer.LayerName.Decals, unit.Get<LayerBehaviour>()!.LayerName);
        Assert.IsType<SimpleAnimationDeathHandlerBehaviour>(unit.Get<DeathActionScript>());
        Assert.Null(unit.Get<SquadUnitScript>());
    }

    [Fact]
    public void Two_ways_to_rest_are_a_mistake()
    {
        Log.ErrorsAreFatal = false;
        var messages = new List<string>();
        Log.Written.Add(entry => messages.Add(entry.Message));
        PoolManager.Spawn(Enemy(e => e.Object.Add<IdleBehaviour>()));
        Assert.Contains(messages,
            m => m.Contains("Failed to create dynamically IdleBehaviour for animation idle, it already contains a script IdleBehaviour."));
    }

    [Fact]
    public void A_unit_taken_out_of_play_comes_back_as_it_was()
    {
        var unit = Field.AddUnit(Players.PLAYER_0, fill: t =>
        {
            t.Object.Add<DisableActionScript>();
            t.Object.Add<ActionsBehaviour>();
            t.Object.Add<UnitScript>();
        });
        var script = unit.CachedUnitScript!;
        script.SetActive(false);
        Assert.Equal((false, false, false, true), (script.Targetable, script.Selectable, script.Vulnerable, unit.Get<DisableActionScript>()!.IsDisabled));
        script.SetActive(true);
        Assert.Equal((true, true, true, false), (script.Targetable, script.Selectable, script.Vulnerable, unit.Get<DisableActionScript>()!.IsDisabled));
    }

    [Fact]
    public void The_frightened_run_away_in_haste_and_then_walk_as_before()
    {
        var unit = PoolManager.Spawn(Enemy(e => e.Object.Add<FleeBehaviour>()))!;
        var (health, movement, flee) = (unit.Get<HealthBehaviour>()!, unit.Get<MovementBehaviour>()!, unit.Get<FleeBehaviour>()!);
        health.initHealth = health.currentHealth = 100;
        movement.speed = 2;
        flee.OnConfiguration(Field.Settings("""{ "flee": { "minRange": 60.0, "maxRange": 60.0, "damageToMove": 10.0, "speedFactor": 2.0 } }"""));
        var attacker = Field.AddUnit(Players.PLAYER_0, 100);
        GameLoop.RunSeconds(2);
        health.doDamage(new DamageData(attacker.Object, 20, DamageType.Normal, RangeType.Ranged));
        GameLoop.RunSeconds(0.2);
        Assert.Equal((true, 4), (flee.IsRunning(), movement.GetSpeed()));
        GameLoop.RunSeconds(1);
        Assert.Equal((false, 2), (flee.IsRunning(), movement.GetSpeed()));
        Assert.Equal(-60, unit.Transform.Position.X, 1f);
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 0)]
    public void Others_come_out_of_the_dead(bool forced, int count)
    {
        var brood = Enemy();
        var unit = PoolManager.Spawn(Enemy(e =>
        {
            var script = e.Object.Add<SpawnUnitsOnDeathScript>();
            (script.unitTemplate, script.unitCount) = (brood, 3);
        }))!;
        unit.Transform.Place(new Vector3(50, 50, 0));
        unit.Get<HealthBehaviour>()!.currentHealth = 10;
        var zone = new SceneObject("zone").Add<EnemiesPatrolZoneBehaviour>();
        zone.range = 100;
        unit.Get<PatrolZoneAIActionBehaviour>()!.SetPatrolZone(zone);
        GameLoop.Run(2);
        unit.Get<HealthBehaviour>()!.InternalKill(forced);
        var world = UniqueGameObjects.GetWorld()!;
        Assert.Equal(count, world.GetPlayerUnits(Players.PLAYER_1).Count);
        Assert.All(world.GetPlayerUnits(Players.PLAYER_1), young =>
        {
            Assert.InRange(Vector2.Distance(young.GetPosition(), new Vector2(50, 50)), 9, 41);
            Assert.Equal(zone, young.Get<PatrolZoneAIActionBehaviour>()!.GetPatrolZone());
        });
    }

    [Fact]
    public void A_unit_that_arrives_from_outside_cannot_be_hurt_until_it_is_there()
    {
        var unit = PoolManager.Spawn(Enemy(e => e.Object.Add<UnitSpawnScript>()))!;
        var health = unit.Get<HealthBehaviour>()!;
        health.initHealth = health.currentHealth = 10;
        unit.Get<MovementBehaviour>()!.speed = 3;
        unit.Transform.Place(new Vector3(-1100, 0, 0));
        var spawn = unit.Get<UnitSpawnScript>()!;
        spawn.Spawn(new Vector3(-900, 0, 0));
        GameLoop.RunSeconds(0.5);
        Assert.Equal((true, false), (spawn.IsRunning(), health.Enabled));
        GameLoop.RunSeconds(1.5);
        Assert.Equal((false, true), (spawn.IsRunning(), health.Enabled));
        Assert.InRange(unit.Transform.Position.X, -1001, -980);
        Assert.True(unit.Get<NavMovement>()!.PathfindingEnabled);
    }

    [Fact]
    public void A_flyer_comes_in_along_its_path()
    {
        var unit = PoolManager.Spawn(Enemy(e => e.Object.Add<FlyingUnitSpawnScript>()))!;
        unit.Get<HealthBehaviour>()!.currentHealth = 10;
        var spawn = unit.Get<FlyingUnitSpawnScript>()!;
        GameLoop.Run(2);
        spawn.Confgure([new(400, 100, 0), new(0, 100, 0)], 0.6f);
        spawn.Spawn();
        GameLoop.RunSeconds(0.55);
        var sprite = unit.GetInChildren<Sprite>()!;
        Assert.Equal((200, true), (MathF.Round(unit.Transform.Position.X / 20) * 20, sprite.FlipX));
        Assert.True(spawn.IsRunning());
        GameLoop.RunSeconds(0.6);
        Assert.Equal((false, true, 1), (spawn.IsRunning(), unit.Get<NavMovementBehaviour>()!.CanMove, sprite.Alpha));
        Assert.InRange(unit.Transform.Position.X, -10, 20);
    }
}
