using Quellmarch.Battlefield;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Scripting;

/// <summary>Stops the spawners of a stage, and knows the value of what they send.</summary>
public static class SpawnerLogic
{
    extension(GenericLogic)
    {
        /// <summary>Clears the spawners' queues. Deactivated spawners don't accept new orders either.</summary>
        public static void DisableAllSpawners(bool deactivate)
        {
            var spawners = new List<Spawner>();
            var world = UniqueGameObjects.GetWorld();
            if (world != null && world.SpawnersManager is { Exists: true } manager) manager.GetSpawners(spawners);
            foreach (var spawner in spawners)
            {
                spawner.Stop();
                if (deactivate) spawner.Enabled = false;
            }
        }

        public static void StopAllSpawners() => DisableAllSpawners(deactivate: false);

        /// <summary>The value of the units in the pack's first variation.</summary>
        public static float GetPackArmyValue(Pack pack)
        {
            var creeps = UniqueGameObjects.GetCreepSpwaner();
            if (pack.packVariation.Count == 0 || creeps == null) return 0;
            return pack.packVariation[0].gameWaves.SelectMany(wave => wave.spawns).Sum(spawn => GetArmyValue(creeps.GetTemplate(spawn.creep)));
        }
    }

    private static float GetArmyValue(Engine.Template? unit) =>
        unit?.Get<GameSettingsConfigurationScript>() is { } settings
            ? GameSettings.currentGameSettings.GetConfiguration(settings.configurationKey).GetFloat("armyValue", 0)
            : 0;
}
