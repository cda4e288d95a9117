using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

public static partial class GenericLogic
{
    /// <summary>The value of the units in the pack's first variation.</summary>
    public static float GetPackArmyValue(Pack pack)
    {
        var creeps = CreepSpawnerBehaviour.Find();
        if (pack.packVariation.Count == 0 || creeps == null) return 0;
        return pack.packVariation[0].gameWaves.SelectMany(wave => wave.spawns).Sum(spawn => GetArmyValue(creeps.GetTemplate(spawn.creep)));
    }

    private static float GetArmyValue(Engine.Template? unit) =>
        unit?.Get<GameSettingsConfigurationScript>() is { } settings
            ? GameSettings.currentGameSettings.GetConfiguration(settings.configurationKey).GetFloat("armyValue", 0)
            : 0;
}
