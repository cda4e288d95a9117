using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Game.Tests.Settings;

public class EnemySettingsTests
{
    private static readonly Dictionary<string, Action<Configuration>> Tables = new()
    {
        ["general"] = GameSettings.LoadSettings,
        ["army"] = ArmyGameSettings.LoadSettings,
        ["fellwright"] = FellwrightGameSettings.LoadSettings,
        ["peripheral"] = PeripheralGameSettings.LoadSettings,
        ["raad"] = RaadsGameSettings.LoadSettings,
    };

    private readonly Configuration settings = Load([.. Tables.Keys]);

    private static Configuration Load(params string[] tables)
    {
        var tree = ConfigurationFactory.createConfiguration();
        foreach (var table in tables) Tables[table](tree);
        return tree;
    }

    [Theory]
    [InlineData("fellwright", 23, "fellwright_vilerunner", "fellwright_prison")]
    [InlineData("peripheral", 24, "peripheral_unit_slavebot", "peripheral_door")]
    [InlineData("raad", 47, "fenrir_wolf", "raad_boss_hand_special")]
    public void A_table_is_complete(string table, int count, string first, string last)
    {
        var keys = Load(table).GetKeys()!;
        Assert.Equal((count, first, last), (keys.Count, keys.First(), keys.Last()));
    }

    [Fact]
    public void Tables_share_no_entry() =>
        Assert.Equal(Tables.Keys.Sum(table => Load(table).GetKeys()!.Count), settings.GetKeys()!.Count);

    [Theory]
    [InlineData("fellwright_fellswarm.range", "reloadRandom", 1.5f)]
    [InlineData("fellwright_blight_mother", "unitsToSpawnOnDeath", 3)]
    [InlineData("fellwright_larva.rangeAttack.damage", "rangeType", "Area")]
    [InlineData("fellwright_laboratory", "energy", 50)]
    [InlineData("peripheral_unit_supressor.range", "aimTime", 7f)]
    [InlineData("peripheral_unit_taskmaster.lightning_attack.damage", "areaDamageRange", 80f)]
    [InlineData("peripheral_dead_body.chargeExplosion", "timeTolive", 20f)]
    [InlineData("peripheral_overseer.change_ground.rangeToAir.range", "maxRange", 150f)]
    [InlineData("raad_unit_ion_trooper.vehiclePilot", "checkStraightNavPath", true)]
    [InlineData("raad_vehicle_quantum.quantumProjectile.explosionDamage", "structureDamageMultiplier", 0.25f)]
    [InlineData("raad_boss_pickup_health", "health", 5000)]
    [InlineData("raad_boss_power_spark.range", "maxRange", float.MaxValue)]
    public void A_value_has_its_place_and_kind(string path, string key, object expected)
    {
        var block = settings.GetConfigurationFromPath(path, null)!;
        object actual = block.GetValueType(key) switch
        {
            ConfigurationValueType.Int => block.GetInt(key),
            ConfigurationValueType.Float => block.GetFloat(key),
            ConfigurationValueType.String => block.GetString(key),
            _ => block.GetBool(key, false),
        };
        Assert.Equal(expected, actual);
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

    /// <summary>A shorter list would leave the last difficulties with the factors of another unit.</summary>
    [Fact]
    public void Lists_for_difficulties_have_one_value_for_each() =>
        Assert.All(
            Values(settings, "").Where(value => value.Key is "difficultyDamageResistanceMultiplier"),
            value => Assert.Equal(GameDifficultyConstants.DifficultyCount, value.Block.GetItemsCount<float>(value.Key)));

    /// <summary>2 for 2.0 is easily written, and an upgrade or a stage that writes such a value would be cut to a whole number.</summary>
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
