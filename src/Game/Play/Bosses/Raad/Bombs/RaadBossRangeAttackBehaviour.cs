using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>Launches missiles of the Raad's boss that carry a bomb.</summary>
public sealed class RaadBossRangeAttackBehaviour : RangeAttackBehaviourWithReloadAndProjectile
{
    public Template attractionBombTemplate = null!;
    public readonly Damage attractionBombDamage = new();

    /// <summary>How far in front of the target the repulsion bombs land.</summary>
    public float repulsionOffsetFromTarget = 30;

    public Template repulsionBombTemplate = null!;
    public readonly Damage repulsionBombDamage = new();

    /// <summary>Decides which bomb the next missile carries.</summary>
    [NotAuthored] public bool useRepulsionBomb;

    protected override void OnCreate()
    {
        base.OnCreate();
        useEstimatedPosition = true;
    }

    protected override Vector3 PreprocessDestination(Vector3 destination)
    {
        useRepulsionBomb = true;
        return MissileAim.StopShort(base.PreprocessDestination(destination), GetOrigin(), repulsionOffsetFromTarget);
    }

    protected override void OnProjectileFired(SceneObject projectile, Vector3 origin, Vector3 destination)
    {
        base.OnProjectileFired(projectile, origin, destination);
        var (bomb, itsDamage) = useRepulsionBomb ? (repulsionBombTemplate, repulsionBombDamage) : (attractionBombTemplate, attractionBombDamage);
        RaadBossAttackBomb.Attach(projectile, bomb, itsDamage, targetable!.EnemyPlayers);
    }
}
