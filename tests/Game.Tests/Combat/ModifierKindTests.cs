using Quellmarch.Engine.Sprites;
using Quellmarch.Game.Tests.Battlefield;
using Quellmarch.Toolbox;

namespace Quellmarch.Game.Tests.Combat;

/// <summary>The effect of each kind of modifier on a unit.</summary>
public sealed class ModifierKindTests
{
    private readonly TargetableBehaviour unit;

    public ModifierKindTests()
    {
        _ = new Field();
        unit = AddUnit();
    }

    private HealthBehaviour Health => unit.health!;
    private MovementBehaviour Movement => unit.Get<MovementBehaviour>()!;
    private ArmorBehaviour Armor => unit.armor!;

    private static TargetableBehaviour AddUnit(UnitSize size = UnitSize.Medium, float stunFactor = 1) =>
        Field.AddUnit(Players.PLAYER_1, health: 1000, fill: t =>
    {
        t.unitSize = size;
        t.Object.Add<ArmorBehaviour>();
        t.Object.Add<MovementBehaviour>().speed = 3;
        t.Object.Add<NavMovementBehaviour>();
        t.Object.Add<DamageModifierBehaviour>();
        t.Object.Add<RangeMultiplier>();
        t.Object.Add<StunActionScript>();
        t.Object.Add<ActionsBehaviour>();
        t.Object.Add<ModifiersBehaviour>();
        new SceneObject("Model", t.Object).Add<SpriteAnimator>();
    });

    private static void Run(float seconds) => GameLoop.Run((int)MathF.Round(seconds * 30) * 2);

    private T Apply<T>(string name, Action<T> configure) where T : Modifier, new() => ModifierUtils.AddModifier(unit.modifiers, name, configure)!;

    private void Remove(string name) => unit.modifiers!.RemoveModifier(name);

    private bool Has(string name) => unit.modifiers!.GetModifier(name) != null;

    private float Strike(float damage, RangeType rangeType = RangeType.Melee, bool instakill = false)
    {
        var before = Health.currentHealth;
        Health.doDamage(new DamageData(null, damage, DamageType.True, rangeType, instakill: instakill));
        return before - Health.currentHealth;
    }

    [Fact]
    public void Factors_combine_and_return_exactly()
    {
        var speeds = new List<float>();
        void Slow(string name, float factor) { Apply<SpeedModifier>(name, m => m.Configure(null, factor, 9)); speeds.Add(Movement.speedMultiplier); }
        void End(string name) { Remove(name); speeds.Add(Movement.speedMultiplier); }
        Slow("slow", 0.5f);
        Slow("haste", 1.5f);
        Slow("slow", 0.25f);
        Slow("root", 0);
        End("slow");
        End("root");
        End("haste");
        Assert.Equal([0.5f, 0.75f, 0.375f, 0, 0, 1.5f, 1], speeds);

        unit.visionRange = 251.3f;
        float[] odd = [0.1f, 0.7f, 1.3f, 1 / 3f];
        foreach (var factor in odd) Apply<VisionRangeModifier>($"{factor}", m => m.Configure(null, 9, factor));
        foreach (var factor in odd) Remove($"{factor}");
        Assert.Equal(251.3f, unit.visionRange);
    }

    [Fact]
    public void A_speed_that_is_changed_meanwhile_keeps_that_change()
    {
        Apply<SpeedModifier>("slow", m => m.Configure(null, 0.5f, 9));
        Movement.speedMultiplier *= 3;
        Apply<SpeedModifier>("haste", m => m.Configure(null, 2, 9));
        Assert.Equal(3, Movement.speedMultiplier);
        unit.modifiers!.RemoveAllModifiers();
        Assert.Equal(3, Movement.speedMultiplier);
    }

    [Fact]
    public void Armor_and_resistance_add_up_by_type()
    {
        Armor.armor.value = 5;
        Apply<BaseArmorBuffModifier>("armour", m => m.Configure(null, 9, 10));
        Apply<ResistanceModifier>("resistance", m => m.Configure(null, DamageType.Normal, 20, 9));
        Assert.Equal((35, 0), (Armor.armor.value, Armor.resistances.fireResistance));
        Apply<ResistanceModifier>("resistance", m => m.Configure(null, DamageType.Fire, 30, 9));
        Assert.Equal((15, 30), (Armor.armor.value, Armor.resistances.fireResistance));
        Apply<ResistanceModifier>("resistance", m => m.Configure(null, DamageType.True, 30, 9));
        Assert.Equal((15, 0), (Armor.armor.value, Armor.resistances.fireResistance));
        unit.modifiers!.RemoveAllModifiers();
        Assert.Equal(5, Armor.armor.value);
    }

