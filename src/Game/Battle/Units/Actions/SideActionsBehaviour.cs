namespace Quellmarch.Units;

/// <summary>
/// A second arbiter on the same object, for the actions that name it. It lets a unit shoot while it walks, for example. It pauses
/// while the unit does something more important than walking: while it is stunned, uses a power or is out of play.
/// </summary>
public sealed class SideActionsBehaviour : ActionsBehaviour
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

    /// <summary>Checks the actions directly, because the main arbiter only notices in its next step what has begun between two steps.</summary>
    private bool MustRest()
    {
        foreach (var action in moreImportant)
            if (action.isActive) return true;
        return false;
    }
}
