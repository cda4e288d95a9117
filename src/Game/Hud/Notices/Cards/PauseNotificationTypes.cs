namespace Quellmarch.Hud;

/// <summary>The values for a notice's "type", which decides what its card and its popup look like.</summary>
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
