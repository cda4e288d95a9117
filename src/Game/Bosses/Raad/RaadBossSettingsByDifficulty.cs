using Quellmarch.Meta;
using Quellmarch.Settings;

namespace Quellmarch.Bosses;

/// <summary>Adjusts the boss of the Raad and his charges to the difficulty.</summary>
public static class RaadBossSettingsByDifficulty
{
    private const int Phases = 3;

    /// <summary>Must only be called once for each copy of the settings, because it multiplies the existing values.</summary>
    public static void ApplyDifficultyToSettings(Configuration settings)
    {
        var multipliers = settings.GetConfiguration("raad_boss_difficulty_multipliers");
        var jumps = multipliers.GetConfiguration("raad_boss_power_quantum_jump_group");
        var difficulty = (int)GameQuality.GameDifficulty;
        var health = Factor("raad_boss", "healthMultiplier");
        var damage = Factor("raad_boss", "powersDamageToBossMultiplier");
        for (var phase = 1; phase <= Phases; phase++)
        {
            Multiply($"raad_boss_{phase}.health", "health", health);
            Multiply($"raad_boss_{phase}.powers.damageToBoss", "minDamage", damage);
            Multiply($"raad_boss_{phase}.powers.damageToBoss", "maxDamage", damage);
        }
        foreach (var rock in (string[])["raad_boss_power_rock", "raad_boss_power_rock_3"])
        {
            Multiply(rock, "chargingTime", Factor("raad_boss_power_rock", "chargingTimeMultiplier"));
            Multiply(rock, "projectileTime", Factor("raad_boss_power_rock", "projectileTimeMultiplier"));
        }
        Multiply("raad_boss_power_laser", "chargingTime", Factor("raad_boss_power_laser", "chargingTimeMultiplier"));
        Multiply("raad_boss_power_quantum.health", "health", Factor("raad_boss_power_quantum", "healthMultiplier"));

        var orbs = new int[2];
        Block("raad_boss_power_quantum").GetIntArray("projectileCounts", orbs);
        var more = Factor("raad_boss_power_quantum", "projectileCountsMultiplier");
        for (var i = 0; i < orbs.Length; i++) orbs[i] = (int)MathF.Floor(orbs[i] * more);
        settings.SetValue("raad_boss_power_quantum.projectileCounts", orbs);
        settings.SetValue("raad_boss_power_quantum_jump_group.powerCount", jumps.GetIntFromArray("powerCount", difficulty));

        float Factor(string who, string what) => multipliers.GetConfiguration(who).GetFloatFromArray(what, difficulty);

        Configuration Block(string path) =>
            settings.GetConfigurationFromPath(path, null) ?? throw new KeyNotFoundException($"Couldn't find \"{path}\" in the settings");

        void Multiply(string path, string key, float factor) => settings.SetValue($"{path}.{key}", Block(path).GetFloat(key) * factor);
    }
}
