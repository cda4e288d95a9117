using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// A unit that is out of the fight for a while: it can't be targeted, hurt or modified, and it can't shoot or walk. The end restores
/// exactly what was turned off, and only once. Call it from <c>OnDisable</c> too, before the pool resets the unit.
/// </summary>
internal sealed class Untouchable
{
    private TargetableBehaviour? unit;
    private ActionsBehaviour? halted;

    public bool IsOn { get; private set; }

    /// <summary>If an arbiter is passed, the unit doesn't decide anything during that time.</summary>
    public void Begin(TargetableBehaviour unit, ActionsBehaviour? arbiter = null)
    {
        if (IsOn) return;
        (IsOn, this.unit, halted) = (true, unit, arbiter);
        if (unit.modifiers != null) unit.modifiers.RemoveAllModifiers();
        if (arbiter != null) arbiter.Enabled = false;
        Set(unit, true);
    }

    public void End()
    {
        if (!IsOn) return;
        IsOn = false;
        if (unit != null) Set(unit, false);
        if (halted != null) halted.Enabled = true;
    }

    private static void Set(TargetableBehaviour unit, bool on)
    {
        unit.CanReceiveModifier = !on;
        unit.CanAttack = unit.CanBeTarget = !on;
        if (unit.NavMovementBehaviour is { Exists: true } movement) movement.CanMove = !on;
        if (unit.health == null) return;
        unit.health.Invulnerable = on;
        unit.health.LifebarVisible = !on;
    }
}
