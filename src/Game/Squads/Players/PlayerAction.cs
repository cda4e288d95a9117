namespace Quellmarch.Squads;

/// <summary>Something that the player can buy during a battle.</summary>
public interface PlayerAction
{
    string? ActionType { get; set; }
    float EnergyCost { get; set; }

    /// <summary>Command points that have to be free.</summary>
    int CommandPointCost { get; set; }

    /// <summary>Part of the keys of its texts.</summary>
    string? TooltipKey { get; set; }
}

public class PlayerActionBase : PlayerAction
{
    public string? ActionType { get; set; }
    public float EnergyCost { get; set; }
    public int CommandPointCost { get; set; }
    public string? TooltipKey { get; set; }
}

public class PlayerActionDeploySquad : PlayerActionBase
{
    /// <summary>As its squad template says: "ArmyMarine".</summary>
    public string SquadType { get; set; } = "";

    public override string ToString() => $"deploy {SquadType}";
}

public enum PlayerActionPerformResult { OK, ERROR_ENERGY, ERROR_COMMAND_POINTS }

/// <summary>Who carries out what the player buys. Ask first: it is performed whether he can pay or not.</summary>
public interface PlayerActionProcessor
{
    void PerformAction(PlayerAction action, PlayerActionParameters parameters);

    /// <summary>Not offered in this stage.</summary>
    bool IsLocked(PlayerAction action);

    PlayerActionPerformResult CanPerformAction(PlayerAction action);
}
