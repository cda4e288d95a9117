using Quellmarch.Engine;
using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Marks on the ground where a goal is, or hides and shows a marker that the scene has.</summary>
public class TriggerObjectiveIndicatorAction : TriggerAction
{
    /// <summary>The story's name for the goal; with it the marker goes. Empty for a marker that stays.</summary>
    public string objective = "";

    /// <summary>What is marked.</summary>
    public SceneObject? reference;
    public MissionsManager.IndicatorType indicatorType = MissionsManager.IndicatorType.Normal;
    public IndicatorAction action = IndicatorAction.Create;

    /// <summary>The one to show or hide.</summary>
    public ObjectiveIndicatorScript? indicator;
    public MissionType missionType;

    public enum IndicatorAction
    {
        Show = 0,
        Hide = 1,
        Create = 2,
    }

    public override string ActionName => action == IndicatorAction.Create
        ? $"CreateIndicator({objective})" : $"{action}Indicator({(indicator == null ? "not configured" : indicator.Object.Name)})";

    public override bool Perform()
    {
        if (TriggerLogic.Current is not TriggerLogicCampaign director) return true;
        var goal = objective.Length == 0 ? null : director.FindObjective(missionType, objective, this);
        if (action == IndicatorAction.Create)
        {
            if (reference != null) director.MissionsManager.ShowObjectiveIndicator(reference, goal, indicatorType);
        }
        else if (indicator != null && action == IndicatorAction.Hide) indicator.TemporaryHide();
        else if (indicator != null && reference != null)
        {
            indicator.Object.SetActive(true);
            indicator.SetIndicatorType(indicatorType);
            indicator.Show(reference, default, default, goal);
        }
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Reference", action == IndicatorAction.Hide || reference != null);
        context.Validated("Indicator", action == IndicatorAction.Create || indicator != null);
    }
}
