using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The player has enough tech points for an upgrade.</summary>
public sealed class LevelSelectionUpgradeAffordable : LevelSelectionSpecialStagesCompleted
{
    public override bool CheckCondition(bool isBeforeCompleteStageAnimation) =>
        base.CheckCondition(isBeforeCompleteStageAnimation) && GameManager.GetInstance().GetUpgradesManager().CanBuySomeUpgrade();
}
