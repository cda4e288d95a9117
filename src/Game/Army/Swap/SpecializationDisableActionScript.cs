using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Units;

namespace Quellmarch.Army;

/// <summary>Gives another action of its unit a rest whenever that has run for a while.</summary>
public class SpecializationDisableActionScript : ActionBehaviour
{
    public ActionBehaviour disableableAction = null!;

    /// <summary>How long it may run, all in all.</summary>
    public readonly Accumulator disableCooldown = new();

    /// <summary>How long it rests.</summary>
    public readonly Accumulator disableDurationCooldown = new();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_POST_CHASE; // it never runs itself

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
        if (disableableAction.Enabled && Exists(actions)) actions.ReloadActions(); // those that rest are left out there
    }
}
