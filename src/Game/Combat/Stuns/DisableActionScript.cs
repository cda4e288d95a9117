using Quellmarch.Engine;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Takes a unit out of play for scripts, scenes and teleports. It runs exactly while the unit is disabled.</summary>
public class DisableActionScript : ActionBehaviour
{
    public Event EventDisable { get; } = new();

    public bool IsDisabled => isActive;

    public virtual void DisableObject() => DisableObject(false);

    public virtual void DisableObject(bool stopRunningAction)
    {
        isActive = true;
        StopOthers();
        EventDisable.Raise();
        // A handler may have let something start again.
        if (stopRunningAction) StopOthers();
    }

    public virtual void EnableObject() => isActive = false;

    public override bool Run() => isActive;

    // Stopping itself would enable the unit.
    private void StopOthers()
    {
        if (Exists(actions) && !IsRunning()) actions.StopRunningAction(this);
    }
}
