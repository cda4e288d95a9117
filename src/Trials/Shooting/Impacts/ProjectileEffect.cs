using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Toolbox;

namespace Quellmarch.Developer;

/// <summary>The effect of a projectile where it lands.</summary>
internal interface ProjectileEffect
{
    /// <summary>The position is a point on the ground and the height above it.</summary>
    void DoEffect(Vector3 position, TargetableBehaviour? target);
}

/// <summary>Damages the target, or everyone around it.</summary>
internal sealed class ProjectileDamageEffect : ProjectileEffect
{
    private readonly List<string> targetTeams = [];
    private readonly Damage damage = new();
    private readonly PoolableGameObjectReference damageSourceReference = new();

    public ProjectileDamageEffect Configure(List<string> targetTeams, Damage damage, SceneObject? damageSource)
    {
        this.targetTeams.Clear();
        this.targetTeams.AddRange(targetTeams);
        this.damage.SetDamage(damage);
        damageSourceReference.Reference = damageSource;
        return this;
    }

    public void DoEffect(Vector3 position, TargetableBehaviour? target) => Utils.DoDamage(
        damageSourceReference.Reference, position, new DamageParameter { targetPlayers = targetTeams, target = target, damage = damage });
}

/// <summary>Gives everyone in an area a copy of this modifier.</summary>
internal sealed class ProjectileModifierEffect : ProjectileEffect
{
    private readonly List<string> targetTeams = [];
    private GenericModifier modifier = null!; // both are set in Configure
    private TargetsFilter filter;

    public ProjectileModifierEffect Configure(List<string> targetTeams, GenericModifier modifier, TargetsFilter filter)
    {
        this.targetTeams.Clear();
        this.targetTeams.AddRange(targetTeams);
        this.modifier = modifier;
        this.filter = filter;
        this.filter.targets = [];
        return this;
    }

    public void DoEffect(Vector3 position, TargetableBehaviour? target)
    {
        filter.areaCenter = position.ToVector2();
        foreach (var found in Utils.CollectTargetsInArea(targetTeams, filter))
            ModifierUtils.AddModifier<GenericModifier>(found.modifiers, modifier.Identifier, own => own.Configure(modifier));
        filter.targets!.Clear();
    }
}

/// <summary>Several effects, one after the other.</summary>
internal sealed class ProjectileCompositeEffect : ProjectileEffect
{
    private readonly List<ProjectileEffect> effects = [];

    public ProjectileCompositeEffect Configure(List<ProjectileEffect> effects)
    {
        this.effects.Clear();
        this.effects.AddRange(effects);
        return this;
    }

    public void DoEffect(Vector3 position, TargetableBehaviour? target)
    {
        foreach (var effect in effects) effect.DoEffect(position, target);
    }
}
