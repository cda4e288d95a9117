using Quellmarch.Stages;

namespace Quellmarch.Scripting;

/// <summary>Turns the beams of a barrier on or off. It doesn't matter whether the barrier's posts are still standing.</summary>
public sealed class TriggerPeripheralBarrierAction : TriggerAction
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
