using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Sells a shield for a refinery, level by level.</summary>
public sealed class QuickMenuAddShieldActionScript : QuickMenuRefineryActionScript
{
    private CheckpointArmyStructureShieldControllerScript? shieldController;

    public override void Configure(CheckpointArmyStructureScript refinery)
    {
        shieldController = refinery.Get<CheckpointArmyStructureShieldControllerScript>();
        base.Configure(refinery);
    }

    public override int GetCurrentUpgradeLevel() => shieldController == null ? 0 : shieldController.GetLevel();
    public override int GetMaxUpgradeLevel() => shieldController == null ? 0 : shieldController.GetMaxLevels();
    public override int GetPrice() => shieldController == null ? 0 : shieldController.GetPrice();
    public override bool IsDisabled() => shieldController == null || !shieldController.CanBeUpgraded();
    public override bool IsLocked() => shieldController == null || shieldController.IsLocked();

    public override string GetTooltipTitle() => Localization.GetLocalizedString("TOOLTIP_ARMY_SHIELD_TITLE");

    /// <summary>Describes the next level.</summary>
    public override string? GetTooltipDescription()
    {
        if (shieldController == null) return null;
        var level = GetCurrentUpgradeLevel() < GetMaxUpgradeLevel() ? GetCurrentUpgradeLevel() : 0;
        return Utils.GetDefaultTextFormatter().Format(Localization.GetLocalizedString(GetDescriptionKey(level)), shieldController.GetTooltipData());
    }

    public override string GetTooltipFlavour() => Localization.GetLocalizedString("TOOLTIP_ARMY_SHIELD_FLAVOUR");

    public static string GetDescriptionKey(int level) => $"TOOLTIP_ARMY_SHIELD_{level}_DESCRIPTION";

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (shieldController != null) shieldController.Upgrade();
        base.ActionConfirmed(quickMenu, button);
    }
}
