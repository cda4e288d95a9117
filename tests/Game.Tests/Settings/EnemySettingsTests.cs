namespace Quellmarch.Game.Tests.Settings;

public sealed class EnemySettingsTests
{
    private static readonly Dictionary<string, Action<Configuration>> loaders = new()
    {
        ["general"] = GameSettings.LoadSettings,
        ["army"] = ArmyGameSettings.LoadSettings,
        ["fellwright"] = FellwrightGameSettings.LoadSettings,
        ["peripheral"] = PeripheralGameSettings.LoadSettings,
        ["raad"] = RaadsGameSettings.LoadSettings,
    };

    private readonly Configuration settings = Load([.. loaders.Keys]);

    private static Configuration Load(params string[] tables)
    {
        var tree = ConfigurationFactory.createConfiguration();
        foreach (var table in tables) loaders[table](tree);
        return tree;
    }

    [Theory]
    [InlineData("fellwright", "fellwright_vilerunner", "fellwright_prison")]
    [InlineData("peripheral", "peripheral_unit_slavebot", "peripheral_door")]
    [InlineData("raad", "fenrir_wolf", "raad_boss_hand_special")]
    public void A_table_is_read_from_its_first_entry_to_its_last(string table, string first, string last) =>
        Assert.Equal([first, last], Load(table).GetKeys()!.Where(entry => entry == first || entry == last));

    [Fact]
    public void Tables_share_no_entry() =>
        Assert.Equal(loaders.Keys.Sum(table => Load(table).GetKeys()!.Count), settings.GetKeys()!.Count);

    [Theory]
    [InlineData("fellwright_fellswarm.range.reloadRandom", ConfigurationValueType.Float)]
    [InlineData("fellwright_blight_mother.unitsToSpawnOnDeath", ConfigurationValueType.Int)]
    [InlineData("fellwright_larva.rangeAttack.damage.rangeType", ConfigurationValueType.String)]
    [InlineData("fellwright_laboratory.energy", ConfigurationValueType.Int)]
    [InlineData("peripheral_unit_supressor.range.aimTime", ConfigurationValueType.Float)]
    [InlineData("peripheral_unit_taskmaster.lightning_attack.damage.areaDamageRange", ConfigurationValueType.Float)]
    [InlineData("peripheral_dead_body.chargeExplosion.timeTolive", ConfigurationValueType.Float)]
    [InlineData("peripheral_overseer.change_ground.rangeToAir.range.maxRange", ConfigurationValueType.Float)]
    [InlineData("raad_unit_ion_trooper.vehiclePilot.checkStraightNavPath", ConfigurationValueType.Bool)]
    [InlineData("raad_vehicle_quantum.quantumProjectile.explosionDamage.structureDamageMultiplier", ConfigurationValueType.Float)]
    [InlineData("raad_boss_pickup_health.health", ConfigurationValueType.Int)]
    [InlineData("raad_boss_power_spark.range.maxRange", ConfigurationValueType.Float)]
    [InlineData("army_sniper_squad.range.maxRange", ConfigurationValueType.Float)]
    [InlineData("army_marine.specialGranade.damage.armorPenetration", ConfigurationValueType.Float)]
    [InlineData("mecha_brawler_drone.damage.targetType", ConfigurationValueType.String)]
    [InlineData("mecha_shellstorm_drone.damage.targetType", ConfigurationValueType.String)]
    [InlineData("master_guardian.damage.priorityRangeType", ConfigurationValueType.String)]
    [InlineData("master_diplomat.shieldPower.specialEnabled", ConfigurationValueType.Bool)]
    [InlineData("tower_self_destruct.explodeOnDeath.bombs.damage.airDamageMultiplier", ConfigurationValueType.Float)]
    [InlineData("hero_marine.special_megadamage.power2SpecialMegadamageStun.stunCooldown", ConfigurationValueType.Float)]
    [InlineData("hero_mecha.special_blender.damage.rangeType", ConfigurationValueType.String)]
    [InlineData("dr_dirad_drone.overcharge.damage.targetType", ConfigurationValueType.String)]
    [InlineData("hero_shatra.special_mothership.power1SpecialExtraCredits.enabled", ConfigurationValueType.Bool)]
    [InlineData("hero_spaceship.special_heavy_gun.extraDamageRechargeCooldown.maxRechargeFactor", ConfigurationValueType.Float)]
    public void A_value_has_its_place_and_kind(string path, ConfigurationValueType kind)
    {
        var dot = path.LastIndexOf('.');
        Assert.Equal(kind, settings.GetConfigurationFromPath(path[..dot], null)!.GetValueType(path[(dot + 1)..]));
    }

    [Fact]
    public void Forms_of_the_boss_keep_what_they_do_not_change()
    {
        var form = settings.GetConfiguration("raad_boss_3");
        Assert.Equal((20003f, 100f),
            (form.GetConfiguration("health").GetFloat("health"), form.GetConfiguration("passiveRegeneration").GetFloat("regenPerSecond")));
        Assert.Equal((1, 50f), (form.GetConfiguration("pickups").GetInt("maxCount"), form.GetConfiguration("pickups").GetInterval("spawnCooldown").a));

        settings.SetValue("raad_boss.health.health", 1f);
        Assert.Equal(20003, form.GetConfiguration("health").GetFloat("health"));
    }

    /// <summary>If a list were shorter, the last difficulties would keep the factors of a different unit.</summary>
    [Fact]
    public void Lists_for_difficulties_have_one_value_for_each() =>
        Assert.All(
            Values(settings, "").Where(value => value.Key is "difficultyDamageResistanceMultiplier"),
            value => Assert.Equal(GameDifficultyConstants.DifficultyCount, value.Block.GetItemsCount<float>(value.Key)));

    /// <summary>It is easy to write 2 for 2.0, and an upgrade or a stage that sets such a value would have it cut to a whole number.</summary>
    [Fact]
    public void A_name_has_the_same_kind_in_all_tables()
    {
        string[] differ = ["health", "idleTime", "squadType", "chance", "costs", "respawnTime"]; // one word for several things
        var mixed = Values(settings, "")
            .GroupBy(value => value.Key)
            .Where(group => group.Select(value => Kind(value.Block.GetValueType(value.Key))).Distinct().Count() > 1 && !differ.Contains(group.Key))
            .Select(group => string.Join(", ", group.GroupBy(value => value.Block.GetValueType(value.Key)).Select(kind => $"{kind.Key}: {kind.First().Path}")));
        Assert.Empty(mixed);
    }

    private static ConfigurationValueType Kind(ConfigurationValueType type) => type switch
    {
        ConfigurationValueType.IntArray => ConfigurationValueType.Int,
        ConfigurationValueType.FloatArray => ConfigurationValueType.Float,
        _ => type,
    };

    private static IEnumerable<(string Path, string Key, Configuration Block)> Values(Configuration block, string path) =>
        block.GetKeys()!.SelectMany(key => block.GetValueType(key) == ConfigurationValueType.Configuration
            ? Values(block.GetConfiguration(key), $"{path}{key}.")
            : [($"{path}{key}", key, block)]);
}
