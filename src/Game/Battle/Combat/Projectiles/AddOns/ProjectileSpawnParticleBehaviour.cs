using Quellmarch.Effects;

namespace Quellmarch.Combat;

/// <summary>Leaves a trail in the air, at the height of its projectile.</summary>
public class ProjectileSpawnParticleBehaviour : ParticleSpawnerBehaviour
{
    /// <summary>If content sets none, the one on the same object is used.</summary>
    public ProjectileBehaviour? projectile;

    public override Vector3 GetDirection() => projectile!.CurrentDirection.ToVector3();

    public override Vector3 GetCurrentPositon() => projectile!.GetCurrentPositon();

    public override Vector3 GetPreviousPosition() => projectile!.GetPreviousPosition();

    protected override void OnStart()
    {
        if (projectile == null) projectile = Get<ProjectileBehaviour>();
    }
}
