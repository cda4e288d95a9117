using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>A gun that fires continuously. While it is on, its target receives damage at a constant rate.</summary>
public class GunScript : Component
{
    public RateDamageScript? rateDamage;

    protected AttackTarget? attackTarget;

    public bool IsFiring { get; private set; }

    public void StartFiring(AttackTarget attackTarget)
    {
        this.attackTarget = attackTarget;
        IsFiring = true;
        if (rateDamage != null) rateDamage.EnableDamage(attackTarget);
    }

    public void StopFiring()
    {
        IsFiring = false;
        attackTarget = null;
        if (rateDamage != null) rateDamage.DisableDamage();
    }
}
