using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Meta;
using Quellmarch.Scripting;

namespace Quellmarch.Menus;

/// <summary>One line for each mode that isn't hidden, planet after planet.</summary>
public sealed class AlternativeModeList : Component
{
    /// <summary>Holds an <see cref="AlternativeModeListButton"/>.</summary>
    public Template missionListTemplate = null!;

    public void UpdateMissions(List<StageModeConfiguration> missions, Action<StageModeConfiguration> selected)
    {
        for (var i = Transform.ChildCount - 1; i >= 0; i--) Transform.Child(i).Object.Destroy();
        var stages = GameManager.GetInstance().GetStagesManager();
        foreach (var mission in missions.OrderBy(mission => stages.GetStageDefinition(mission.stageId).planet))
        {
            if (stages.GetStageDefinition(mission.stageId).hidden) continue;
            var line = missionListTemplate.Instantiate(Object).Get<AlternativeModeListButton>()!;
            line.UpdateMission(mission);
            line.selectButton.Clicked.Add(() => selected(mission));
        }
    }
}
