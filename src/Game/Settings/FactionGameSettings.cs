namespace Quellmarch.Settings;

/// <summary>The settings of the player's side: squads, heroes, towers and structures.</summary>
public static class ArmyGameSettings
{
    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("army").LoadInto(gameSettings);
}

public static class FellwrightGameSettings
{
    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("fellwright").LoadInto(gameSettings);
}

public static class PeripheralGameSettings
{
    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("peripheral").LoadInto(gameSettings);
}

/// <summary>The settings of the Raad, of the natives and wolves that fight on their side, and of their boss.</summary>
public static class RaadsGameSettings
{
    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("raad").LoadInto(gameSettings);
}
