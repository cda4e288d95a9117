using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Adds something to a refinery. The menu stays open for further purchases.</summary>
public abstract class QuickMenuRefineryActionScript : QuickMenuPurchaseActionBehaviour
{
    protected CheckpointArmyStructureScript? refineryScript;

    public virtual void Configure(CheckpointArmyStructureScript refinery)
    {
        refineryScript = refinery;
        currentUpgradeLevel = GetCurrentUpgradeLevel();
    }

    protected override void OnStart() => hideQuickMenuOnConfirm = deselectObjectOnConfirm = false;
}
