using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>The specials: cluster rockets and napalm.</summary>
public sealed class TowerRocketSpecialsController : TowerSpecialsController
{
    private TowerRocketRangeAttackScript attack = null!;

    protected override void ConfigureUpgrade(Configuration special, int number)
    {
        base.ConfigureUpgrade(special, number);
        if (number == TowerRocketRangeAttackScript.SPECIAL_CLUSTER) attack.UpgradeSpecialCluster(special, GetLevel(number));
        if (number == TowerRocketRangeAttackScript.SPECIAL_NAPALM) attack.UpgradeSpecialNapalm(special, GetLevel(number));
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        attack = Get<TowerRocketRangeAttackScript>()!;
    }
}
