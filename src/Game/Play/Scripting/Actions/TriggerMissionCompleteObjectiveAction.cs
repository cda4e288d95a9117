namespace Quellmarch.Scripting;

/// <summary>Ticks off a goal of the stage.</summary>
public sealed class TriggerMissionCompleteObjectiveAction : TriggerAction
{
    /// <summary>The goal's name in the story.</summary>
    public string objective = "";
    public MissionType missionType;

    public override string ActionName => $"CompleteObjective({objective})";

    public override bool Perform()
    {
        if (TriggerLogic.Current is TriggerLogicCampaign director && director.FindObjective(missionType, objective, this) is { } goal)
            director.MissionsManager.GetMainMission().MarkObjectiveDone(goal);
        return true;
    }
}
