using Quellmarch.Engine;

namespace Quellmarch.Scripting;

/// <summary>Goals that follow each other. Its events tell of the mission and of the goal that is current then.</summary>
public sealed class Mission
{
    private readonly List<Objective> objectives = [];
    private int currentObjectiveIndex;
    private bool missionCompleted, missionFailed, missionStarted;

    public Event<Mission, Objective> EventObjectiveChanged { get; } = new();
    public Event<Mission, Objective> EventObjectiveUpdatedProgress { get; } = new();

    /// <summary>By its last goal. <see cref="Complete"/> tells nobody.</summary>
    public Event<Mission, Objective> EventMissionCompleted { get; } = new();
    public Event<Mission, Objective> EventMissionFailed { get; } = new();

    /// <summary>How the stage is lost, in words.</summary>
    public string? DefeatCondition { get; set; }

    /// <summary>What is said of it stays until something else is said.</summary>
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

    /// <summary>How much of it is done, from 0 to 1.</summary>
    public float GetFactor() => missionCompleted ? 1 : objectives.Count == 0 ? 0 : (float)currentObjectiveIndex / objectives.Count;

    /// <summary>The answer is its number.</summary>
    public int AddObjective(Objective objective)
    {
        objectives.Add(objective);
        return objectives.Count - 1;
    }

    /// <summary>Never goes back.</summary>
    public void SetCurrentObjective(int index)
    {
        if (index >= objectives.Count || currentObjectiveIndex > 0 && index <= currentObjectiveIndex) return;
        currentObjectiveIndex = index;
        Tell(EventObjectiveChanged);
        missionStarted = true;
    }

    /// <summary>The next one that isn't done becomes current. The last one completes the mission, whatever else is open.</summary>
    public void MarkObjectiveDone(int index)
    {
        if (index < currentObjectiveIndex || missionCompleted) return;
        objectives[index].MarkDone();
        missionCompleted = IsLastObjective(index);
        if (index == currentObjectiveIndex && objectives.FindIndex(index, static objective => !objective.IsDone) is > 0 and var next) SetCurrentObjective(next);
        if (missionCompleted) Tell(EventMissionCompleted);
    }

    /// <summary>Of the current goal; that of others isn't counted.</summary>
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

    private void Tell(Event<Mission, Objective> announcement) => announcement.Raise(this, GetCurrentObjective());
}
