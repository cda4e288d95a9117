using Quellmarch.Battlefield;
using Quellmarch.Units;

namespace Quellmarch.Combat;

/// <summary>A thrown bomb, whose only shot is its explosion.</summary>
public sealed class MechaFlamewalkerHandbombRangeAttackBehaviour : RangeAttackBehaviour
{
    public Template explosionTemplate = null!;

    public override bool Fire()
    {
        DoDamage();
        SpawnExplosion();
        PoolManager.ReturnToPoolOrDestroy(Object);
        return true;
    }

    public void SpawnExplosion()
    {
        var explosion = PoolManager.Spawn(explosionTemplate);
        if (explosion == null) return;
        explosion.Transform.Place(Transform.Position);
        explosion.Get<StructureExplosionScript>()!.Explode(UnitSize.Tiny);
    }
}
