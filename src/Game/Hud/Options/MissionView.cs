using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Hud;

/// <summary>Shows what is to be done now. Without a mission that has begun it isn't there.</summary>
public interface MissionView : IEngineObject
{
    void Configure(Mission? mission);
}

/// <summary>The current goal, and how the mission would be lost.</summary>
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

/// <summary>The current goal, with a sign once the mission is completed or failed.</summary>
public sealed class MissionViewNewImplScript : Component, MissionView
{
    public LocalizedUITextScript missionText = null!;
    public NamedImage? statusIcon;

    /// <summary>Completed, failed.</summary>
    [NameOf("sprite")] public string[] statusIconSprites = [];

    public void Configure(Mission? mission)
    {
        Object.SetActive(mission is { } begun && begun.IsMissionStarted());
        if (mission == null || !mission.IsMissionStarted()) return;
        missionText.SetText(Objective.FormatObjectiveDescriptionWithProgress(mission.GetCurrentObjective()));
        if (statusIcon == null) return;
        var image = statusIcon.Get<Engine.Interface.Image>()!;
        image.Enabled = mission.IsMissionFailed() || mission.IsMissionCompleted();
        if (!image.Enabled) return;
        statusIcon.Show(statusIconSprites[mission.IsMissionFailed() ? 1 : 0]);
        image.SetNativeSize();
    }
}