    [Fact]
    public void Both_range_modifiers_reach_farther_for_a_while()
    {
        var range = unit.Get<RangeMultiplier>()!;
        Apply<RangeModifierBehaviour>("one", m => m.Configure(null, 1.5f, 1));
        Apply<RangeModifier>("two", m => m.Configure(null, 2, 2));
        Assert.Equal(3, range.rangeMultiplier);
        Run(1.1f);
        Assert.Equal(2, range.rangeMultiplier);
        Run(1);
        Assert.Equal(1, range.rangeMultiplier);
    }

    [Fact]
    public void Damage_is_spread_over_the_time()
    {
        var blows = new List<float>();
        Health.EventDamageReceived.Add((_, damage) => blows.Add(damage.damage));
        Action<BaseDamageModifier> burn = m =>
            m.Configure(new BaseDamageModifierConfiguration { duration = 2, totalDamage = 100, damageType = DamageType.True });
        Apply("fire", burn);
        Run(3);
        Assert.Equal(20, blows.Count);
        Assert.All(blows, damage => Assert.Equal(5, damage, 0.001f));
        Assert.False(Has("fire"));

        Apply("fire", burn);
        Run(1);
        Apply<BaseDamageModifier>("fire", m => m.Configure(new BaseDamageModifierConfiguration { duration = 2, totalDamage = 9000 }));
        Run(3);
        Assert.Equal(50, blows.Count);
        Assert.Equal(5, blows[^1], 0.001f);
    }

    [Fact]
    public void Without_a_duration_nothing_ticks()
    {
        Health.currentHealth = 500;
        for (var i = 0; i < 6; i++)
        {
            Apply<BaseDamageModifier>("fire", m => m.Configure(new BaseDamageModifierConfiguration { totalDamage = 100 }));
            Apply<BaseHealingModifier>("heal", m => m.Configure(null, 0, 100));
            Apply<RelocateModifier>("push", m => m.Configure(new RelocateModifierConfiguration { distance = 100, direction = Vector2.UnitX }));
            Run(1 / 30f);
        }
        Assert.Equal((500, Vector2.Zero), (Health.currentHealth, unit.GetPosition()));
        Assert.Empty(unit.modifiers!.CollectAllModifiers([]));
    }

    [Fact]
    public void Healing_comes_at_once_or_later_but_not_to_the_dead()
    {
        Health.currentHealth = 100;
        Apply<BaseHealingModifier>("now", m => m.Configure(null, 2, 200));
        Run(2.2f);
        Assert.Equal(300, Health.currentHealth, 0.1f);
        Apply<DelayedHealingModifier>("later", m => m.Configure(null, 2, 4, 0.5f));
        Run(1.9f);
        Assert.Equal(300, Health.currentHealth, 0.1f);
        Run(0.2f);
        Assert.True(Has("later_AfterDelay"));
        Run(4.1f);
        Assert.Equal(800, Health.currentHealth, 0.1f);
        Apply<DelayedHealingModifier>("later", m => m.Configure(null, 1, 4, 0.5f));
        Health.Kill();
        Run(2);
        Assert.Equal(0, Health.currentHealth);
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(0.5f, 1)]
    [InlineData(0, 0)]
    public void A_stun_lasts_as_long_as_the_unit_lets_it(float factor, float seconds)
    {
        unit.Get<StunActionScript>()!.OnConfiguration(Field.Settings($$"""{ "stunDurationMultiplier": {{factor:0.0}} }"""));
        Apply<BaseStunModifier>("stun", m => m.Configure(null, 2));
        var steps = 0;
        for (var i = 0; i < 90; i++)
        {
            Run(1 / 30f);
            if (!Movement.CanMove) steps++;
        }
        Assert.Equal(seconds * 30, steps, 2f);
        Assert.False(Has("stun"));
    }

    [Fact]
    public void A_generic_modifier_stuns_once_however_high_its_count()
    {
        var stun = unit.Get<StunActionScript>()!;
        Apply<GenericModifier>("curse",
            m => m.Configure(null, 1, new GenericModifierConfiguration { speedMultiplier = 0.5f, damageMultiplier = 1.2f, stunCount = 3 }));
        Assert.Equal((0.5f, 1.2f, 1), (Movement.speedMultiplier, unit.Get<DamageModifierBehaviour>()!.damageMultiplier, stun.stunCount));
        Run(1.2f);
        Assert.Equal((1, 1, 0, true), (Movement.speedMultiplier, unit.Get<DamageModifierBehaviour>()!.damageMultiplier, stun.stunCount, Movement.CanMove));
    }

