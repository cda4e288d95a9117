using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Burns or poisons the units inside, and continues for a moment after they have left.</summary>
public class AreaEffectDamage : AreaEffectModifierBehaviour
{
    /// <summary>The total for each unit over the duration of the modifier.</summary>
    public float totalDamage = 200;
    public DamageType damageType;
    public float modifierDuration;

    private readonly PoolableGameObjectReference damageSource = new();
    private Action<BaseDamageModifier>? modifierConfigurator;

    /// <summary>Starts the effect with these settings.</summary>
    public void Init(GenericAreaDamageConfiguration configuration)
    {
        totalDamage = configuration.totalDamage;
        damageType = configuration.damageType;
        Duration = configuration.duration;
        // A shorter modifier would end before it is renewed.
        modifierDuration = Math.Max(configuration.modifierDuration, Utils.RATE_FIND_AREADAMAGE_TARGETS_TIME);
        areaEffect.Range = configuration.range;
        areaEffect.TargetPlayers = configuration.targetPlayers ?? [];
        areaEffect.TargetType = configuration.targetType;
        areaEffect.MovementSpaceType = configuration.movementSpace;
        damageSource.Reference = configuration.damageSource;
        Init();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        modifierConfigurator = Configure;
    }

    protected override void ApplyEffect(AreaEffect areaEffect, TargetableBehaviour target)
    {
        base.ApplyEffect(areaEffect, target);
        ModifierUtils.AddModifier(target.modifiers, modifierIdentifier, modifierConfigurator);
    }

    private void Configure(BaseDamageModifier modifier)
    {
        var source = damageSource.Reference;
        modifier.Configure(new BaseDamageModifierConfiguration
        {
            effectTemplate = modifierEffectControllerTemplate,
            duration = modifierDuration,
            totalDamage = totalDamage,
            damageType = damageType,
            damageSource = source == null ? Object : source,
        });
    }
}
