using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>A muzzle that doesn't move when the vehicle turns.</summary>
public sealed class EnemyRaadVehicleFireRangeAttackOffsetScript : RangeAttackOffsetScript
{
    /// <summary>The offset on the ground, and the height.</summary>
    public Vector3 offset;

    public override Vector3 OffsetInDirection(Vector3 origin, Vector3 destination) => origin + offset;
}
