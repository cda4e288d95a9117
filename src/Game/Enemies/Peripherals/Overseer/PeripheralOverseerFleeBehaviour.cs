using Quellmarch.Engine;
using Quellmarch.Settings;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>Once in the air he gets away from whoever drove him there. Off until he has to.</summary>
public class PeripheralOverseerFleeBehaviour : FleeBehaviour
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

    /// <summary>He was hurt enough before he took off, however long that took.</summary>
    protected override bool IsProvoked() => true;
}
