using Quellmarch.Battlefield;
using Quellmarch.Heroes;
using Quellmarch.Settings;

namespace Quellmarch.Developer;

// A mercenary's bomb without a mercenary, and with its own settings.
internal sealed partial class TemplateSceneTestScript
{
    /// <summary>Switched off until the trial begins.</summary>
    public HeroMercenaryBombScript bomb = null!;

    private static Configuration BombSettings => Block()
        .f("duration", 5).f("bombArmingTime", 1).i("bombLevel", 1)
        .dict("vision", Block().f("range", 100))
        .dict("power2SpecialLethalAftermath", Block().b("enabled", false))
        .dict("power2SpecialShellshock", Block().f("stunDuration", 1.5f).b("enabled", false))
        .dict("damage", Block().f("minDamage", 500).f("maxDamage", 2000).f("structureDamageMultiplier", 1.2f).f("areaDamageRange", 75)
            .f("armorPenetration", 0).i("targetType", -1).i("damageType", 0).i("rangeType", 2).i("movementTargetType", -1)
            .i("priorityTargetType", -1).i("priorityMovementType", -1).b("considerAllMovementSpace", true).f("airDamageMultiplier", 0.5f));

    private static Configuration Block() => ConfigurationFactory.createConfiguration();

    private void PrepareBomb()
    {
        bomb.Object.SetActive(true);
        bomb.Init(Players.GetPlayerNumber(Players.PLAYER_0), BombSettings);
    }
}
