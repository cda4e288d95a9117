using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Scripting;

/// <summary>Fires a projectile that has no shooter.</summary>
public sealed class TriggerFireProjectileAction : TriggerAction
{
    [Authored] private Template? projectileTemplate;

    /// <summary>Where the projectile flies if it has no target.</summary>
    [Authored] private Transform? targetPoint;

    /// <summary>Where the projectile starts. If it isn't set, this object's place.</summary>
    [Authored] private Transform? startPoint;

    [Authored] private TargetableBehaviour? target;
    [Authored] private Damage damage = new();
    [Authored] private PlayerFlags targetPlayerFlags = PlayerFlags.All;

    private readonly AttackTarget attackTarget = new();
    private readonly List<string> targetPlayers = [];

    public override string ActionName => projectileTemplate == null || target == null && targetPoint == null
        ? "Fire Projectile not configured"
        : $"Fire Projectile {projectileTemplate.Name} from {Labels.Of(startPoint, "Self")} to {Labels.Of(target, Labels.Of(targetPoint))}";

    public override bool Perform()
    {
        if (projectileTemplate == null) return GiveUp("Projectile");
        if (target == null && targetPoint == null) return GiveUp("Target");
        attackTarget.SetTarget(target);
        if (target == null) attackTarget.SetTargetPosition(targetPoint!.Position);
        targetPlayers.Clear();
        Players.CollectPlayers(targetPlayerFlags, targetPlayers);
        var start = startPoint != null ? startPoint : Transform;
        PerformanceWeaponScript.FireProjectile(Object, projectileTemplate, attackTarget, start.Position, damage, targetPlayers);
        return true;
    }

    public override void Validate(TriggerValidationContext context)
    {
        context.Validated("Projectile", projectileTemplate != null);
        if (target == null) context.Validated("Target Point", targetPoint != null);
        if (targetPoint == null) context.Validated("Target", target != null);
    }
}
