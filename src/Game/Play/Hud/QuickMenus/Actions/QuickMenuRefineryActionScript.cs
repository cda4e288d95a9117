using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Adds something to a refinery. The menu stays open for further purchases.</summary>
public abstract class QuickMenuRefineryActionScript : QuickMenuPurchaseActionBehaviour
{
    protected CheckpointArmyStructureScript? refineryScript;

    private ArmyPlayerController? player;

    protected ArmyPlayerController? Player
    {
        get
        {
            if (player == null) player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
            return player;
        }
    }

    public virtual void Configure(CheckpointArmyStructureScript refinery)
    {
        refineryScript = refinery;
        currentUpgradeLevel = GetCurrentUpgradeLevel();
    }

    protected override void OnStart() => hideQuickMenuOnConfirm = deselectObjectOnConfirm = false;
}
