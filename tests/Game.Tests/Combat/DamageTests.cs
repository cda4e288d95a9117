using Quellmarch.Engine.Tests;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Combat;

public sealed class DamageTests
{
    private readonly Damage blast = new() { minDamage = 10, maxDamage = 30, rangeType = RangeType.Area, areaDamageRange = 100 };

    public DamageTests() => _ = new Field();

    private static float Lost(TargetableBehaviour unit) => MathF.Round(unit.health!.initHealth - unit.health.currentHealth, 2);

    private void Explode(float x = 0, float y = 0, float height = 0, TargetableBehaviour? aimedAt = null,
        PlayerFlags players = PlayerFlags.All, List<TargetableBehaviour>? hit = null) =>
        Utils.DoDamage(null, new Vector3(x, y, height), new DamageParameter { damage = blast, target = aimedAt, targetPlayersFlags = players }, hit);

    [Theory]
    [InlineData(0, 0, 30)]
    [InlineData(50, 0, 20)]
    [InlineData(0, 37.5f, 20)]
    [InlineData(100, 0, 10)]
    [InlineData(400, 0, 10)]
    public void An_area_blow_fades_to_its_minimum_and_no_further(float x, float y, float expected) =>
        Assert.Equal(expected, blast.GetAreaDamage(new Vector2(x, y)), 0.001f);

    [Fact]
    public void A_big_body_touched_at_its_edge_takes_the_minimum()
    {
        var boss = Field.AddUnit(Players.PLAYER_1, 400, 0, fill: t => t.bounds = t.attackBounds = new Bounds(Vector3.Zero, new Vector3(700, 200, 0)));
        var far = Field.AddUnit(Players.PLAYER_1, 101, 0);
        Explode();
        Assert.Equal((10, 0), (Lost(boss), Lost(far)));
    }

    [Fact]
    public void A_blast_hits_whom_it_should()
    {
        var ground = Field.AddUnit(Players.PLAYER_1);
        var friend = Field.AddUnit(Players.PLAYER_0);
        var flyer = Field.AddUnit(Players.PLAYER_1, fill: t => (t.movementSpaceType, t.targetPoint) = (MovementSpaceType.Air, new Vector2(0, 40)));
        var hit = new List<TargetableBehaviour>();
        Explode(players: PlayerFlags.Player1, hit: hit);
        Assert.Equal((30, 0, 0), (Lost(ground), Lost(friend), Lost(flyer)));
        Assert.Equal([ground], hit);
        Explode(aimedAt: flyer);
        Explode(height: 40);
        Assert.Equal((30, 60), (Lost(ground), Lost(flyer)));
        blast.considerAllMovementSpace = true;
        Explode();
        Assert.Equal((60, 30, 90), (Lost(ground), Lost(friend), Lost(flyer)));
    }

    /// <summary>The search tree divides the field between him and his place on the ground.</summary>
    [Fact]
    public void A_blast_hits_a_flyer_high_above_his_place()
    {
        for (var i = 0; i < 8; i++) Field.AddUnit(Players.PLAYER_1, -500 - 10 * i, -400);
        var flyer = Field.AddUnit(Players.PLAYER_1, 300, -30, fill: static t =>
            (t.movementSpaceType, t.bounds) = (MovementSpaceType.Air, new Bounds(new Vector3(0, 60, 0), new Vector3(32, 36, 0))));
        blast.areaDamageRange = 25;
        Explode(300, -30, aimedAt: flyer);
        Assert.Equal(30, Lost(flyer));
    }

    [Fact]
    public void A_health_with_several_bodies_is_hit_once_even_if_the_blow_causes_others()
    {
        // Hit in this order: the mine's own explosion comes between two bodies with the same health.
        var body = Field.AddUnit(Players.PLAYER_1);
        var mine = Field.AddUnit(Players.PLAYER_1, health: 1);
        var arm = Field.AddUnit(Players.PLAYER_1);
        body.health!.hasMultipleTargets = true;
        arm.health = body.health;
        mine.health!.EventDeath.Add(_ => Explode(500));
        blast.distributedDamage = true;
        Explode(players: PlayerFlags.Player1);
        Assert.Equal(10, Lost(body));
    }

