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
    private readonly bool[] held = new bool[3];

    [TriggerEventHandler("CheckpointTriggerCaptured1"), TriggerEventHandler("CheckpointTriggerCaptured2"), TriggerEventHandler("CheckpointTriggerCaptured3")]
    public void OnBaseCaptured(TriggerEvent captured)
    {
        SetHeld(NumberOf(captured), true);
        if (held.Contains(false)) return;
        primaryMission.MarkObjectiveDone(objectiveCapture);
        StartCharge();
    }

    [TriggerEventHandler("DeathTriggerArmyRefinery1"), TriggerEventHandler("DeathTriggerArmyRefinery2"), TriggerEventHandler("DeathTriggerArmyRefinery3")]
    public void OnBaseLost(TriggerEvent lost)
    {
        var number = NumberOf(lost);
        SetHeld(number, false);
        if (IsCharging) LoseCharge(bases[number]);
    }

    private void MarkBases()
    {
        foreach (var name in new[] { North, East, South })
        {
            var place = SceneObject.Find(name)!;
            bases.Add(place.Get<CheckpointScript>()!);
            marks.Add(MissionsManager.ShowObjectiveIndicator(place, primaryMission.GetObjective(objectiveCapture), overFogOffset: new(0, 50, 0)));
        }
        primaryMission.UpdateObjectiveProgress(objectiveCapture, 0, bases.Count, notify: false);
    }

    private void SetHeld(int number, bool isHeld)
    {
        held[number] = isHeld;
        primaryMission.UpdateObjectiveProgress(objectiveCapture, held.Count(static one => one), bases.Count, notify: false);
        if (isHeld && marks[number] is var done && done != null) done.TemporaryHide();
        else if (!isHeld) Work.Call(this, MarkDelay, () =>
        {
            if (!held[number] && marks[number] is var open && open != null) open.TemporaryUnhide();
        });
    }

    private static int NumberOf(TriggerEvent heard) => heard.GetEventName()[^1] - '1';
}
