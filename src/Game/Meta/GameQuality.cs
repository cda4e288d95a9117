using Quellmarch.Engine;

namespace Quellmarch.Meta;

/// <summary>The choices of the player that a battle asks for again and again. Setting them here stores nothing.</summary>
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

    /// <summary>That of the savegame, unless a scene sets its own.</summary>
    public static GameDifficulty GameDifficulty
    {
        get => cachedDifficulty ??= GameManager.GetInstance().GetCurrentSavegame().GetSelectedDifficulty();
        set => cachedDifficulty = value;
    }

    /// <summary>Another savegame, another difficulty.</summary>
    internal static void ForgetDifficulty() => cachedDifficulty = null;
}
