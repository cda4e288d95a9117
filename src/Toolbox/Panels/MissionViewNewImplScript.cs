using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Scripting;
using Quellmarch.Windows;

namespace Quellmarch.Toolbox;

/// <summary>Shows the current goal, with a sign when the mission is completed or failed.</summary>
public sealed class MissionViewNewImplScript : Component, MissionView
{
    public LocalizedUITextScript missionText = null!;
    public NamedImage? statusIcon;

    /// <summary>One for completed and one for failed.</summary>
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
