using Quellmarch.Engine;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// Who holds the three refineries.
public partial class TriggerLogicStage4
{
    private const float MarkDelay = 3; // seconds

    private readonly List<CheckpointScript> bases = [];
    private readonly List<ObjectiveIndicatorScript?> marks = [];
    private HeldBases heldBases = null!; // from the stage's start on

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void OnBaseCaptured(TriggerEvent captured)
    {
        var number = NumberOf(captured);
        heldBases.Take(bases[number].Object.Name);
        if (marks[number] is var mark && mark != null) mark.TemporaryHide();
        if (!heldBases.AreAllHeld) return;
        primaryMission.MarkObjectiveDone(objectiveCapture);
        StartCharge();
    }

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void OnBaseLost(TriggerEvent lost)
    {
        var number = NumberOf(lost);
        heldBases.Lose(bases[number].Object.Name);
        if (IsCharging) LoseCharge(bases[number]);
        else Work.Call(this, MarkDelay, () =>
        {
            if (!heldBases.IsHeld(bases[number].Object.Name) && marks[number] is var mark && mark != null) mark.TemporaryUnhide();
        });
    }

    private void MarkBases()
    {
        foreach (var name in new[] { North, East, South })
        {
            var place = SceneObject.Find(name)!;
            bases.Add(place.Get<CheckpointScript>()!);
            marks.Add(MissionsManager.ShowObjectiveIndicator(place, primaryMission.GetObjective(objectiveCapture)));
        }
        heldBases = new HeldBases(primaryMission, objectiveCapture, bases.Count);
        primaryMission.UpdateObjectiveProgress(objectiveCapture, 0, bases.Count, notify: false);
    }

    private static int NumberOf(TriggerEvent heard) => heard.GetEventName()[^1] - '1';
}
