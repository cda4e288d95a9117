using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Once in the air, he gets away from whoever drove him there. Switched off until then.</summary>
public sealed class PeripheralOverseerFleeBehaviour : FleeBehaviour
{
    public Event EventOnFleeEnded { get; } = new();

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_PRE_SPECIAL_ATTACK_1;

    public override void OnStopRunning()
    {
        var wasActive = isActive;
        base.OnStopRunning();
        if (!wasActive) return;
        Enabled = false;
        EventOnFleeEnded.Raise();
    }

    public override void OnConfiguration(Configuration configuration)
    {
        base.OnConfiguration(configuration);
        damageToActivate = 0;
    }

    /// <summary>Always true, because he has already been hurt enough before he takes off.</summary>
    protected override bool IsProvoked() => true;
}
