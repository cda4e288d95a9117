using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Scripting;

/// <summary>
/// The missions of a stage, one of which is the main mission. It tells the player about them and marks the places of their goals on the
/// ground.
/// </summary>
public sealed class MissionsManager : MissionInfoProvider
{
    private const string IndicatorTemplate = "hud/ObjectiveIndicator";

    private readonly List<Mission> missions = [];
    private readonly MissionNotifierScript missionNotifier = new();

    public MissionsManager(Mission mainMission)
    {
        missionNotifier.Configure(notifyUpdate: true, notifyCompleted: true, notifyFailed: false);
        SetMainMission(mainMission);
    }

    public enum IndicatorType
    {
        Small = 0,
        Normal = 1,
    }

    public Mission GetMainMission() => missions[^1];

    public void SetMainMission(Mission mission)
    {
        missions.Add(mission);
        missionNotifier.SetMission(mission, isBonus: false);
    }

    /// <summary>How many seconds messages about the main mission stay.</summary>
    public void SetMainMissionNotificationDuration(float seconds) => missionNotifier.NotificationDelay = seconds;

    /// <summary>
    /// The marker follows an object. The second offset is for the marker that replaces it in the fog. An enemy who is marked for the last goal is
    /// the battle's last opponent. Goals that are done get no marker.
    /// </summary>
    public ObjectiveIndicatorScript? ShowObjectiveIndicator(
        SceneObject followingObject, Objective? objective, IndicatorType type = IndicatorType.Normal,
            Vector3 indicatorOffset = default, Vector3 overFogOffset = default)
    {
        if (objective is { IsDone: true }) return null;
        var indicator = CreateObjectiveIndicator(type, objective);
        if (indicator != null) indicator.Show(followingObject, indicatorOffset, overFogOffset, objective);
        if (objective != null && objective == GetMainMission().GetObjectives()[^1] && followingObject.Get<TargetableBehaviour>() is { } marked
            && marked.health != null && PlayersManager.GetEnemies(0).Contains(marked.playerName)) marked.health.isLastOpponent = true;
        return indicator;
    }

    /// <summary>The marker stays at a fixed place.</summary>
    public ObjectiveIndicatorScript? ShowObjectiveIndicator(Vector2 position, Objective? objective, IndicatorType type = IndicatorType.Normal)
    {
        if (objective is { IsDone: true }) return null;
        var indicator = CreateObjectiveIndicator(type, objective);
        if (indicator != null) indicator.Show(position, objective);
        return indicator;
    }

    /// <summary>Completes every mission that is fulfilled by winning.</summary>
    public void CheckAutocompleteOnVictory()
    {
        foreach (var mission in missions)
            if (mission.AutocompleteOnVictory) mission.Complete();
    }

    public bool IsMainMissionCompleted() => GetMainMission().IsMissionCompleted();

    public float GetMainMissionFactorCompleted() => GetMainMission().GetFactor();

    private static ObjectiveIndicatorScript? CreateObjectiveIndicator(IndicatorType type, Objective? objective)
    {
        var indicator = Assets.LoadTemplate(IndicatorTemplate) is { } template ? PoolManager.Spawn(template) : null;
        if (indicator == null) return null;
        objective?.SetActive(true);
        var script = indicator.Get<ObjectiveIndicatorScript>()!;
        script.SetIndicatorType(type);
        return script;
    }
}
