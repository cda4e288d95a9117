using Quellmarch.Settings;

namespace Quellmarch.Developer;

// The upgrades for all units. They have to be set before any unit reads the settings.
internal sealed partial class RocketTowerTestSceneScript
{
    private static readonly string[] learned =
    [
        "army_marine.specialArmorBuff", "army_sniper.specialInstakill", "army_sniper.specialAPDS", "mecha_flamewalker.flashbang",
        "mecha_flamewalker.upgrade_eject_pilot", "mecha_shellstorm.drone", "mecha_shellstorm.toxicBarrel", "mecha_shellstorm.upgrade_eject_pilot",
        "army_gunner.repair", "hero_rizerar.special_swallow.special1RadiactiveArea",
    ];

    private static void InitGameSettings()
    {
        var settings = GameSettings.currentGameSettings;
        settings.SetValue("tower_rocket.special2.cooldown", new[] { 0.1f });
        settings.SetValue("tower_rocket.special1.cooldown", new[] { 0.1f });
        foreach (var upgrade in learned) settings.SetValue(upgrade + ".enabled", true);
        settings.SetValue("army_marine.skin", 1);
        settings.SetValue("army_marine.specialArmorBuff.minEnemiesInRange", 0);
        settings.SetValue("army_marine.specialArmorBuff.minSoldiersToBuff", 0);
        settings.SetValue("army_sniper.skin", 1);
        settings.SetValue("mecha_flamewalker.upgrade_eject_pilot.timeToLive", 5f);
    }
}
