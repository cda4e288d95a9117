using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;

namespace Quellmarch.Stages;

// The first goal. The base has no crystals, and what comes out of it isn't enough for the egg.
public sealed partial class TriggerLogicStage7
{
    private const float LatestStart = 300, AskAgain = 2; // seconds; after the first, there would be too little time for the egg
    private const float AtRefinery = 250;

    [NameOf("object")] private static readonly string[] refineries = ["Checkpoint2", "Checkpoint5"]; // the nearer one first

    private PoolableStructReference<ObjectiveIndicatorScript> refineryMark;

    private void WatchRefineries()
    {
        foreach (var name in refineries) SceneObject.Find(name)!.Get<CapturableScript>()!.EventOnCaptured.Add(_ => ShowNextRefinery());
        ShowNextRefinery();
        Work.Call(this, LatestStart, TurnToEgg);
    }

    /// <summary>Whoever is about to take a refinery may do so first.</summary>
    private void TurnToEgg()
    {
        if (Array.Exists(FindOpenRefineries(), IsPlayerAt)) Work.Call(this, AskAgain, TurnToEgg);
        else primaryMission.SetCurrentObjective(objectiveEgg);
    }

    private static string[] FindOpenRefineries() =>
        Array.FindAll(refineries, static name => SceneObject.Find(name)!.Get<CapturableScript>()!.currentPlayer != Players.PLAYER_0);

    private static bool IsPlayerAt(string refinery)
    {
        var place = SceneObject.Find(refinery)!.Transform.Position.ToVector2();
        return UniqueGameObjects.GetWorld()!.GetPlayerUnits(Players.PLAYER_0)
            .Exists(unit => unit.IsAlive() && Utils.IsInRange(place, unit.GetPosition(), AtRefinery));
    }

    /// <summary>Also ticks the goal off when it is no longer the current one.</summary>
    private void ShowNextRefinery()
    {
        var goal = primaryMission.GetObjective(objectiveRefineries);
        if (goal.IsDone) return;
        HideRefineryMark();
        var open = FindOpenRefineries();
        goal.UpdateProgress(refineries.Length - open.Length, refineries.Length);
        primaryMission.UpdateObjectiveProgress(objectiveRefineries, goal.CurrentProgress, goal.TotalProgress, notify: open.Length == 1);
        if (open is [var next, ..]) refineryMark.Reference = MissionsManager.ShowObjectiveIndicator(SceneObject.Find(next)!, goal);
        else if (primaryMission.GetCurrentObjectiveIndex() == objectiveRefineries) primaryMission.MarkObjectiveDone(objectiveRefineries);
        else goal.MarkDone();
    }

    private void HideRefineryMark()
    {
        refineryMark.Reference?.Hide();
        refineryMark.Reference = null;
    }
}
