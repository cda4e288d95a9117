namespace Quellmarch.Settings;

/// <summary>The player's side: squads, heroes, towers and structures.</summary>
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

/// <summary>The Raad with the natives and wolves that fight beside them, and their boss.</summary>
public static class RaadsGameSettings
{
    public static void LoadSettings(Configuration gameSettings) => SettingsTable.Get("raad").LoadInto(gameSettings);
}
