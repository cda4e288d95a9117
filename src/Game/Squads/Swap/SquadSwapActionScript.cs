using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Squads;

/// <summary>
/// Turns its squad into one of another kind when the player has ordered that, as soon as everybody is there and nothing more important is
/// going on.
/// </summary>
public class SquadSwapActionScript : ActionBehaviour, Poolable
{
    private SquadBehaviour? squad;
    private bool shouldSwap;
    private Template? targetSquadTemplate;
    private float duration;

    /// <summary>Ordered, but not begun.</summary>
    public bool ShouldSwap => shouldSwap;

    public virtual void Swap(Template targetSquadTemplate, float duration)
    {
        (this.targetSquadTemplate, this.duration) = (targetSquadTemplate, duration);
        shouldSwap = true;
    }

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_DISABLE_1;

    /// <summary>It runs until the squad is another one.</summary>
    public override bool Run()
    {
        if (isActive) return true;
        if (!shouldSwap || squad == null || squad.IsArriving) return false;
        shouldSwap = false;
        isActive = squad.Swap(targetSquadTemplate!, duration);
        return isActive;
    }

    public void OnSpawned() { }

    public void OnPooled() => shouldSwap = false;

    protected override void OnCreate() => squad = Get<SquadBehaviour>();
}
