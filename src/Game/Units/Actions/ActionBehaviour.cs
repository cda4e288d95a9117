using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>
/// One thing that a unit can do. Only one of them runs at a time; <see cref="ActionsBehaviour"/> decides which.
/// </summary>
public abstract class ActionBehaviour : Component
{
    private readonly string cachedName;

    protected ActionBehaviour()
    {
        cachedName = GetType().Name;
        ActionsPriorities.ResolvePriorityByType(GetType());
    }

    /// <summary>Decides about it instead of the arbiter that its object has for the rest: arms that shoot while the legs walk.</summary>
    public SideActionsBehaviour? arbiter;

    /// <summary>Started, for the subclasses to use.</summary>
    [NotAuthored] public bool isActive;

    /// <summary>The arbiter; null until it listed this action.</summary>
    public Actions? actions { get; private set; }

    public void SetActions(Actions? actions) => this.actions = actions;

    /// <summary>The lower, the more important.</summary>
    public int GetPriority() => ActionsPriorities.GetPriorityById(GetActionPriorityKey());

    public bool IsRunning() => Exists(actions) && actions.IsActionRunning(this);

    /// <summary>Ends this action. <see cref="OnStopRunning"/> is called also if it isn't running.</summary>
    public void StopRunning()
    {
        if (IsRunning()) actions!.StopRunningAction(this);
        else OnStopRunning();
    }

    public virtual void Reset() => isActive = false;

    /// <summary>The name of the class, or one of the keys of <see cref="ActionsPriorities"/>.</summary>
    public virtual string GetActionPriorityKey() => cachedName;

    /// <summary>For people; most actions have none.</summary>
    public virtual string? GetActionName() => null;

    /// <summary>Lets the arbiter try further actions after this one began or went on.</summary>
    public virtual bool ShouldContinueActionsExecution() => false;

    /// <summary>Every physics step while the component is enabled, whatever runs. From here it can ask to interrupt others.</summary>
    public virtual void RunPassive() { }

    /// <summary>Asked when it runs or could run; true to run in this step.</summary>
    public virtual bool Run() => false;

    public virtual void OnStopRunning() => isActive = false;
}
