using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Developer;

/// <summary>Three soldiers: one shoots at flying enemies, one at enemies on the ground, and one at both.</summary>
internal sealed class TemplateSceneTestAirUnitsScript : Component
{
    private const float Health = 1_000_000;

    public TargetableBehaviour airUnit = null!, groundUnit = null!, groundStructure = null!;
    public TargetableBehaviour soldierAir = null!, soldierGround = null!, soldierAll = null!;

    protected override void OnStart()
    {
        Prepare(airUnit, MovementSpaceType.Air);
        Prepare(groundUnit, MovementSpaceType.Ground);
        Prepare(groundStructure, MovementSpaceType.Ground);
        Aim(soldierAir, MovementSpaceType.Air);
        Aim(soldierGround, MovementSpaceType.Ground);
        Aim(soldierAll, MovementSpaceType.All);
    }

    private static void Prepare(TargetableBehaviour target, MovementSpaceType space)
    {
        target.movementSpaceType = space;
        target.health!.initHealth = Health;
        target.health.SetToMax();
    }

    private static void Aim(TargetableBehaviour soldier, MovementSpaceType space) =>
        soldier.Get<RangeAttackBehaviour>()!.TargetSearcherParams.movementTargetType = space;
}
