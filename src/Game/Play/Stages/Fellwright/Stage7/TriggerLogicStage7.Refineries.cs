using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

// The first goal. The base has no crystals, and what comes out of it isn't enough for the egg.
public partial class TriggerLogicStage7
{
    private const float LatestStart = 300; // seconds; after that, there would be too little time for the egg

    [NameOf("object")] private static readonly string[] refineries = ["Checkpoint2", "Checkpoint5"]; // the nearer one first

    private PoolableStructReference<ObjectiveIndicatorScript> refineryMark;

    private void WatchRefineries()
    {
        foreach (var name in refineries) SceneObject.Find(name)!.Get<CapturableScript>()!.EventOnCaptured.Add(_ => ShowNextRefinery());
        ShowNextRefinery();
        Work.Call(this, LatestStart, () => primaryMission.SetCurrentObjective(objectiveEgg));
    }

    private void ShowNextRefinery()
    {
        if (primaryMission.GetCurrentObjectiveIndex() != objectiveRefineries) return;
        HideRefineryMark();
        var open = Array.FindAll(refineries, static name => SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0);
        primaryMission.UpdateObjectiveProgress(objectiveRefineries, refineries.Length - open.Length, refineries.Length, notify: open.Length == 1);
        if (open is [var next, ..])
            refineryMark.Reference = MissionsManager.ShowObjectiveIndicator(SceneObject.Find(next)!, primaryMission.GetObjective(objectiveRefineries));
        else primaryMission.MarkObjectiveDone(objectiveRefineries);
    }

    private void HideRefineryMark()
    {
        refineryMark.Reference?.Hide();
        refineryMark.Reference = null;
    }
}
