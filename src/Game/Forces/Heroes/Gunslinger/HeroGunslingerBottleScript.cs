using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Heroes;

/// <summary>A bottle that sets the ground on fire. Its other ingredients take effect immediately on everyone there.</summary>
public sealed class HeroGunslingerBottleScript : GenericAreaCreatorGrenadeScript
{
    /// <summary>How many seconds the mixture works. Below, neutral values mean that it only burns.</summary>
    public float mixtureDuration;
    public float speedMultiplier = 1;
    public float armorIncrement;
    public bool stuns;
    public Template? mixtureEffect;

    private readonly Action<SpeedModifier> slow;
    private readonly Action<BaseArmorBuffModifier> soften;
    private readonly Action<BaseStunModifier> stun;
    private readonly List<TargetableBehaviour> targets = [];
    private float expandRange, expandCooldown;
    private int maxExpandings;

    public HeroGunslingerBottleScript()
    {
        slow = modifier => modifier.Configure(mixtureEffect, speedMultiplier, mixtureDuration);
        soften = modifier => modifier.Configure(mixtureEffect, mixtureDuration, armorIncrement);
        stun = modifier => modifier.Configure(mixtureEffect, mixtureDuration);
    }

    /// <summary>Only for this flight. Sets how far the fire spreads each time, how often and how many times.</summary>
    public void ConfigureSpread(float expandRange, float expandCooldown, int maxExpandings) =>
        (this.expandRange, this.expandCooldown, this.maxExpandings) = (expandRange, expandCooldown, maxExpandings);

    public override SceneObject? CreateArea(SceneObject damageSource)
    {
        var area = base.CreateArea(damageSource);
        if (area == null) return null;
        var fire = area.Get<ExpandingFireAreaEffectDamageScript>()!;
        (fire.expandRange, fire.expandCooldown.total, fire.maxExpandings) = (expandRange, expandCooldown, maxExpandings);
        var flames = area.Get<ExpandingFireAreaEffectModel>()!;
        (flames.expandRadius, flames.expandTime.total, flames.maxExpandings) = (expandRange, expandCooldown, maxExpandings);
        if (mixtureDuration > 0) SpillMixture(fire.areaEffect);
        return area;
    }

    private void SpillMixture(AreaEffect fire)
    {
        targets.Clear();
        Utils.CollectTargetsInArea(fire.TargetPlayerFlags, new TargetsFilter
        {
            areaCenter = Transform.Position.ToVector2(), range = fire.Range, targets = targets,
            movementSpaceType = fire.MovementSpaceType, targetType = TargetType.Unit,
        });
        foreach (var target in targets)
        {
            if (speedMultiplier != 1) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroGunslingerColdModifier, slow);
            if (armorIncrement != 0) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroGunslingerAcidModifier, soften);
            if (stuns) ModifierUtils.AddModifier(target.modifiers, ModifierIdentifiers.HeroGunslingerFlashModifier, stun);
        }
        targets.Clear();
    }
}
