using Quellmarch.Battlefield;
using Quellmarch.Effects;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Combat;

/// <summary>Burning ground that also strikes once, when it is lit: everybody on the ground in its range.</summary>
public class FireAreaEffectDamageScript : AreaEffectDamage
{
    /// <summary>Shown on each who is struck.</summary>
    public ParticleConfigurationAsset? explosionParticleAsset;

    /// <summary>At his middle, not at his feet.</summary>
    public bool useTargetPoint;

    private readonly List<TargetableBehaviour> targetList = [];

    /// <summary>Without a damage it only burns.</summary>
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
