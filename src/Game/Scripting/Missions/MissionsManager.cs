namespace Quellmarch.Scripting;

/// <summary>How far the player came, for whoever pays him.</summary>
public interface MissionInfoProvider
{
    /// <summary>True as well for a stage without a mission.</summary>
    bool IsMainMissionCompleted();

    float GetMainMissionFactorCompleted();
}

/// <summary>The missions of a stage, one of which is the main one.</summary>
public sealed class MissionsManager(Mission mainMission) : MissionInfoProvider
{
    private readonly List<Mission> missions = [mainMission];

    public Mission GetMainMission() => missions[^1];

    public void SetMainMission(Mission mission) => missions.Add(mission);

    /// <summary>Of every mission that is fulfilled by winning.</summary>
    public void CheckAutocompleteOnVictory()
    {
        foreach (var mission in missions)
            if (mission.AutocompleteOnVictory) mission.Complete();
    }

    public bool IsMainMissionCompleted() => GetMainMission().IsMissionCompleted();

    public float GetMainMissionFactorCompleted() => GetMainMission().GetFactor();
}
