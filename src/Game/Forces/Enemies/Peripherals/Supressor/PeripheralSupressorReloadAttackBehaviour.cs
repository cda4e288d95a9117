/*
 * Supplies the reload animation with the clip that the rotation tracking on the same object showed
 * last, or null without such a component, which OnEnable looks up until it finds one.
 */
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Enemies;

/// <summary>Keeps the gun pointing in the same direction.</summary>
public sealed class PeripheralSupressorReloadAttackBehaviour : ReloadAttackBehaviourWithAnimation
{
    private RotationTrackingAnimatedBehaviour? rotationTracking;

    protected override Clip? GetDirectionClip(float angle) => rotationTracking == null ? null : rotationTracking.LastClip;

    protected override void OnEnable()
    {
        base.OnEnable();
        if (rotationTracking == null) rotationTracking = Get<RotationTrackingAnimatedBehaviour>();
    }
}
