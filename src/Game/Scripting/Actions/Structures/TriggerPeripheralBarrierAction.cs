using Quellmarch.Stages;

namespace Quellmarch.Scripting;

/// <summary>Lets the beams of a barrier burn, or go out. Whether its posts stand is another question.</summary>
public class TriggerPeripheralBarrierAction : TriggerAction
{
    public PeripheralBarrierScript barrier;
    public bool turnAttackOn = true;

    public override string ActionName => barrier == null ? "TurnBarrierAttack(not configured)" : $"TurnBarrierAttack({barrier.Object.Name}, {turnAttackOn})";

    public override bool Perform()
    {
        if (barrier == null) return GiveUp("Barrier");
        barrier.TurnAttack(turnAttackOn);
        return true;
    }
}
