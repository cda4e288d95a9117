namespace Quellmarch.Units;

/// <summary>Something that a unit can do. Only one action runs at a time; <see cref="ActionsBehaviour"/> decides which.</summary>
public abstract class ActionBehaviour : Component
{
    private readonly string cachedName;

    protected ActionBehaviour()
    {
        cachedName = GetType().Name;
        ActionsPriorities.ResolvePriorityByType(GetType());
    }

    /// <summary>Makes the decisions about this action instead of the object's main arbiter. For example, a unit can shoot while it walks.</summary>
    public SideActionsBehaviour? arbiter;

    /// <summary>Whether the action is running, for subclasses.</summary>
    [NotAuthored] public bool isActive;

    /// <summary>The arbiter; null until it has added this action to its list.</summary>
    public Actions? actions { get; private set; }

    public void SetActions(Actions? actions) => this.actions = actions;

    /// <summary>Lower numbers are more important.</summary>
    public int GetPriority() => ActionsPriorities.GetPriorityById(GetActionPriorityKey());

    public bool IsRunning() => Exists(actions) && actions.IsActionRunning(this);

    /// <summary>Ends this action. <see cref="OnStopRunning"/> is called even if it isn't running.</summary>
    public void StopRunning()
    {
        if (IsRunning()) actions!.StopRunningAction(this);
        else OnStopRunning();
    }

    public virtual void Reset() => isActive = false;

    /// <summary>The name of the class, or one of the keys of <see cref="ActionsPriorities"/>.</summary>
    public virtual string GetActionPriorityKey() => cachedName;

    /// <summary>A readable name; most actions have none.</summary>
    public virtual string? GetActionName() => null;

    /// <summary>Whether the arbiter can try further actions after this one has started or continued.</summary>
    public virtual bool ShouldContinueActionsExecution() => false;

    /// <summary>
    /// Called in every physics step while the component is enabled, whatever action is running. Here it can request to interrupt
    /// others.
    /// </summary>
    public virtual void RunPassive() { }

    /// <summary>Called when the action is running or could start. Returns true if it runs in this step.</summary>
    public virtual bool Run() => false;

    public virtual void OnStopRunning() => isActive = false;
}
