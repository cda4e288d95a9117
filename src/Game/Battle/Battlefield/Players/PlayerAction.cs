namespace Quellmarch.Battlefield;

/// <summary>Something that the player can buy during a battle.</summary>
public interface PlayerAction
{
    string? ActionType { get; set; }
    float EnergyCost { get; set; }

    /// <summary>The number of free command points that it requires.</summary>
    int CommandPointCost { get; set; }

    /// <summary>A part of its text keys.</summary>
    string? TooltipKey { get; set; }
}

public class PlayerActionBase : PlayerAction
{
    public string? ActionType { get; set; }
    public float EnergyCost { get; set; }
    public int CommandPointCost { get; set; }
    public string? TooltipKey { get; set; }
}

public sealed class PlayerActionDeploySquad : PlayerActionBase
{
    /// <summary>The same as in the squad's template: "ArmyMarine".</summary>
    public string SquadType { get; set; } = "";

    public override string ToString() => $"deploy {SquadType}";
}

public enum PlayerActionPerformResult { OK, ERROR_ENERGY, ERROR_COMMAND_POINTS }

/// <summary>Carries out the player's purchases. Check first: actions are performed even if the player can't pay.</summary>
public interface PlayerActionProcessor
{
    void PerformAction(PlayerAction action, PlayerActionParameters parameters);

    /// <summary>Whether it isn't available in this stage.</summary>
    bool IsLocked(PlayerAction action);

    PlayerActionPerformResult CanPerformAction(PlayerAction action);
}
