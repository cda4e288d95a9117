using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>
/// The gun of a vehicle that only shoots when it is charged. Only <see cref="EnemyRaadVehicleElectricityAttackBehaviour"/> fires it.
/// </summary>
public sealed class EnemyRaadVehicleElectricityShot : RangeAttackBehaviourWithReloadAndProjectile
{
    public override bool Run() => false;
}
