using Quellmarch.Battlefield;
using Quellmarch.Effects;

namespace Quellmarch.Combat;

/// <summary>Burning ground that also hits all ground units in its range once when it starts.</summary>
public class FireAreaEffectDamageScript : AreaEffectDamage
{
    /// <summary>Shown on each unit that is hit.</summary>
    public ParticleConfigurationAsset? explosionParticleAsset;

    /// <summary>Shows the effect at the unit's center instead of its feet.</summary>
    public bool useTargetPoint;

    private readonly List<TargetableBehaviour> targetList = [];

    /// <summary>Without an explosion damage, it only burns.</summary>
    public virtual void Init(GenericAreaDamageConfiguration configuration, Damage? explosionDamage)
    {
        Init(configuration);
        if (explosionDamage == null) return;
        targetList.Clear();
        Utils.CollectTargetsInArea(configuration.targetPlayers ?? [], new TargetsFilter
        {
            areaCenter = Transform.Position.ToVector2(),
            range = configuration.range,
            targets = targetList,
            movementSpaceType = MovementSpaceType.Ground,
            targetType = TargetType.All,
        });
        foreach (var target in targetList) Strike(target, configuration.damageSource, explosionDamage);
    }

    public override void OnPooled()
    {
        base.OnPooled();
        targetList.Clear();
    }

    private void Strike(TargetableBehaviour target, SceneObject? damageSource, Damage explosionDamage)
    {
        var point = useTargetPoint ? target.GetTargetPoint3d() : target.GetPosition().ToVector3();
        if (explosionParticleAsset != null) ParticleSystem.Instance.Spawn(Object, point, System.Numerics.Vector3.UnitX, explosionParticleAsset);
        Utils.DoDirectDamage(damageSource == null ? Object : damageSource, point, new DamageParameter { target = target, damage = explosionDamage });
    }
}
