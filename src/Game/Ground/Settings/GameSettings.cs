namespace Quellmarch.Settings;

/// <summary>The settings tree of the running scene, and the method that builds a new one.</summary>
public static class GameSettings
{
    private static Configuration? current;

    static GameSettings() => GameLoop.OnReset(() => current = null);

    /// <summary>The tree from which components read their numbers. A stage sets its own tree here before its objects are configured.</summary>
    public static Configuration currentGameSettings
    {
        get => current ??= CreateGameSettings();
        set => current = value;
    }

    /// <summary>Builds a new tree: the general table and those of all factions with a player in the scene.</summary>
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

    // Gaar and Fenrir are allies of the Raad and share their table.
    private static Action<Configuration>? TableOf(PlayerRace race) => race switch
    {
        PlayerRace.Army => ArmyGameSettings.LoadSettings,
        PlayerRace.Fell => FellwrightGameSettings.LoadSettings,
        PlayerRace.Peripheroid => PeripheralGameSettings.LoadSettings,
        PlayerRace.Raad => RaadsGameSettings.LoadSettings,
        _ => null,
    };
}
