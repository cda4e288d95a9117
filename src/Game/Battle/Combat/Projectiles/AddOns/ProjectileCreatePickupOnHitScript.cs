using Quellmarch.Battlefield;

namespace Quellmarch.Combat;

/// <summary>Leaves a pickup where the projectile hits.</summary>
public sealed class ProjectileCreatePickupOnHitScript : ProjectileAddOn
{
    public Template pickupTemplate = null!;

    protected override void OnDestinationReached(ProjectileBaseScript projectile, TargetableBehaviour? target)
    {
        if (!Exists) return;
        var pickup = PoolManager.Spawn(pickupTemplate);
        if (pickup != null) pickup.Transform.Place(Transform.Position);
    }
}
