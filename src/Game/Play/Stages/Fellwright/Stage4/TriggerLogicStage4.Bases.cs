using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The owners of the three refineries.
public partial class TriggerLogicStage4
{
    private List<CheckpointScript> bases = [];
    private HeldBases heldBases = null!;

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void OnBaseCaptured(TriggerEvent captured)
    {
        heldBases.Take(HeldBases.NumberOf(captured));
        if (!heldBases.AreAllHeld) return;
        primaryMission.MarkObjectiveDone(objectiveCapture);
        StartCharge();
    }

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void OnBaseLost(TriggerEvent lost)
    {
        var number = HeldBases.NumberOf(lost);
        heldBases.Lose(number);
        if (IsCharging) LoseCharge(bases[number]);
    }

    private void MarkBases()
    {
        string[] names = [North, East, South];
        bases = [.. names.Select(static name => SceneObject.Find(name)!.Get<CheckpointScript>()!)];
        heldBases = new HeldBases(this, objectiveCapture, names);
    }
}
