using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>The gun of a vehicle that shoots charged or not at all: only <see cref="EnemyRaadVehicleElectricityAttackBehaviour"/> fires it.</summary>
public sealed class EnemyRaadVehicleElectricityShot : RangeAttackBehaviourWithReloadAndProjectile
{
    public override bool Run() => false;
}
