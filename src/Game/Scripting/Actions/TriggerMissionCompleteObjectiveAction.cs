using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Ticks off a goal of the stage.</summary>
public class TriggerMissionCompleteObjectiveAction : TriggerAction
{
    /// <summary>The story's name for it.</summary>
    public string objective = "";
    public MissionType missionType;

    public override bool Perform()
    {
        var director = TriggerLogic.Current as TriggerLogicCampaign;
        if (director != null && director.Get<MissionsConfiguration>() is var goals
            && goals != null && goals.GetMissionObjectiveData(missionType, objective) is { } goal)
            director.MissionsManager.GetMainMission().MarkObjectiveDone(goal.Index);
        else Log.Error($"The stage has no goal \"{objective}\"", this);
        return true;
    }
}
