using Quellmarch.Engine;

namespace Quellmarch.Units;

/// <summary>What an action may ask of the arbiter that it belongs to.</summary>
public interface Actions : IEngineObject
{
    void ReloadActions();
    bool HasActionRunning();
    bool IsActionRunning(ActionBehaviour action);

    /// <summary>Stops the running action if the sender may; false if that one is as important as the sender or more.</summary>
    bool StopRunningAction(ActionBehaviour? sender);
    bool CanStopRunningAction(ActionBehaviour? sender);
    ActionBehaviour? RunningAction { get; }
}
