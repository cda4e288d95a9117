using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Enemies;

/// <summary>Throws ice that stuns its target for a while. It prefers units that aren't stunned yet.</summary>
public sealed partial class GaarIceThrowerRangeAttack : RangeAttackBehaviourWithReloadAndProjectile
{
    /// <summary>Seconds.</summary>
    [Setting("stun.duration")] private float stunDuration = .5f;

    /// <summary>Only hits the target itself.</summary>
    private readonly TargetsFilter targetsFilter = new() { movementSpaceType = MovementSpaceType.All, targetType = TargetType.All };

    protected override void OnCreate()
    {
        base.OnCreate();
        searcherParams.sorter = new TargetComparerSequence(
            [new TargetComparerByModifier(ModifierIdentifiers.GaarIceThrowerStunModifier), new TargetComparerByDistanceTransform(Transform)]);
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        var stun = projectile.Get<ProjectileStunModifierScript>();
        if (stun != null) stun.Configure(stunDuration, targetsFilter);
    }
}
