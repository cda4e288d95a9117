using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Presentation;

namespace Quellmarch.Heroes;

public struct HeroMarinePassiveReturnDamageModifierConfiguration
{
    /// <summary>Shown on attackers that are hit by their own damage.</summary>
    public ProjectileParticleConfiguration effectParticle;
    public float duration;
    /// <summary>From 0 to 1.</summary>
    public float returnDamagePercentage;
    public DamageType damageType;
    public string returnDamageSoundName;
}

/// <summary>Melee attackers take a share of the damage they deal. It is calculated before the damage is reduced.</summary>
public sealed class HeroMarinePassiveReturnDamageModifier : HitModifier
{
    private const float ReturnRange = 50;

    private readonly Damage returnDamage = new();
    private ProjectileParticleConfiguration effectParticle;
    private float returnDamagePercentage;
    private IAudiable? returnDamageSound;

    public void Configure(in HeroMarinePassiveReturnDamageModifierConfiguration configuration)
    {
        Configure(null, configuration.duration);
        effectParticle = configuration.effectParticle;
        returnDamagePercentage = configuration.returnDamagePercentage;
        returnDamage.damageType = configuration.damageType;
        returnDamageSound ??= new AudioHandlerSoundGroup(configuration.returnDamageSoundName);
    }

    protected override void OnDamage(HealthBehaviour.HealthEvent hit)
    {
        var source = hit.damageData.Source;
        if (source == null || target == null) return;
        var place = target.Transform.Position.ToVector2();
        if (!Utils.IsInRange(place, source.Transform.Position.ToVector2(), ReturnRange)) return;
        var attacker = source.Get<TargetableBehaviour>();
        if (attacker == null) return;
        returnDamage.minDamage = returnDamage.maxDamage = hit.damageData.damage * returnDamagePercentage;
        ParticleSystem.Instance.Spawn(target, attacker.GetTargetPoint().ToVector3(), Vector3.One, effectParticle, 1);
        returnDamageSound?.Play(attacker.Transform);
        // This damage has no source, so that it can't be returned in turn.
        Utils.DoDirectDamage(null, place.ToVector3(), new DamageParameter { target = attacker, damage = returnDamage, bleed = false });
    }
}
