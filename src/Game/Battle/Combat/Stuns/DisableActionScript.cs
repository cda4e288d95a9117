using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>Takes a unit out of play for scripts, scenes and teleports. This action runs for as long as the unit is disabled.</summary>
public class DisableActionScript : ActionBehaviour
{
    public Event EventDisable { get; } = new();

    public bool IsDisabled => isActive;

    public virtual void DisableObject() => DisableObject(stopRunningAction: false);

    public virtual void DisableObject(bool stopRunningAction)
    {
        isActive = true;
        StopOthers();
        EventDisable.Raise();
        // A handler may have started an action again.
        if (stopRunningAction) StopOthers();
    }

    public virtual void EnableObject() => isActive = false;

    public override bool Run() => isActive;

    // Doesn't stop this action itself, because that would enable the unit.
    private void StopOthers()
    {
        if (Exists(actions) && !IsRunning()) actions.StopRunningAction(this);
    }
}
