using Quellmarch.Engine.Content;
using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>One row for each visible mode, planet by planet.</summary>
public sealed class AlternativeModeList : Component
{
    [Carries(typeof(AlternativeModeListButton))] public Template missionListTemplate = null!;

    /// <summary>Added several times at the end, for modes that are still to come.</summary>
    public Template? comingSoonTemplate;
    public int comingSoonCount = 3;

    public void UpdateMissions(List<StageModeConfiguration> missions, AlternativeModeController controller)
    {
        for (var i = Transform.ChildCount - 1; i >= 0; i--) Transform.Child(i).Object.Destroy();
        foreach (var mission in missions.OrderBy(mission => controller.GetStageDefinition(mission).planet))
            if (!controller.GetStageDefinition(mission).hidden)
                missionListTemplate.Instantiate(Object).Get<AlternativeModeListButton>()!.UpdateMission(mission, controller);
        for (var i = 0; comingSoonTemplate != null && i < comingSoonCount; i++) comingSoonTemplate.Instantiate(Object);
    }
}
