namespace Quellmarch.Meta;

/// <summary>Player settings that a battle reads often. Setting them here doesn't store them.</summary>
public static class GameQuality
{
    private static GraphicsQuality? cachedQuality;
    private static GameDifficulty? cachedDifficulty;

    static GameQuality() => GameLoop.OnReset(() => (cachedQuality, cachedDifficulty) = (null, null));

    public static GraphicsQuality GraphicsQuality
    {
        get => cachedQuality ??= new UserSettingsPrefs().GraphicsQuality;
        set => cachedQuality = value;
    }

    /// <summary>The savegame's difficulty, unless a scene sets its own.</summary>
    public static GameDifficulty GameDifficulty
    {
        get => cachedDifficulty ??= GameManager.GetInstance().GetCurrentSavegame().GetSelectedDifficulty();
        set => cachedDifficulty = value;
    }

    /// <summary>A different savegame can have a different difficulty.</summary>
    internal static void ForgetDifficulty() => cachedDifficulty = null;
}
