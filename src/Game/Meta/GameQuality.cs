using Quellmarch.Engine;

namespace Quellmarch.Meta;

/// <summary>The choices of the player that a battle asks for again and again.</summary>
public static class GameQuality
{
    static GameQuality() => GameLoop.OnReset(Reset);

    public static GraphicsQuality GraphicsQuality { get; set; } = GraphicsQuality.High;
    public static GameDifficulty GameDifficulty { get; set; } = GameDifficulty.Normal;

    private static void Reset() => (GraphicsQuality, GameDifficulty) = (GraphicsQuality.High, GameDifficulty.Normal);
}
