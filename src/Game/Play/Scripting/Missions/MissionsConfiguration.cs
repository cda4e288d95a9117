using Quellmarch.Engine.Content;

namespace Quellmarch.Scripting;

public enum MissionType
{
    Primary,
}

/// <summary>The goals of a stage as its content defines them. It is on the same object as the stage's director.</summary>
public sealed class MissionsConfiguration : Component
{
    public List<MissionConfigurationData> missions = [];

    public MissionConfigurationData? GetMissionData(MissionType type) => missions.Find(mission => mission.type == type);

    /// <summary>Finds a goal by the stage's own name for it.</summary>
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

    /// <summary>The key of the goal's texts.</summary>
    [NameOf("text")] public string localizationKey = "";

    /// <summary>The goal's index in the mission, once the mission is created.</summary>
    public int Index { get; set; }
}
