using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Army;

/// <summary>Stops a target for a moment and then destroys it. This happens even if the attacker is gone by then.</summary>
public sealed class MasterChannellerInstakillScript : Component, Poolable
{
    /// <summary>Longer than the wait, so the victim never moves again.</summary>
    private const float StunSeconds = 10;

    [NameOf("clip")] private const string EnemyHitClip = "master_channeler_instakill_explosion";

    public float waitTime = 1;

    /// <summary>Shown on the victim until it is destroyed.</summary>
    public Template? modifierEffect;

    private readonly Damage deadlyDamage = new()
    {
        minDamage = 1_000_000, maxDamage = 1_000_000, damageType = DamageType.True, rangeType = RangeType.Melee, instakill = true,
    };
    private readonly AttackTarget attackTarget = new();
    private readonly Action<BaseStunModifier> configureStun;
    private readonly Action strike;

    public MasterChannellerInstakillScript()
    {
        configureStun = stun => stun.Configure(modifierEffect, StunSeconds);
        strike = Instakill;
    }

    public void Init(AttackTarget attackTarget)
    {
        this.attackTarget.CopyFromAttackTarget(attackTarget);
        if (this.attackTarget.GetTarget() is { } victim) Disable(victim);
        Work.Call(this, waitTime, strike);
    }

    public void OnPooled() => attackTarget.LoseTarget();

    private static void SetHelpless(TargetableBehaviour victim, bool helpless)
    {
        if (victim.health != null) victim.health.Invulnerable = helpless;
    }

    private void Disable(TargetableBehaviour victim)
    {
        ModifierUtils.AddModifier(victim.modifiers, ModifierIdentifiers.MasterChannellerInstakillModifier, configureStun);
        victim.CanAttack = false;
        victim.CanBeTarget = false;
        if (victim.health != null) victim.health.LifebarVisible = false;
        SetHelpless(victim, true);
    }

    private void Instakill()
    {
        attackTarget.Update();
        var victim = attackTarget.GetTarget();
        if (victim != null)
        {
            SetHelpless(victim, false);
            Explode();
            Utils.DoDamage(Object, attackTarget.GetTargetPosition(), new DamageParameter
            {
                target = victim, targetPlayersFlags = victim.playerFlags, damage = deadlyDamage, disableAnimation = true,
            });
        }
        PoolManager.ReturnToPoolOrDestroy(Object);
    }

    private void Explode()
    {
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
        particle.SetPosition3d(attackTarget.GetTargetPosition());
        particle.PlayAnimation(EnemyHitClip, randomStartTime: false);
    }
}
