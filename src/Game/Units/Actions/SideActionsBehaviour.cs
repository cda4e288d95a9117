using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>
/// A second arbiter beside the first of its object, for those actions that name it: he shoots while he walks. It rests while
/// the unit does something that is more important than to walk: while it is stunned, uses a power, or is out of play.
/// </summary>
public class SideActionsBehaviour : ActionsBehaviour
{
    private readonly List<ActionBehaviour> moreImportant = [];

    public override void ReloadActions()
    {
        base.ReloadActions();
        moreImportant.Clear();
        var walking = ActionsPriorities.GetPriorityById(nameof(ChangeRallyPointBehaviourBase));
        foreach (var component in Object.Components)
            if (component is ActionBehaviour action && action.arbiter == null && action.GetPriority() < walking) moreImportant.Add(action);
    }

    protected override bool DecidesAbout(ActionBehaviour action) => action.arbiter == this;

    protected override void OnPhysicsStep()
    {
        if (MustRest()) StopRunningAction();
        else base.OnPhysicsStep();
    }

    /// <summary>Not asked of the other arbiter: it notices only in its next step what began between two of them.</summary>
    private bool MustRest()
    {
        foreach (var action in moreImportant)
            if (action.isActive) return true;
        return false;
    }
}
