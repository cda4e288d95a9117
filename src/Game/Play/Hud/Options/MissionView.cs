using Quellmarch.Scripting;

namespace Quellmarch.Hud;

/// <summary>Shows the current goal. Hidden if no mission has begun.</summary>
public interface MissionView : IEngineObject
{
    void Configure(Mission? mission);
}

/// <summary>Shows the current goal, and how the mission can be lost.</summary>
public sealed class MissionViewImplScript : Component, MissionView
{
    public LocalizedUITextScript currentObjectiveText = null!;
    public LocalizedUITextScript? defeatConditionText;

    public void Configure(Mission? mission)
    {
        Object.SetActive(mission is { } begun && begun.IsMissionStarted());
        if (mission == null || !mission.IsMissionStarted()) return;
        Configure(mission.GetCurrentObjective());
        if (defeatConditionText == null) return;
        defeatConditionText.Object.SetActive(!string.IsNullOrEmpty(mission.DefeatCondition));
        if (mission.DefeatCondition is { Length: > 0 } condition) defeatConditionText.SetText(condition);
    }

    public void Configure(Objective objective) => currentObjectiveText.SetText(Objective.FormatObjectiveDescriptionWithProgress(objective));
}
