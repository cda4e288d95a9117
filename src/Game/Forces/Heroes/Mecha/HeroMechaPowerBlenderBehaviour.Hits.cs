using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Heroes;

// The effect of the spin on the units around him, and its look.
public sealed partial class HeroMechaPowerBlenderBehaviour
{
    private const string Bleeding = "HeroMechaBleedingModifier";
    private const string Speed = "HeroMechaSpeedModifier";
    private const float TickTime = 0.1f;
    private const float ParticleHeight = 25;
    private const float LatestSpark = 0.2f; // seconds; they don't all appear at the same time

    [NameOf("clip")] public string hitClipName = "hero_mecha_spin_hit";

    /// <summary>Left behind when an upgrade makes him faster.</summary>
    public ProjectileParticleConfiguration particleConfiguration = new();

    private readonly Damage damage = new(); // for each tick
    private readonly Accumulator damageTime = new() { total = TickTime };
    private readonly Accumulator hitEffectTime = new() { total = TickTime };
    private readonly Accumulator particleCooldown = new() { total = 2 };
    private readonly List<TargetableBehaviour> targets = [];
    private readonly Action<BaseDamageModifier> bleedingConfigurator;
    private readonly Action<SpeedModifier> speedConfigurator;

    private bool bleedingUpgraded;
    private float bleedingTotalDamage;
    private DamageType bleedingDamageType;
    private float bleedingDuration;
    private bool speedUpgraded;
    private float speedUpgradeMultiplier = 1;

    private void ConfigureHits(Configuration configuration)
    {
        ConfigurationUtils.ConfigureDamage(configuration, damage, null);
        damage.minDamage = damage.maxDamage = damage.minDamage / (blendDuration / TickTime);
        var harpe = configuration.GetConfiguration("power2SpecialHarpesBlade");
        bleedingUpgraded = harpe.GetBool("enabled", false);
        bleedingTotalDamage = harpe.GetFloat("bleedingTotalDamage");
        bleedingDuration = harpe.GetFloat("bleedingDuration");
        bleedingDamageType = harpe.GetEnum("bleedingDamageType", bleedingDamageType);
        var hermes = configuration.GetConfiguration("power2SpecialHermesCut");
        speedUpgraded = hermes.GetBool("enabled", false);
        speedUpgradeMultiplier = hermes.GetFloat("speedMultiplier");
    }

    private void ReadyHits()
    {
        damageTime.Fill();
        hitEffectTime.Fill();
        particleCooldown.Fill();
        if (speedUpgraded) ModifierUtils.AddModifier(modifiers, Speed, speedConfigurator);
    }

    private void StrikeAround(float dt)
    {
        damageTime.Increase(dt);
        if (damageTime.IsFull()) DoDamageInArea();
        hitEffectTime.Increase(dt);
        if (hitEffectTime.IsFull()) AddHitEffects();
        particleCooldown.Increase(dt);
        if (speedUpgraded && particleCooldown.IsFull()) SpawnParticle();
    }

    private void DoDamageInArea()
    {
        if (attack != null && attack.HasTarget()) attack.LoseTargetCheck(); // it is switched off, and he only follows the next enemy without a target
        damageTime.Reset();
        Collect(damage.considerAllMovementSpace ? MovementSpaceType.All : MovementSpaceType.Ground);
        if (bleedingUpgraded)
            foreach (var target in targets) ModifierUtils.AddModifier(target.modifiers, Bleeding, bleedingConfigurator);
        Utils.DoDamageToTargets(targetable!.GetPosition(), Object, damage, bleed: false, targets, disableAnimation: false);
        targets.Clear();
    }

    private void AddHitEffects()
    {
        hitEffectTime.total = Rng.Range(0.1f, 0.2f);
        hitEffectTime.Reset();
        Collect(MovementSpaceType.All);
        var effects = targetable!.world == null ? null : targetable.world.EffectsController;
        foreach (var target in targets)
        {
            var particle = effects == null ? null : effects.CreateGenericParticle();
            if (particle == null) break;
            particle.Transform.Place(target.GetTargetPoint().ToVector3());
            particle.layerScript!.SetLayer(Layer.LayerName.Bullets);
            particle.PlayAnimation(hitClipName, randomStartTime: false);
            effects!.DelayedActivation(particle.Object, Rng.Range(0, LatestSpark), null);
        }
        targets.Clear();
    }

    private void Collect(MovementSpaceType space)
    {
        targets.Clear();
        Utils.CollectTargetsInArea(targetable!.EnemyPlayers, new TargetsFilter
        {
            areaCenter = targetable.GetPosition(), range = damage.areaDamageRange, targets = targets, movementSpaceType = space, targetType = TargetType.All,
        });
    }

    private void SpawnParticle()
    {
        particleCooldown.Reset();
        var trail = particleConfiguration;
        trail.flipX = body != null && body.FlipX;
        ParticleSystem.Instance.Spawn(Object, Transform.Position with { Z = ParticleHeight }, Vector3.UnitX, trail, 1);
    }

    private void ConfigureBleeding(BaseDamageModifier bleeding) => bleeding.Configure(new BaseDamageModifierConfiguration
    {
        duration = bleedingDuration, totalDamage = bleedingTotalDamage, damageType = bleedingDamageType, damageSource = Object, bleed = true,
    });
}
