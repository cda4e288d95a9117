using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The specials: a repair drone, and the inferno.</summary>
public sealed class TowerMinigunSpecialsController : TowerSpecialsController
{
    private TowerMinigunAutoRepairActionBehaviour? repair;
    private TowerMinigunRangeAttackBehaviour? attack;

    protected override void ConfigureUpgrade(Configuration special, int number)
    {
        base.ConfigureUpgrade(special, number);
        if (number == TowerMinigunAutoRepairActionBehaviour.SPECIAL_REPAIR && repair != null) repair.UpgradeSpecialAutoRepair(special, GetLevel(number));
        if (number == TowerMinigunRangeAttackBehaviour.SPECIAL_INFERNO && attack != null) attack.UpgradeSpecialVulcan(special, GetLevel(number));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        repair = Get<TowerMinigunAutoRepairActionBehaviour>();
        attack = Get<TowerMinigunRangeAttackBehaviour>();
    }
}
