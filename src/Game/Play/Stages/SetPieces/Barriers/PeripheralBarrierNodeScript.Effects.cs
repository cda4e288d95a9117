using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Effects;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;
using Quellmarch.Settings;

namespace Quellmarch.Stages;

// What the beam does to units standing on it.
public partial class PeripheralBarrierNodeScript
{
    private const string SlowIdentifier = "PeripheralBarrierSlowModifier", DamageIdentifier = "PeripheralBarrierDamageModifier";

    [NameOf("clip")] public string hitClipName = "peripheral_barrier_spark";

    /// <summary>Shown on machines that the beam speeds up, and on units that it burns.</summary>
    public Template? modifierEffectControllerTemplate, badEffectControllerTemplate;

    private BaseDamageModifierConfiguration armyModifierConfiguration;
    private float armyModifierSpeedMultiplier = 1;
    private float speedMultiplier = 2, maxSpeed = 4, speedModifierDuration = Utils.RATE_FIND_TARGETS_TIME + 0.2f;
    private Action<SpeedModifier> slowConfigurator = null!;
    private Action<BaseDamageModifier> damageConfigurator = null!;

    private void CreateEffects()
    {
        armyModifierConfiguration.damageSource = Object;
        armyModifierConfiguration.effectTemplate = badEffectControllerTemplate;
        slowConfigurator = slow => slow.Configure(null, armyModifierSpeedMultiplier, armyModifierConfiguration.duration);
        damageConfigurator = burn => burn.Configure(armyModifierConfiguration);
    }

    private void ConfigureEffects(Configuration configuration)
    {
        if (configuration.GetConfiguration("armyEffect", null) is { } army)
        {
            armyModifierConfiguration.damageType = army.GetEnum<DamageType>("damageType");
            armyModifierConfiguration.totalDamage = army.GetFloat("totalDamage");
            armyModifierConfiguration.duration = army.GetFloat("duration");
            armyModifierSpeedMultiplier = army.GetFloat("speedMultiplier");
        }
        if (configuration.GetConfiguration("peripheralsEffect", null) is { } machines)
        {
            speedMultiplier = machines.GetFloat("speedMultiplier");
            maxSpeed = machines.GetFloat("maxSpeed");
            speedModifierDuration = machines.GetFloat("duration");
        }
    }

    private void Hasten(TargetableBehaviour target)
    {
        if (target.CachedUnitScript is not PeripheralUnitScript machine || !machine.CanUseSpeedlines()) return;
        var movement = target.Get<MovementBehaviour>();
        if (movement == null) return;
        PeripheralSpeedlineSpeedModifier.Apply(
            modifierEffectControllerTemplate, target, speedMultiplier, maxSpeed, movement, speedModifierDuration, machine.GetMovementEffect());
        HitEffect(target);
    }

    private void SlowAndBurn(TargetableBehaviour target)
    {
        if (target.modifiers == null) return;
        ModifierUtils.AddModifier(target.modifiers, SlowIdentifier, slowConfigurator);
        ModifierUtils.AddModifier(target.modifiers, DamageIdentifier, damageConfigurator);
    }

    private void HitEffect(TargetableBehaviour target)
    {
        var particle = ParticleSystem.Instance.Spawn();
        if (particle == null) return;
        particle.Object.SetLayerRecursively(target.Object.Layer);
        particle.layerScript!.SetLayer(Layer.LayerName.Entities, 0);
        particle.Transform.Place(target.GetTargetPoint3d() - Vector3.UnitY); // in front of the target
        particle.PlayAnimation(hitClipName, false);
    }
}
