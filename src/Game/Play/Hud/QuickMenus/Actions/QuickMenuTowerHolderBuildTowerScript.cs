using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Builds one kind of tower on the site that the menu belongs to.</summary>
public sealed class QuickMenuTowerHolderBuildTowerScript : QuickMenuPurchaseActionBehaviour
{
    public TowerType towerType;
    [NameOf("text")] public string tooltipTitleLocalizedKey = "";
    [NameOf("text")] public string tooltipLocalizedKey = "";

    /// <summary>If it is empty, the description's key with "_FLAVOUR" at the end is used, if there is such a text.</summary>
    [NameOf("text")] public string tooltipFlavourLocalizedKey = "";

    private TowersHolder? towersHolder;

    public void SetTowersHolder(TowersHolder holder) => towersHolder = holder;

    public override bool IsLocked() => !Exists(towersHolder) || towersHolder.IsLocked(towerType);
    public override string GetLockedReason() => LockReasons.Of(ArmyPlayerController.GetTowerTemplateName(towerType));
    public override bool IsDisabled() => !Exists(towersHolder) || towersHolder.IsDisabled(towerType);
    public override int GetPrice() => Exists(towersHolder) ? towersHolder.GetPrice(towerType) : 0;

    public override string GetTooltipTitle() => Localization.GetLocalizedString(tooltipTitleLocalizedKey);
    public override string GetTooltipDescription() => Localization.GetLocalizedString(tooltipLocalizedKey);

    public override string? GetTooltipFlavour() =>
        Localization.GetLocalizedString(tooltipFlavourLocalizedKey.Length > 0 ? tooltipFlavourLocalizedKey : tooltipLocalizedKey + "_FLAVOUR", null);

    public override string? GetTooltipWarning() =>
        FlyerWarning.OfTower(UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player ? player.GetTowerTemplate(towerType) : null);

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (Exists(towersHolder)) towersHolder.Build(towerType);
    }
}
