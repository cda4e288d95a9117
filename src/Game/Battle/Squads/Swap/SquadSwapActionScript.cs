using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>
/// Converts its squad to a different type on the player's order, as soon as all members have arrived and nothing more important is
/// happening.
/// </summary>
public class SquadSwapActionScript : ActionBehaviour, Poolable
{
    private SquadBehaviour? squad;
    private bool shouldSwap;
    private Template? targetSquadTemplate;
    private float duration;

    /// <summary>True if it was ordered and hasn't begun yet.</summary>
    public bool ShouldSwap => shouldSwap;

    public virtual void Swap(Template targetSquadTemplate, float duration)
    {
        (this.targetSquadTemplate, this.duration) = (targetSquadTemplate, duration);
        shouldSwap = true;
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    /// <summary>Runs until the squad has been replaced.</summary>
    public override bool Run()
    {
        if (isActive) return true;
        if (!shouldSwap || squad == null || squad.IsArriving) return false;
        shouldSwap = false;
        isActive = squad.Swap(targetSquadTemplate!, duration);
        return isActive;
    }

    public void OnPooled() => shouldSwap = false;

    protected override void OnCreate() => squad = Get<SquadBehaviour>();
}
