using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

/// <summary>The upgrades that affect both of his forms.</summary>
internal static class HeroRizerarTraining
{
    /// <summary>Adds the upgrades to an attack's settings. True if he can shoot farther.</summary>
    public static bool Apply(Configuration configuration, Range range, Damage damage)
    {
        var stronger = configuration.GetConfiguration("special2ExtraDamage");
        if (stronger.GetBool("enabled", false))
        {
            var multiplier = stronger.GetFloat("damage_multiplier");
            (damage.minDamage, damage.maxDamage) = (damage.minDamage * multiplier, damage.maxDamage * multiplier);
        }
        var farther = configuration.GetConfiguration("special1ExtraRange");
        if (!farther.GetBool("enabled", false)) return false;
        range.maxRange *= farther.GetFloat("range_multiplier");
        return true;
    }
}
