using Quellmarch.Hud;
using Quellmarch.Scripting;

namespace Quellmarch.Stages;

/// <summary>
/// Bases that the player has to hold at the same time. A goal counts them. While that goal is current, each base that isn't the player's is
/// marked.
/// </summary>
public sealed class HeldBases
{
    private const float MarkDelay = 3; // seconds

    private readonly TriggerLogicCampaign director;
    private readonly int objective;
    private readonly bool[] held;
    private readonly ObjectiveIndicatorScript?[] marks;

    public HeldBases(TriggerLogicCampaign director, int objective, string[] names)
    {
        (this.director, this.objective, held) = (director, objective, new bool[names.Length]);
        marks = [.. names.Select(name => director.MissionsManager.ShowObjectiveIndicator(SceneObject.Find(name)!, Mission.GetObjective(objective)))];
        Count();
    }

    public bool AreAllHeld => !held.Contains(false);

    /// <summary>Whether the goal is current.</summary>
    public bool IsWanted => Mission.GetCurrentObjectiveIndex() == objective;

    private Mission Mission => director.MissionsManager.GetMainMission();

    /// <summary>Which of these bases the event is about, starting at 0. It has to be triggered by something that happens to a control point.</summary>
    public static int NumberOf(TriggerEvent heard, string[] names) => Array.IndexOf(names, heard.GetCurrentTrigger()!.GetActivatorObject()!.Name);

    public void Take(int number)
    {
        held[number] = true;
        Count();
        if (marks[number] is { Exists: true } mark) mark.TemporaryHide();
    }

    public void Lose(int number)
    {
        held[number] = false;
        Count();
        Work.Call(director, MarkDelay, () =>
        {
            if (!held[number] && IsWanted && marks[number] is { Exists: true } mark) mark.TemporaryUnhide();
        });
    }

    /// <summary>For a base that can no longer be captured.</summary>
    public void Unmark(int number)
    {
        if (marks[number] is { Exists: true } mark) mark.TemporaryHide();
        marks[number] = null;
    }

    private void Count()
    {
        if (IsWanted) Mission.UpdateObjectiveProgress(objective, held.Count(static isHeld => isHeld), held.Length, notify: false);
    }
}
