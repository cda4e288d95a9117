using Quellmarch.Hud;

namespace Quellmarch.Scripting;

/// <summary>Marks the place of a goal on the ground, or shows or hides a marker that is already in the scene.</summary>
public sealed class TriggerObjectiveIndicatorAction : TriggerAction
{
    /// <summary>The goal's name in the story. The marker disappears with the goal; if this is empty, it stays.</summary>
    public string objective = "";

    /// <summary>The object to mark.</summary>
    public SceneObject? reference;
    public MissionsManager.IndicatorType indicatorType = MissionsManager.IndicatorType.Normal;
    public IndicatorAction action = IndicatorAction.Create;

    /// <summary>The marker to show or hide.</summary>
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