    [Fact]
    public void The_last_freeze_thaws_the_unit()
    {
        var animator = unit.GetInChildren<SpriteAnimator>()!;
        Apply<FreezeModifier>("snow", m => m.Configure(null, 9));
        Apply<FreezeModifier>("ice", m => m.Configure(null, 9));
        Remove("snow");
        Run(0.1f);
        Assert.Equal((true, false, false), (unit.IsFreezed, animator.Enabled, Movement.CanMove));
        Remove("ice");
        Run(0.1f);
        Assert.Equal((false, true, true), (unit.IsFreezed, animator.Enabled, Movement.CanMove));
    }

    [Fact]
    public void A_shield_bears_what_it_can_and_the_blow_that_breaks_it()
    {
        Action<UnitShieldModifier> shield = m =>
            m.Configure(new UnitShieldModifierConfiguration { shieldHitpoints = 500, invulnerableTime = 1, shieldDuration = 60 });
        var first = Apply("shield", shield);
        Assert.Equal(0, Strike(900));
        Run(1.1f);
        Apply("second", shield);
        Assert.Equal((0, 0, 0), (Strike(200), Strike(200), first.CurrentDamageRecieved - 400));
        Assert.Equal((0, 500), (Strike(200), first.CurrentDamageRecieved));
        Run(0.1f);
        Assert.False(Has("shield"));
        Remove("second");
        Assert.Equal(200, Strike(200));
        Apply("shield", shield);
        Strike(1, instakill: true);
        Assert.False(Health.IsAlive());
    }

    [Fact]
    public void A_shield_may_let_one_kind_of_blow_through()
    {
        var shield = Apply<AbsorbRangeTypeDamageModifier>("shield", m =>
        {
            m.Configure(new UnitShieldModifierConfiguration { shieldHitpoints = 500, shieldDuration = 60 });
            m.ignoredRangeType = RangeType.Area;
        });
        Run(0.1f);
        Assert.Equal((0, 0, 30), (Strike(10), Strike(20, RangeType.Ranged), Strike(30, RangeType.Area)));
        Assert.Equal(30, shield.CurrentDamageRecieved);
    }

    [Theory]
    [InlineData(UnitSize.Small, 60)]
    [InlineData(UnitSize.Huge, 30)]
    public void A_push_carries_big_units_less_far_and_ends_at_a_wall(UnitSize size, float distance)
    {
        unit.unitSize = size;
        Action<RelocateModifier> push = m =>
            m.Configure(new RelocateModifierConfiguration { duration = 1, distance = 60, direction = Vector2.UnitX, checkNavMesh = true });
        Apply("push", push);
        Run(1.1f);
        Assert.Equal(distance, unit.GetPosition().X, 4f);
        unit.Transform.Place(new Vector3(995, 0, 0));
        Apply("push", push);
        Run(0.5f);
        Assert.False(Has("push"));
        Assert.InRange(unit.GetPosition().X, 995, 1000);
    }

    [Fact]
    public void A_speed_line_drives_up_to_its_limit_however_often_it_is_crossed()
    {
        for (var i = 0; i < 2; i++)
        {
            PeripheralSpeedlineSpeedModifier.Apply(null, unit, 2, 4, Movement, 1, null);
            Assert.Equal(4, Movement.GetSpeed(), 0.001f);
        }
        Assert.True(Has(ModifierIdentifiers.PeripheralSpeedlineSpeed));
        Run(1.1f);
        Assert.Equal(3, Movement.GetSpeed());
    }

    [Fact]
    public void A_bound_multiplier_changes_its_number_at_once()
    {
        var (speed, unbound) = (new SpeedStatMultiplier(), new SpeedStatMultiplier());
        speed.Set(0.5f);
        speed.Add(unit.Object);
        speed.Set(0.8f);
        unbound.Set(speed);
        unbound.Remove(unit.Object);
        Assert.Equal((0.8f, 0.8f), (Movement.speedMultiplier, unbound.Get()));
        unbound.Add(new SceneObject("stone"));
        speed.Remove(null);
        Assert.Equal(1, Movement.speedMultiplier);
    }

    [Fact]
    public void Regeneration_waits_until_nothing_has_hurt_for_a_while()
    {
        var healing = unit.Object.Add<UnitPassiveRegenerationBehaviour>();
        unit.Get<ActionsBehaviour>()!.ReloadActions();
        healing.OnConfiguration(Field.Settings("""{ "passiveRegeneration": { "regenPerSecond": 30.0, "idleTime": 3.0 } }"""));
        Run(0.1f);
        Strike(500);
        Run(2);
        Strike(100);
        Strike(0);
        Run(2.8f);
        Assert.Equal(400, Health.currentHealth);
        Run(1.2f);
        Assert.Equal(430, Health.currentHealth, 2f);
    }
}
