using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The specials: three beams at the same time, and one deadly ray.</summary>
public sealed class TowerLaserSpecialsController : TowerSpecialsController
{
    private RangeAttackLaserGunBehaviour attack = null!;

    protected override void ConfigureUpgrade(Configuration special, int number)
    {
        base.ConfigureUpgrade(special, number);
        if (number == RangeAttackLaserGunBehaviour.SPECIAL_INSTAKILL) attack.UpgradeSpecialInstakill(special, GetLevel(number));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        attack = Get<RangeAttackLaserGunBehaviour>()!;
    }
}
