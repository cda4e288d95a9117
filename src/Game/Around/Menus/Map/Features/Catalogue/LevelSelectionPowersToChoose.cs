using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>The player can pay for powers by now, or still has some: whoever starts the campaign over keeps them.</summary>
public sealed class LevelSelectionPowersToChoose : LevelSelectionSpecialStagesCompleted
{
    public override bool CheckStageRange(int stageNumber) => base.CheckStageRange(stageNumber)
        || Savegame.GetSavegamePowers().GetPowers().Exists(static power => power.count > 0 && power.powerKey != ItemConstants.POWER_TITAN_DOOM); // a gift
}
