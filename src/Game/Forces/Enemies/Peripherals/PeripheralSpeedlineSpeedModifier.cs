using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>The push that Peripheral units get from speed lines, up to a maximum speed.</summary>
public sealed class PeripheralSpeedlineSpeedModifier : SpeedModifier
{
    private PeripheralMovementEffectScript? movementEffect;

    public static void Apply(
        Template? effectControllerTemplate, TargetableBehaviour targetable, float speedMultiplier, float maxSpeed, MovementBehaviour temporaryMovement,
        float duration, PeripheralMovementEffectScript? movementEffect)
    {
        var modifiers = targetable.modifiers;
        if (modifiers == null) return;
        var modifier = modifiers.GetModifier<PeripheralSpeedlineSpeedModifier>();
        if (modifier == null)
        {
            modifier = ModifiersPoolSingleton.Spawn<PeripheralSpeedlineSpeedModifier>();
            modifier.Identifier = ModifierIdentifiers.PeripheralSpeedlineSpeed;
        }
        modifier.Configure(effectControllerTemplate, duration);
        // Removes the push that the unit may already have, in order to measure its own speed.
        modifier.Reconfigure(1, duration);
        var speed = temporaryMovement.GetSpeed();
        modifier.Reconfigure(speed > 0 ? Math.Min(speedMultiplier, maxSpeed / speed) : speedMultiplier, duration, movementEffect);
        modifiers.ApplyModifier(modifier);
    }

    public void Reconfigure(float speedMultiplier, float duration, PeripheralMovementEffectScript? movementEffect)
    {
        Reconfigure(speedMultiplier, duration);
        this.movementEffect = movementEffect;
    }

    public override void OnAdded(ModifiersBehaviour modifiers)
    {
        base.OnAdded(modifiers);
        if (movementEffect != null) movementEffect.SetBoost(true);
    }

    public override void OnRemoved(ModifiersBehaviour modifiers)
    {
        base.OnRemoved(modifiers);
        if (movementEffect != null) movementEffect.SetBoost(false);
        movementEffect = null;
    }
}
