using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

// A missing key leaves the value unchanged. If a key is read without a default, it is required.
public static class CombatConfigurationUtils
{
    extension(ConfigurationUtils)
    {
        /// <summary>Reads a damage and its target search from a block, if the block exists.</summary>
        public static void ConfigureDamage(Configuration configuration, Damage? damage,
            TargetSearcherParams? searcherParams, string configurationKey = "damage")
        {
            if (configuration.GetConfiguration(configurationKey, null) is not { } block) return;
            damage?.Configure(block);
            ConfigurationUtils.ConfigureSearcherParams(searcherParams, block);
        }

        /// <summary>Reads whom to look for.</summary>
        public static void ConfigureSearcherParams(TargetSearcherParams? searcherParams, Configuration configuration) =>
            searcherParams?.Configure(configuration);

        /// <summary>Reads the "range" block: the range of an attack, and its reload time after the shot itself.</summary>
        public static void ConfigureRange(Configuration configuration, Range range,
            ReloadAttackBehaviour? reloadBehaviour = null, SceneObject? gameObject = null, Cooldown? damageCooldown = null)
        {
            var block = configuration.GetConfiguration("range", null);
            if (block == null) return;
            range.Configure(block);
            if (reloadBehaviour == null || !block.HasValue("reload")) return;
            var reload = block.GetFloat("reload");
            var extra = block.GetFloat("reloadRandom", 0);
            if (extra > 0) reload += Rng.Range(0, extra);
            reloadBehaviour.RateOfFire = reload;
            reloadBehaviour.reloadTime.total = reload - (damageCooldown?.cooldown ?? 0);
            if (reloadBehaviour.reloadTime.total <= 0)
                Log.Error("Reload attack configured to 0, could lead to errors", gameObject);
        }

        /// <summary>Reads the radius of a hit around its target, if the attack has such a block.</summary>
        public static void ConfigureAreaDamage(Configuration configuration, Damage damage)
        {
            if (configuration.GetConfiguration("areaDamage", null) is not { } area) return;
            damage.areaDamageRange = area.GetFloat("range");
            damage.areaDamageReducedByDistance = area.GetBool("damageReducedByDistance", damage.areaDamageReducedByDistance);
        }

        /// <summary>Returns the area with the numbers of the block, and its own source and target players.</summary>
        public static GenericAreaDamageConfiguration ConfigureGenericAreaDamage(Configuration configuration,
            GenericAreaDamageConfiguration damageConfiguration)
        {
            damageConfiguration.Configure(configuration);
            return damageConfiguration;
        }

        public static void ConfigureHealth(Configuration configuration, HealthBehaviour health) =>
            health.initHealth = health.currentHealth = configuration.GetFloat("health", 0);

        public static void ConfigureAreaEffect(Configuration? configuration, AreaEffectBehaviour areaEffect)
        {
            if (configuration == null) return;
            areaEffect.Duration = configuration.GetFloat("duration", areaEffect.Duration);
            areaEffect.areaEffect.Range = configuration.GetFloat("range", areaEffect.areaEffect.Range);
            areaEffect.areaEffect.TargetPlayerFlags = configuration.GetEnum("targetPlayerFlags", PlayerFlags.All);
            areaEffect.areaEffect.MovementSpaceType = configuration.GetEnum<MovementSpaceType>("movementSpaceType");
            areaEffect.areaEffect.TargetType = configuration.GetEnum<TargetType>("targetType");
        }
    }
}
