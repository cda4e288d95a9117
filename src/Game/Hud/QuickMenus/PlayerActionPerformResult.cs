namespace Quellmarch.Hud;

/// <summary>What a player lacks for an action.</summary>
public enum PlayerActionPerformResult
{
    OK = 0,
    ERROR_ENERGY = 1,
    ERROR_COMMAND_POINTS = 2,
}
