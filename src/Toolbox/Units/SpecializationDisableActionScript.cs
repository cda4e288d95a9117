using Quellmarch.Units;

namespace Quellmarch.Toolbox;

/// <summary>Pauses a different action of its unit after that has run for a while.</summary>
public sealed class SpecializationDisableActionScript : ActionBehaviour
{
    public ActionBehaviour disableableAction = null!;

    /// <summary>The total time for which the action can run.</summary>
    public readonly Accumulator disableCooldown = new();

    /// <summary>The duration of the pause.</summary>
    public readonly Accumulator disableDurationCooldown = new();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE; // this action never runs itself

    public override void Reset()
    {
        base.Reset();
        disableCooldown.Deplete();
        disableDurationCooldown.Deplete();
        disableableAction.Enabled = true;
    }

    public override void RunPassive()
    {
        if (disableableAction.Enabled && !disableableAction.IsRunning()) return;
        var period = disableableAction.Enabled ? disableCooldown : disableDurationCooldown;
        period.Increase(Time.Delta);
        if (!period.IsFull()) return;
        disableCooldown.Reset();
        disableDurationCooldown.Reset();
        disableableAction.Enabled = !disableableAction.Enabled;
        if (disableableAction.Enabled && Exists(actions)) actions.ReloadActions(); // reloading removes the paused action from the list
    }
}
