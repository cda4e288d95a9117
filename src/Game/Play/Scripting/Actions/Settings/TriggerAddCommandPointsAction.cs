using Quellmarch.Army;
using Quellmarch.Battlefield;

namespace Quellmarch.Scripting;

/// <summary>Raises the number of squads that the player can have.</summary>
public sealed class TriggerAddCommandPointsAction : TriggerAction
{
    public int commandPoints;

    public override string ActionName => $"Add {commandPoints} command points";

    public override bool Perform()
    {
        if (UniqueGameObjects.GetMainPlayer() is not ArmyPlayerController player) return GiveUp("player");
        player.AddCommandPoints(commandPoints + player.extraCommandPoint);
        return true;
    }
}
