using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The owners of the three refineries.
public sealed partial class TriggerLogicStage4
{
    private static readonly string[] baseNames = [North, East, South];

    private List<CheckpointScript> bases = [];
    private HeldBases heldBases = null!;

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void OnBaseCaptured(TriggerEvent captured)
    {
        heldBases.Take(HeldBases.NumberOf(captured, baseNames));
        if (!heldBases.AreAllHeld) return;
        primaryMission.MarkObjectiveDone(objectiveCapture);
        StartCharge();
    }

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void OnBaseLost(TriggerEvent lost)
    {
        var number = HeldBases.NumberOf(lost, baseNames);
        heldBases.Lose(number);
        if (IsCharging) DoDefeatCinematic(bases[number].Transform);
    }

    private void MarkBases()
    {
        bases = [.. baseNames.Select(static name => SceneObject.Find(name)!.Get<CheckpointScript>()!)];
        heldBases = new HeldBases(this, objectiveCapture, baseNames);
    }
}
