namespace Quellmarch.Meta;

public enum GameDifficulty
{
    Easy = 0,
    Normal = 1,
    Veteran = 2,
    Impossible = 3,
}

public static class GameDifficultyConstants
{
    public const int DifficultyCount = 4;
}
