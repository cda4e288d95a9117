using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Enemies;

/// <summary>The gun of a drone, which turns to its target instantly. Drones that use the same mark share out their targets.</summary>
public sealed class DroneRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    private const float MarkSeconds = 1;

    public Sprite botSprite = null!;

    /// <summary>The name of the mark. If it is empty, each drone attacks the nearest target.</summary>
    public string distributeTargetModifier = ModifierIdentifiers.PeripheralOculusTarget;

    public override void FindClosestTarget()
    {
        base.FindClosestTarget();
        var target = GetTarget();
        if (target == null || distributeTargetModifier.Length == 0) return;
        ModifierUtils.AddModifier<BaseDurationModifier>(target.modifiers, distributeTargetModifier, static mark => mark.Configure(null, MarkSeconds));
    }

    public override bool Fire()
    {
        botSprite.FlipX = attackTarget.GetTargetPosition().X < Transform.Position.X;
        return base.Fire();
    }

    protected override void OnStart()
    {
        base.OnStart();
        if (distributeTargetModifier.Length > 0)
            targetSearcher.IsBetterTargetThanPreviousFn = TargetSearcherUtils.GetDistributeTarget(distributeTargetModifier);
    }

    protected override Vector2 SetFlip(Vector2 offset) => botSprite.FlipX ? offset with { X = -offset.X } : offset;
}
