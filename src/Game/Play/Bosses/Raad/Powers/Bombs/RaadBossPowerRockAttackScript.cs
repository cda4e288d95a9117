using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>Throws rocks that stay where they land.</summary>
public sealed class RaadBossPowerRockAttackScript : RaadBossPowerProjectileAttackScript
{
    /// <summary>
    /// The object that each bomb leaves behind. It travels on the bomb, which needs a <see cref="ProjectileActivateObjectOnHit"/> for it.
    /// </summary>
    public Template? obstacleTemplate;

    protected override void ConfigureProjectile(SceneObject bomb)
    {
        base.ConfigureProjectile(bomb);
        var obstacle = obstacleTemplate == null ? null : PoolManager.Spawn(obstacleTemplate);
        if (obstacle != null) bomb.Get<ProjectileActivateObjectOnHit>()!.AddObjectToActivate(obstacle);
    }
}
