using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>The shots of its gun raise dust around the feet of their targets.</summary>
public sealed class MachinegunGroundEffect : Component
{
    private const float SecondsWithoutShots = 0.3f;

    /// <summary>The default is that of the effects controller.</summary>
    public Template? effectControllerTemplate;

    private RangeAttackBehaviour? rangeAttack;

    public void RangeAttackFired(RangeAttackBehaviour rangeAttack, AttackTarget attackTarget)
    {
        var target = attackTarget.GetTarget();
        if (!Enabled || target == null || target.targetType != TargetType.Unit || target.movementSpaceType != MovementSpaceType.Ground) return;
        if (target.modifiers == null) return;
        target.modifiers.AddModifier<MachinegunGroundEffectModifier>(ModifierIdentifiers.ArmyMachinegunGroundEffectModifier)
            .Configure(effectControllerTemplate, SecondsWithoutShots);
    }

    protected override void OnCreate()
    {
        rangeAttack = Get<RangeAttackBehaviour>();
        if (rangeAttack != null) rangeAttack.RaiseFireEvent.Add(RangeAttackFired);
        var world = UniqueGameObjects.GetWorld();
        if (effectControllerTemplate == null && world != null && world.EffectsController != null)
            effectControllerTemplate = world.EffectsController.machinegunGroundEffectTemplate;
    }

    protected override void OnDestroy()
    {
        if (rangeAttack != null) rangeAttack.RaiseFireEvent.Remove(RangeAttackFired);
    }
}
