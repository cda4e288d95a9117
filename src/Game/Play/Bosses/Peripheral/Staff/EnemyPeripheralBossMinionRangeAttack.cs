using Quellmarch.Combat;

namespace Quellmarch.Bosses;

/// <summary>Shoots from a point on the figure, which moves with it.</summary>
public sealed class EnemyPeripheralBossMinionRangeAttack : RangeAttackBehaviourWithReloadAndProjectile
{
    public Transform? attachPoint;

    protected override Vector3 ApplyRangeAttackOffset(Vector3 origin, Vector3 destination, Vector3 projectileOffset)
    {
        if (attachPoint == null) return base.ApplyRangeAttackOffset(origin, destination, projectileOffset);
        var point = Transform.ToLocal(attachPoint.Position);
        return origin + new Vector3(point.X, point.Z, point.Y); // the distance above the ground in the picture is the height
    }
}
