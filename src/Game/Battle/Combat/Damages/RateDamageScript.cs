using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Hits repeatedly while it is enabled, by default ten times per second: for lasers, clouds, and anything that rolls over units.</summary>
public sealed class RateDamageScript : Component, Poolable
{
    public ProjectileDamageScript? projectileDamage;

    /// <summary>Hits at this position. If none is set, uses the current or last position of the target.</summary>
    [Authored] private ProjectileBehaviour? projectileBehaviour;

    private readonly AttackTarget attackTarget = new();
    [Authored] private readonly Accumulator damageCooldown = new() { total = Utils.RATE_DAMAGE_TIME };
    private bool damageEnabled;

    public AttackTarget AttackTarget => attackTarget;

    /// <summary>Seconds between two hits.</summary>
    public float Rate { get => damageCooldown.total; set => damageCooldown.total = value; }

    public void EnableDamage()
    {
        damageCooldown.Reset();
        damageEnabled = true;
    }

    public void EnableDamage(AttackTarget attackTarget)
    {
        this.attackTarget.CopyFromAttackTarget(attackTarget);
        EnableDamage();
    }

    /// <summary>The position contains the point on the ground and the height above it.</summary>
    public void EnableDamage(Vector3 position)
    {
        attackTarget.SetTargetPosition(position);
        EnableDamage();
    }

    public void DisableDamage() => damageEnabled = false;

    public void OnPooled() => damageEnabled = false;

    protected override void OnCreate()
    {
        if (projectileDamage == null) projectileDamage = Get<ProjectileDamageScript>();
    }

    protected override void OnPhysicsStep()
    {
        if (!damageEnabled) return;
        attackTarget.Update();
        if (!damageCooldown.IsDue(Time.Delta)) return;
        Utils.DoDamage(
            projectileDamage!.damageSource,
            projectileBehaviour == null ? attackTarget.GetTargetPosition() : projectileBehaviour.GetCurrentPositon(),
            new DamageParameter
            {
                damage = projectileDamage.damage,
                target = attackTarget.GetTarget(),
                targetPlayersFlags = projectileDamage.TargetPlayerFlags,
            });
    }
}
