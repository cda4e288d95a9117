namespace Quellmarch.Scripting;

/// <summary>A series of goals. Its events pass the mission and the goal that is current at that moment.</summary>
public sealed class Mission
{
    private readonly List<Objective> objectives = [];
    private int currentObjectiveIndex;
    private bool missionCompleted, missionFailed, missionStarted;

    public Event<Mission, Objective> EventObjectiveChanged { get; } = new();
    public Event<Mission, Objective> EventObjectiveUpdatedProgress { get; } = new();

    /// <summary>Raised when the last goal is completed, but not by <see cref="Complete"/>.</summary>
    public Event<Mission, Objective> EventMissionCompleted { get; } = new();
    public Event<Mission, Objective> EventMissionFailed { get; } = new();

    /// <summary>A text that says how the stage is lost.</summary>
    public string? DefeatCondition { get; set; }

    /// <summary>The mission's messages stay twice as long.</summary>
    public bool TutorialMode { get; set; }
    public bool AutocompleteOnVictory { get; set; }

    public List<Objective> GetObjectives() => objectives;

    public Objective GetObjective(int index) => objectives[index];

    public Objective GetCurrentObjective() => objectives[currentObjectiveIndex];

    public Objective? GetPreviousObjective() => currentObjectiveIndex > 0 ? objectives[currentObjectiveIndex - 1] : null;

    public int GetObjectiveCount() => objectives.Count;

    public int GetCurrentObjectiveIndex() => currentObjectiveIndex;

    public bool IsLastObjective() => IsLastObjective(currentObjectiveIndex);

    public bool IsLastObjective(int index) => index == objectives.Count - 1;

    public bool IsMissionCompleted() => missionCompleted && !missionFailed;

    public bool IsMissionFailed() => missionFailed;

    public bool IsMissionStarted() => missionStarted;

    /// <summary>The completed share of the mission, from 0 to 1.</summary>
    public float GetFactor() => missionCompleted ? 1 : objectives.Count == 0 ? 0 : (float)currentObjectiveIndex / objectives.Count;

    /// <summary>Returns the goal's index.</summary>
    public int AddObjective(Objective objective)
    {
        objectives.Add(objective);
        return objectives.Count - 1;
    }

    /// <summary>Only moves forward, and not after a defeat.</summary>
    public void SetCurrentObjective(int index)
    {
        if (missionFailed || index >= objectives.Count || currentObjectiveIndex > 0 && index <= currentObjectiveIndex) return;
        currentObjectiveIndex = index;
        Tell(EventObjectiveChanged);
        missionStarted = true;
    }

    /// <summary>
    /// Makes the next open goal the current one. The last goal completes the mission, even if others are still open. After a defeat, nothing
    /// counts as done.
    /// </summary>
    public void MarkObjectiveDone(int index)
    {
        if (index < currentObjectiveIndex || missionCompleted || missionFailed) return;
        objectives[index].MarkDone();
        missionCompleted = IsLastObjective(index);
        if (index == currentObjectiveIndex && objectives.FindIndex(index, static objective => !objective.IsDone) is > 0 and var next) SetCurrentObjective(next);
        if (missionCompleted) Tell(EventMissionCompleted);
    }

    public void MarkObjectiveDone(Objective objective) => MarkObjectiveDone(objectives.IndexOf(objective));

    /// <summary>Only counts for the current goal.</summary>
    public void UpdateObjectiveProgress(int index, int current, int total, bool notify)
    {
        if (total == 0 || total < current || index != currentObjectiveIndex) return;
        objectives[index].UpdateProgress(current, total);
        if (notify) Tell(EventObjectiveUpdatedProgress);
    }

    public void MarkMisionFailed()
    {
        if (missionFailed) return;
        missionFailed = true;
        Tell(EventMissionFailed);
    }

    public void Complete() => missionCompleted = true;

    /// <summary>Battles without goals can be lost too.</summary>
    private void Tell(Event<Mission, Objective> announcement)
    {
        if (objectives.Count > 0) announcement.Raise(this, GetCurrentObjective());
    }
}
