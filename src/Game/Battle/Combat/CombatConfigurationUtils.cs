using System.Runtime.CompilerServices;
using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

// A missing key leaves the value unchanged. If a key is read without a default, it is required.
public static class CombatConfigurationUtils
{
    // The original ranges before any multiplier, because pooled objects are configured each time they are taken.
    private static readonly ConditionalWeakTable<Range, Range> AuthoredRanges = [];

    extension(ConfigurationUtils)
    {
        /// <summary>Reads a damage and its target search from a block, if the block exists.</summary>
        public static void ConfigureDamage(Configuration configuration, Damage? damage,
            TargetSearcherParams? searcherParams, string configurationKey = "damage")
        {
            var block = configuration.GetConfiguration(configurationKey, null);
            if (block == null) return;
            if (damage != null)
            {
                damage.minDamage = block.GetFloatFromArray("minDamage", 0);
                damage.maxDamage = block.GetFloatFromArray("maxDamage", 0);
                if (block.HasValue("damageMultiplier"))
                {
                    var multiplier = block.GetFloat("damageMultiplier");
                    damage.minDamage *= multiplier;
                    damage.maxDamage *= multiplier;
                }
                damage.armorPenetration = block.GetFloat("armorPenetration", damage.armorPenetration);
                damage.damageType = block.GetEnum("damageType", damage.damageType);
                damage.rangeType = block.GetEnum("rangeType", damage.rangeType);
                damage.areaDamageRange = block.GetFloat("areaDamageRange", damage.areaDamageRange);
                damage.areaDamageReducedByDistance = block.GetBool("areaDamageReducedByDistance", damage.areaDamageReducedByDistance);
                damage.criticalChance = block.GetInt("criticalChance", damage.criticalChance);
                damage.criticalMultiplier = block.GetFloat("criticalMultiplier", damage.criticalMultiplier);
                damage.structureDamageMultiplier = block.GetFloat("structureDamageMultiplier", 1);
                damage.airDamageMultiplier = block.GetFloat("airDamageMultiplier", damage.airDamageMultiplier);
                damage.meleeVsRangedMultiplier = block.GetFloat("meleeVsRangedMultiplier", damage.meleeVsRangedMultiplier);
                damage.considerAllMovementSpace = block.GetBool("considerAllMovementSpace", damage.considerAllMovementSpace);
                damage.distributedDamage = block.GetBool("distributedDamage", damage.distributedDamage);
                damage.instakill = block.GetBool("instakill", damage.instakill);
            }
            ConfigureSearcherParams(searcherParams, block);
        }

        public static void ConfigureSearcherParams(TargetSearcherParams? searcherParams, Configuration configuration)
        {
            if (searcherParams is not { } p) return;
            p.targetType = configuration.GetEnum("targetType", p.targetType);
            p.movementTargetType = configuration.GetEnum("movementTargetType", p.movementTargetType);
            p.priorityTargetType = configuration.GetEnum("priorityTargetType", p.priorityTargetType);
            p.priorityMovementType = configuration.GetEnum("priorityMovementType", p.priorityMovementType);
            p.priorityRangeType = configuration.GetEnum("priorityRangeType", p.priorityRangeType);
            p.ignoreBarriers = configuration.GetBool("ignoreBarriers", p.ignoreBarriers);
            p.ignoreCanBeTarget = configuration.GetBool("ignoreCanBeTarget", p.ignoreCanBeTarget);
            p.checkInsideVision = configuration.GetBool("checkInsideVision", p.checkInsideVision);
            p.checkStraightNavPath = configuration.GetBool("checkStraightNavPath", p.checkStraightNavPath);
            p.manualPriorityFilter = configuration.GetEnum("manualPriorityFilter", p.manualPriorityFilter);
            p.targetAllianceType = configuration.GetEnum("targetAllianceType", p.targetAllianceType);
        }

        /// <summary>Reads the "range" block: the range of an attack, and its reload time after the shot itself.</summary>
        public static void ConfigureRange(Configuration configuration, Range range,
            ReloadAttackBehaviour? reloadBehaviour = null, SceneObject? gameObject = null, Cooldown? damageCooldown = null)
        {
            var block = configuration.GetConfiguration("range", null);
            if (block == null) return;
            var before = block.HasValue("rangeMultiplier") ? AuthoredRanges.GetValue(range, r => new Range(r.minRange, r.maxRange)) : range;
            var multiplier = block.GetFloat("rangeMultiplier", 1);
            range.minRange = block.GetFloat("minRange", before.minRange) * multiplier;
            range.maxRange = block.GetFloat("maxRange", before.maxRange) * multiplier;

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

        public static void ConfigureHealth(Configuration configuration, HealthBehaviour health) =>
            health.initHealth = health.currentHealth = configuration.GetFloat("health", 0);

        /// <summary>Reads the numbers of a damaging area. Its source and target players aren't changed. All keys are required.</summary>
        public static GenericAreaDamageConfiguration ConfigureGenericAreaDamage(Configuration configuration, GenericAreaDamageConfiguration damageConfiguration)
        {
            damageConfiguration.duration = configuration.GetFloat("duration");
            damageConfiguration.range = configuration.GetFloat("area");
            damageConfiguration.modifierDuration = configuration.GetFloat("modifierDuration");
            damageConfiguration.totalDamage = configuration.GetFloat("modifierDamage");
            damageConfiguration.damageType = configuration.GetEnum<DamageType>("damageType");
            damageConfiguration.targetType = configuration.GetEnum<TargetType>("targetType");
            damageConfiguration.movementSpace = configuration.GetEnum<MovementSpaceType>("movementSpaceType");
            damageConfiguration.damageRangeType = configuration.GetEnum<RangeType>("rangeType");
            return damageConfiguration;
        }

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
