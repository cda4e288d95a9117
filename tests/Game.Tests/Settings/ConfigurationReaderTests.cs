namespace Quellmarch.Game.Tests.Settings;

public sealed class ConfigurationReaderTests
{
    public ConfigurationReaderTests() => GameLoop.Reset();

    private static Configuration New() => ConfigurationFactory.createConfiguration();

    [Fact]
    public void A_damage_keeps_what_its_block_leaves_out()
    {
        var damage = new Damage { armorPenetration = 7, structureDamageMultiplier = 1.5f };
        var search = new TargetSearcherParams { ignoreBarriers = true };
        var unit = New().dict("damage", New().farray("minDamage", 10, 20).f("maxDamage", 30).f("damageMultiplier", 2).i("damageType", 2).i("targetType", 4));
        ConfigurationUtils.ConfigureDamage(unit, damage, search, "beamDamage"); // no such block
        Assert.Equal((0f, TargetType.All), (damage.maxDamage, search.targetType));

        ConfigurationUtils.ConfigureDamage(unit, damage, search);
        Assert.Equal((20f, 60f, 7f, 1f, DamageType.Fire),
            (damage.minDamage, damage.maxDamage, damage.armorPenetration, damage.structureDamageMultiplier, damage.damageType));
        Assert.Equal((TargetType.Structure, true), (search.targetType, search.ignoreBarriers));
        Assert.Throws<KeyNotFoundException>(() => ConfigurationUtils.ConfigureDamage(New().dict("damage", New()), damage, null));
    }

    [Theory]
    [InlineData(0.3, 0.7)]
    [InlineData(1.2, -0.2)]
    public void A_reload_begins_after_the_wind_up(float windUp, float expected)
    {
        var errors = 0;
        Log.Written.Add(entry => errors += entry.Level == LogLevel.Error ? 1 : 0);
        var range = new Range();
        var reload = new SceneObject("gun").Add<ReloadAttackBehaviour>();
        ConfigurationUtils.ConfigureRange(New().dict("range", New().f("maxRange", 200).f("rangeMultiplier", 1.5f).f("reload", 1)),
            range, reload, reload.Object, new Cooldown { cooldown = windUp });
        Assert.Equal((300f, 1f), (range.maxRange, reload.RateOfFire));
        Assert.Equal(expected, reload.reloadTime.total, 1e-5);
        Assert.Equal(expected > 0 ? 0 : 1, errors);
    }

    [Fact]
    public void A_multiplier_does_not_grow_with_every_take_from_the_pool()
    {
        var range = new Range(10, 100);
        var unit = New().dict("range", New().f("rangeMultiplier", 1.5f));
        for (var take = 0; take < 3; take++) ConfigurationUtils.ConfigureRange(unit, range, null, null, new Cooldown());
        Assert.Equal((15f, 150f), (range.minRange, range.maxRange));
    }

    [Fact]
    public void An_area_keeps_its_duration_and_reaches_all_players_unless_told_otherwise()
    {
        var area = new SceneObject("fire").Add<AreaEffectBehaviour>();
        area.Duration = 5;
        area.areaEffect.TargetPlayerFlags = PlayerFlags.Player1;
        area.OnConfiguration(New().dict("areaEffect", New().f("range", 80).i("movementSpaceType", 1).i("targetType", -1)));
        Assert.Equal((5f, 80f, PlayerFlags.All, MovementSpaceType.Ground),
            (area.Duration, area.areaEffect.Range, area.areaEffect.TargetPlayerFlags, area.areaEffect.MovementSpaceType));
    }
}
