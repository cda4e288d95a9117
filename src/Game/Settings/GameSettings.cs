using Quellmarch.Engine;

namespace Quellmarch.Settings;

/// <summary>The settings tree of the running scene, and how a fresh one is built.</summary>
public static class GameSettings
{
    private static Configuration? current;

    static GameSettings() => GameLoop.OnReset(() => current = null);

    /// <summary>Where components find their numbers. A stage puts its own tree here before its objects are configured.</summary>
    public static Configuration currentGameSettings
    {
        get => current ??= CreateGameSettings();
        set => current = value;
    }

    /// <summary>A tree of its own: the general table, and those of the factions that have a player in the scene.</summary>
    public static Configuration CreateGameSettings()
    {
        var settings = ConfigurationFactory.createConfiguration();
        Log.Info("Loading General GameSettings");
        LoadSettings(settings);

        var players = new List<FactionMember>();
        SceneObject.FindAll(players);
        foreach (var race in players.Select(player => player.Race).Distinct())
        {
            if (TableOf(race) is not { } load) continue;
            Log.Info($"Loading {race} GameSettings");
            load(settings);
        }
        return settings;
    }

    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("general").LoadInto(gameSettings);

    // Gaar and Fenrir fight beside the Raad and stand in their table.
    private static Action<Configuration>? TableOf(PlayerRace race) => race switch
    {
        PlayerRace.Army => ArmyGameSettings.LoadSettings,
        PlayerRace.Fell => FellwrightGameSettings.LoadSettings,
        PlayerRace.Peripheroid => PeripheralGameSettings.LoadSettings,
        PlayerRace.Raad => RaadsGameSettings.LoadSettings,
        _ => null,
    };
}
