using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;

namespace Quellmarch.Combat;

/// <summary>Applies a modifier to the units that the projectile hits: only its target or, with a range, everything around it.</summary>
[Requires(typeof(ProjectileDamageScript))]
public abstract class ProjectileModifierBaseScript : ProjectileAddOn
{
    /// <summary>Shows the modifier on its unit.</summary>
    public Template? modifierEffectController;

    /// <summary>In seconds.</summary>
    public float duration;

    private readonly List<TargetableBehaviour> targetList = [];
    private TargetsFilter targetsFilter = new() { targetType = TargetType.All, movementSpaceType = MovementSpaceType.All };

    public void Configure(float duration, TargetsFilter targetsFilter) => (this.duration, this.targetsFilter) = (duration, targetsFilter);

    public void AddModifiers(TargetableBehaviour? target)
    {
        targetList.Clear();
        if (targetsFilter.range > Utils.EPSILON_DISTANCE)
        {
            targetsFilter.areaCenter = Transform.Position.ToVector2();
            targetsFilter.targets = targetList;
            Utils.CollectTargetsInArea(Get<ProjectileDamageScript>()!.TargetPlayerFlags, targetsFilter);
        }
        else if (target != null && target.IsAlive() && (target.targetType & targetsFilter.targetType) != 0) targetList.Add(target);
        for (var i = 0; i < targetList.Count; i++) AddModifier(targetList[i]);
        targetList.Clear();
    }

    protected abstract void AddModifier(TargetableBehaviour target);

    protected override void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target) => AddModifiers(target);
}
