namespace Quellmarch.Hud;

/// <summary>What the "type" of a notice can be. It decides about the look of its card and popup.</summary>
public static class PauseNotificationTypes
{
    public const string Unit = "UNIT";
    public const string Tutorial = "TUTORIAL";
    public const string Enemy = "ENEMY";
    public const string Tower = "TOWER";
    public const string PlayerSpecial = "PLAYER_SPECIAL";
    public const string EnemySpecial = "ENEMY_SPECIAL";
    public const string StandaloneTutorial = "STANDALONE_TUTORIAL";
}
