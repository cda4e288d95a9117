namespace Quellmarch.Units;

/// <summary>The requests that an action can make to its arbiter.</summary>
public interface Actions : IEngineObject
{
    void ReloadActions();
    bool HasActionRunning();
    bool IsActionRunning(ActionBehaviour action);

    /// <summary>Stops the running action if the sender is more important. Otherwise returns false.</summary>
    bool StopRunningAction(ActionBehaviour? sender);
    bool CanStopRunningAction(ActionBehaviour? sender);
    ActionBehaviour? RunningAction { get; }
}
