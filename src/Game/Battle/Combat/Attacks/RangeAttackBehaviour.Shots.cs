using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Combat;

// The effects of a shot and their numbers.
public partial class RangeAttackBehaviour : IConfigurationReceiver
{
    private readonly Damage temporaryDamage = new();

    /// <summary>The action that reloads this attack. A unit with two attacks has one for each.</summary>
    protected virtual ReloadAttackBehaviour? ReloadAction => Get<ReloadAttackBehaviour>();

    public virtual void FireTarget()
    {
        if (!Fire()) return;
        sound?.Play(Transform);
        OnFireEvent();
    }

    /// <summary>For attacks that choose the moment of the shot themselves.</summary>
    public void OnFireEvent() => RaiseFireEvent.Raise(this, attackTarget);

    /// <summary>Returns true if a shot was fired.</summary>
    public virtual bool Fire()
    {
        fireCount++;
        DoDamage();
        return true;
    }

    public void ResetFireCount() => fireCount = 0;

    public void DoDamage() => DoDamage(GetTarget());

    /// <summary>Hits the target at its current position. Area damage is also dealt if the target is gone, at its last position.</summary>
    public virtual void DoDamage(TargetableBehaviour? t)
    {
        if (this == null || Object == null) return;
        temporaryDamage.SetDamage(damage);
        if (damageModifier != null) damageModifier.ApplyTo(temporaryDamage);
        Utils.DoDamage(Object, attackTarget.GetTargetPosition(), new DamageParameter
        {
            targetPlayers = targetable == null ? null : targetable.EnemyPlayers, target = t, damage = temporaryDamage, bleed = targetBleed,
        });
    }

    public virtual void OnConfiguration(Configuration configuration)
    {
        // This has to come first, because the reload time is calculated from the duration of the shot.
        CustomConfigureDamageCooldown();
        ConfigurationUtils.ConfigureDamage(configuration, damage, searcherParams);
        ConfigurationUtils.ConfigureAreaDamage(configuration, damage);
        ConfigurationUtils.ConfigureRange(configuration, range, ReloadAction, Object, damageCooldown);
    }

    /// <summary>For attacks whose shot lasts as long as its clip.</summary>
    protected virtual void CustomConfigureDamageCooldown() { }

    public override void FaceTarget()
    {
        var target = GetTarget();
        if (animationDelegate != null && target != null) animationDelegate.FaceTarget(target);
    }

    /// <summary>Called in every step of a shot.</summary>
    protected virtual void UpdateAnimation()
    {
        var target = GetTarget();
        if (animationDelegate != null && target != null) animationDelegate.UpdateAnimation(target);
    }
}
