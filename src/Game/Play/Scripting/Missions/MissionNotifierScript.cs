using Quellmarch.Engine.Content;
using Quellmarch.Hud;
using Quellmarch.Presentation;

namespace Quellmarch.Scripting;

/// <summary>
/// Shows banners about a mission's progress, and plays a jingle when a goal is reached. For the last goal, the victory has its own sound.
/// </summary>
public sealed class MissionNotifierScript
{
    [NameOf("sound")] private const string GoalReached = "ObjectiveCompletedSound";

    /// <summary>Below "Battle won", because the last goal would read like an order there.</summary>
    [NameOf("text")] private const string AllReached = "NOTIFICATION_MAIN_MISSION_COMPLETED";

    private readonly AudioHandlerSoundGroup goalReached = new(GoalReached);
    private Mission? mission;
    private bool notifyMissionUpdate = true, notifyMissionCompleted, notifyMissionFailed, isBonusMission;
    private Objective? lastObjective;
    private Notification lastObjectiveNotification;

    /// <summary>How many seconds a banner stays.</summary>
    public float NotificationDelay { get; set; } = 10;

    /// <summary>Progress is always shown.</summary>
    public void Configure(bool notifyUpdate, bool notifyCompleted, bool notifyFailed) =>
        (notifyMissionUpdate, notifyMissionCompleted, notifyMissionFailed) = (notifyUpdate, notifyCompleted, notifyFailed);

    /// <summary>If null, the mission is removed.</summary>
    public void SetMission(Mission? newMission, bool isBonus)
    {
        if (mission != null)
        {
            mission.EventObjectiveChanged.Remove(OnObjectiveChanged);
            mission.EventObjectiveUpdatedProgress.Remove(OnObjectiveProgress);
            mission.EventMissionCompleted.Remove(OnMissionCompleted);
            mission.EventMissionFailed.Remove(OnMissionFailed);
        }
        if (newMission == null) return;
        (mission, isBonusMission) = (newMission, isBonus);
        mission.EventObjectiveChanged.Add(OnObjectiveChanged);
        mission.EventObjectiveUpdatedProgress.Add(OnObjectiveProgress);
        mission.EventMissionCompleted.Add(OnMissionCompleted);
        mission.EventMissionFailed.Add(OnMissionFailed);
    }

    /// <summary>Players in a tutorial get twice as long to read. Afterward, the goal is still in the list of goals.</summary>
    public float GetNotificationDuration() => mission is { TutorialMode: true } ? 2 * NotificationDelay : NotificationDelay;

    private void OnObjectiveChanged(Mission mission, Objective objective)
    {
        if (!notifyMissionUpdate) return;
        if (mission.GetPreviousObjective() is { IsDone: true }) goalReached.Play();
        Notify(objective, GetTitle("OBJECTIVE"));
    }

    private void OnObjectiveProgress(Mission mission, Objective objective)
    {
        if (!string.IsNullOrEmpty(objective.ProgressText)) Tell(objective, GetTitle("PROGRESS"), Objective.FormatObjectiveDescriptionWithProgress(objective));
    }

    private void OnMissionCompleted(Mission mission, Objective objective)
    {
        if (notifyMissionCompleted) Notify(objective, GetTitle("COMPLETED"), isBonusMission ? null : Localization.GetLocalizedString(AllReached));
        else UniqueGameObjects.GetNotificationsView()?.RemoveNotification(lastObjectiveNotification);
    }

    private void OnMissionFailed(Mission mission, Objective objective)
    {
        if (notifyMissionFailed) Notify(objective, GetTitle("FAILED"));
    }

    private string GetTitle(string ending) => Localization.GetLocalizedString($"NOTIFICATION_TITLE_{(isBonusMission ? "BONUS" : "MAIN")}_MISSION_{ending}");

    /// <summary>Without a text, the banner shows the goal's.</summary>
    private void Notify(Objective objective, string title, string? text = null)
    {
        if (objective == lastObjective && title == lastObjectiveNotification.title) return;
        text ??= Objective.FormatString(objective, objective.SmallDescriptionText is { Length: > 0 } small ? small : objective.Description);
        Tell(objective, title, text);
    }

    private void Tell(Objective objective, string title, string description)
    {
        lastObjective = objective;
        var view = UniqueGameObjects.GetNotificationsView();
        if (Exists(view)) view.RemoveNotification(lastObjectiveNotification);
        lastObjectiveNotification = new Notification(title, description) { objective = objective, duration = GetNotificationDuration() };
        if (Exists(view)) view.AddNotification(lastObjectiveNotification);
    }
}
