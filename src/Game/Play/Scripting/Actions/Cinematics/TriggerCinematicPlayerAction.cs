using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

/// <summary>Makes all of a player's units invulnerable, or kills them.</summary>
public sealed class TriggerCinematicPlayerAction : TriggerAction
{
    private const float KillDelay = 0.1f, KillDuration = 2; // seconds

    public ActionType actionType;
    [NameOf("player")] public string playerName = Players.PLAYER_0;

    public override string ActionName => actionType switch
    {
        ActionType.SetInvulnerable => $"Set player {playerName} invulnerable",
        ActionType.SetVulnerable => $"Set player {playerName} vulnerable",
        _ => $"Kill player {playerName} units",
    };

    public override bool Perform()
    {
        if (actionType == ActionType.SetInvulnerable) CinematicHelperMethods.MakePlayerInvulnerable(playerName);
        else if (actionType == ActionType.SetVulnerable) CinematicHelperMethods.MakePlayerVulnerable(playerName);
        else GenericLogic.KillPlayerUnits(playerName, KillDelay, KillDuration);
        return true;
    }

    public enum ActionType
    {
        SetInvulnerable,
        KillUnits,
        SetVulnerable,
    }
}
