using Quellmarch.Battlefield;
using Quellmarch.Settings;

namespace Quellmarch.Hud;

/// <summary>Sells a radar for a refinery.</summary>
public sealed class QuickMenuAddRadarActionScript : QuickMenuRefineryActionScript, IConfigurationReceiver
{
    private int[] prices = [0], radarRanges = [0]; // one for each level

    public override int GetCurrentUpgradeLevel() => refineryScript == null ? 0 : refineryScript.GetArmyRadarCurrentLevel();
    public override int GetMaxUpgradeLevel() => refineryScript == null ? 0 : refineryScript.GetArmyRadarMaxLevel();
    public override int GetPrice() => prices[Math.Min(GetCurrentUpgradeLevel(), prices.Length - 1)];

    public override bool IsDisabled() => Player != null && (!Player.HasEnergy(GetPrice()) || GetCurrentUpgradeLevel() >= prices.Length);

    public override bool IsLocked() => isLocked || Player != null && !Player.IsUserActionEnabled(UserActions.STRUCTURES_ADDON_RADAR);

    public override string GetTooltipTitle() => Localization.GetLocalizedString("TOOLTIP_ARMY_RADAR_TITLE");
    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_ARMY_RADAR_DESCRIPTION");
    public override string GetTooltipFlavour() => Localization.GetLocalizedString("TOOLTIP_ARMY_RADAR_FLAVOUR");

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        base.ActionConfirmed(quickMenu, button);
        var level = GetCurrentUpgradeLevel();
        if (Player != null && refineryScript != null && level < prices.Length) Player.BuildArmyRadar(refineryScript, prices[level], radarRanges[level]);
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("addRadar");
        prices = ReadLevels(block, "costs", prices);
        radarRanges = ReadLevels(block, "radarRanges", radarRanges);
    }

    private static int[] ReadLevels(Configuration block, string key, int[] otherwise)
    {
        var levels = new int[block.GetItemsCount<int>(key)];
        for (var i = 0; i < levels.Length; i++) levels[i] = block.GetIntFromArray(key, i);
        return levels.Length > 0 ? levels : otherwise;
    }
}