    [Theory]
    [InlineData(RangeType.Melee, 100, TargetType.Unit, 90)]
    [InlineData(RangeType.Ranged, 100, TargetType.Unit, 30)]
    [InlineData(RangeType.Ranged, 0, TargetType.Structure, 20)]
    public void Factors_multiply(RangeType rangeType, int criticalChance, TargetType type, float expected)
    {
        var unit = Field.AddUnit(Players.PLAYER_1, fill: t => t.targetType = type);
        var damage = new Damage
        {
            minDamage = 10, maxDamage = 10, rangeType = rangeType, criticalChance = criticalChance,
            criticalMultiplier = 3, meleeVsRangedMultiplier = 3, structureDamageMultiplier = 2,
        };
        Utils.DoDamage(null, Vector3.Zero, new DamageParameter { damage = damage, target = unit });
        Assert.Equal(expected, Lost(unit));
        unit.health!.Kill();
        var hit = new List<TargetableBehaviour>();
        Utils.DoDamage(null, Vector3.Zero, new DamageParameter { damage = damage, target = unit }, hit);
        Assert.Empty(hit);
    }

    [Fact]
    public void A_ray_strikes_ten_times_a_second()
    {
        var unit = Field.AddUnit(Players.PLAYER_1, 50, 0);
        var ray = new SceneObject("ray");
        ray.Add<ProjectileDamageScript>().damage.SetDamage(new Damage { minDamage = 2, maxDamage = 2 });
        var rate = ray.Add<RateDamageScript>();
        var aim = new AttackTarget();
        aim.SetTarget(unit);
        rate.EnableDamage(aim);
        GameLoop.RunSeconds(1);
        Assert.InRange(Lost(unit), 18, 20);
        rate.DisableDamage();
        var lost = Lost(unit);
        GameLoop.RunSeconds(1);
        Assert.Equal(lost, Lost(unit));
    }

    [Fact]
    public void Progressive_damage_grows_to_its_maximum()
    {
        var (progressive, damage) = (new ProgressiveDamage(), new Damage { minDamage = 10, maxDamage = 50 });
        progressive.Configure(1, 0.25f, damage);
        progressive.Reset(damage);
        var seen = new List<float> { damage.maxDamage };
        for (var i = 0; i < 10; i++)
            if (progressive.UpdateDamage(0.125f, damage)) seen.Add(damage.minDamage);
        Assert.Equal([10, 20, 30, 40, 50, 50], seen);
    }

    [Fact]
    public void Armor_settings_multiply_only_upwards()
    {
        var armor = new SceneObject("unit").Add<ArmorBehaviour>();
        armor.OnConfiguration(Field.Settings("""{ "armor": { "armor": 20.0, "armorMultiplier": 0.5 } }"""));
        Assert.Equal(20, armor.armor.value);
        armor.OnConfiguration(Field.Settings("""{ "armor": { "armorMultiplier": 2.0, "fireResistance": 5.0 } }"""));
        Assert.Equal((40, 5), (armor.armor.value, armor.resistances.fireResistance));
        armor.OnConfiguration(Field.Settings("""{ "armor": { "armorMultiplier": 2.0 } }"""));
        Assert.Equal(40, armor.armor.value);
    }

    [Fact]
    public void Blows_can_be_weighed_without_hurting_anybody()
    {
        var unit = Field.AddUnit(Players.PLAYER_1, fill: static t => t.Object.Add<ArmorBehaviour>().armor.value = 60);
        var scale = unit.Object.Add<ArmySniperTargetMultipleScript>();
        scale.AddDamage(new DamageData { damage = 100 });
        scale.AddDamage(new DamageData { damage = 100, armorPenetration = 50 });
        Assert.Equal((130, 0), (scale.damage, Lost(unit)));
    }

    [Fact]
    public void Steady_fire_allocates_nothing()
    {
        for (var i = 0; i < 50; i++) Field.AddUnit(Players.PLAYER_1, i, 0, health: 1e9f);
        for (var i = 0; i < 100; i++) Explode();
        Assert.Equal(0, Allocated.By(() =>
        {
            for (var i = 0; i < 100; i++) Explode();
        }));
    }
}
