using Quellmarch.Meta;

namespace Quellmarch.Menus;

/// <summary>
/// The player can pay for powers by now, or still has some: whoever starts the campaign over keeps them, and his credits. Once he has been to the
/// store, it stays open.
/// </summary>
public sealed class LevelSelectionPowersToChoose : LevelSelectionSpecialStagesCompleted
{
    private static bool HasPowers => Savegame.GetSavegamePowers().GetPowers()
        .Exists(static power => power.count > (power.powerKey == ItemConstants.POWER_TITAN_DOOM ? StoreManagerImpl.GiftCount : 0));

    /// <summary>As many as he would have earned by then.</summary>
    private bool HasCredits => GameManager.GetInstance().GetCurrency().GetCurrencyValue(CurrencyType.Credits)
        >= Enumerable.Range(1, minStageCompleted).Sum(static number => Stages.GetCampaignDefinition().GetStageDefinitionByNumber(number).credits);

    public override bool CheckStageRange(int stageNumber) =>
        base.CheckStageRange(stageNumber) || HasPowers || HasCredits || Savegame.GetBooleanSetting(SavegameConstants.StoreTutorialShown, false);
}
