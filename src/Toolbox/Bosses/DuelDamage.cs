using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Toolbox;

/// <summary>Reads an area's damage from the duel's settings.</summary>
internal static class DuelDamage
{
    /// <summary>Changes nothing if there is no such block.</summary>
    public static void Read(Configuration attack, Damage damage, bool needsRange = true)
    {
        if (attack.GetConfiguration("areaDamage", null) is not { } area) return;
        damage.minDamage = area.GetFloat("minDamage");
        damage.maxDamage = area.GetFloat("maxDamage");
        damage.areaDamageRange = needsRange ? area.GetFloat("range") : area.GetFloat("range", damage.areaDamageRange);
        damage.armorPenetration = area.GetFloat("armorPenetration", damage.armorPenetration);
        damage.damageType = area.GetEnum("damageType", damage.damageType);
        damage.rangeType = area.GetEnum("rangeType", damage.rangeType);
    }
}
