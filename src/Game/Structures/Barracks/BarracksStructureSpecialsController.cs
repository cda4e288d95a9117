using Quellmarch.Settings;

namespace Quellmarch.Structures;

/// <summary>Each special adds one unit to its group.</summary>
public class BarracksStructureSpecialsController : TowerSpecialsController
{
    private BarracksStructure barracksStructure = null!;

    protected override void ConfigureUpgrade(Configuration special, int number)
    {
        base.ConfigureUpgrade(special, number);
        barracksStructure.IncreaseUnits(number);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        barracksStructure = GetInChildren<BarracksStructure>()!;
    }
}
