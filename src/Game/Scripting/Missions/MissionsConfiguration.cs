using Quellmarch.Engine;
using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

public enum MissionType
{
    Primary,
}

/// <summary>The goals of a stage as its content names them, on the object of its director.</summary>
public sealed class MissionsConfiguration : Component
{
    public List<MissionConfigurationData> missions = [];

    public MissionConfigurationData? GetMissionData(MissionType type) => missions.Find(mission => mission.type == type);

    /// <summary>By the stage's own name for the goal.</summary>
    public MissionObjectiveConfigurationData? GetMissionObjectiveData(MissionType type, string key) => Find(type, objective => objective.key == key);

    public MissionObjectiveConfigurationData? GetMissionObjectiveData(MissionType type, int index) => Find(type, objective => objective.Index == index);

    private MissionObjectiveConfigurationData? Find(MissionType type, Predicate<MissionObjectiveConfigurationData> match) =>
        missions.Where(mission => mission.type == type).Select(mission => mission.objectives.Find(match)).FirstOrDefault(found => found != null);
}

public sealed class MissionConfigurationData
{
    public MissionType type;
    public List<MissionObjectiveConfigurationData> objectives = [];
}

public sealed class MissionObjectiveConfigurationData
{
    public string key = "";

    /// <summary>Of its texts.</summary>
    [NameOf("text")] public string localizationKey = "";

    /// <summary>Its number in the mission, once that is made.</summary>
    public int Index { get; set; }
}
