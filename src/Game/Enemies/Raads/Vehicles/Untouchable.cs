using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Enemies;

/// <summary>
/// A unit that is out of the fight for a while: nobody can aim at it, hurt it or change it, and it neither shoots nor walks. The end
/// gives back exactly what was taken, once: call it also from <c>OnDisable</c>, before the pool resets the unit.
/// </summary>
internal sealed class Untouchable
{
    private TargetableBehaviour? unit;
    private ActionsBehaviour? halted;

    public bool IsOn { get; private set; }

    /// <summary>With an arbiter, the unit decides nothing either.</summary>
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
