using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Sells one of a tower's specials, level by level. The menu stays open for further purchases.</summary>
public sealed class QuickMenuTowerSpecialActionScript : QuickMenuPurchaseActionBehaviour
{
    /// <summary>From 0.</summary>
    public int specialNumber;

    private SpecialsContainer? specialsContainer;

    /// <summary>The menu has buttons for more specials than a tower has.</summary>
    public void SetSpecialsContainer(SpecialsContainer? container) =>
        specialsContainer = Exists(container) && specialNumber < container.Count ? container : null;

    public override bool IsVisible() => Exists(specialsContainer);

    public override string GetMainSprite() => Exists(specialsContainer) ? specialsContainer.GetQuickMenuSprite(specialNumber) : GetLockedSprite();
    public override int GetCurrentUpgradeLevel() => Exists(specialsContainer) ? specialsContainer.GetLevel(specialNumber) : 0;
    public override int GetMaxUpgradeLevel() => Exists(specialsContainer) ? specialsContainer.GetMaxLevels(specialNumber) : 0;
    public override int GetPrice() => Exists(specialsContainer) ? specialsContainer.GetPrice(specialNumber) : 0;
    public override bool IsDisabled() => !Exists(specialsContainer) || specialsContainer.IsDisabled(specialNumber);
    public override bool IsLocked() => !Exists(specialsContainer) || specialsContainer.IsLocked(specialNumber);

    /// <summary>A lesson may unlock all specials later. A single one is locked for the whole battle.</summary>
    public override string GetLockedReason() =>
        Player is { Exists: true } owner && owner.IsUserActionEnabled(UserActions.UPGRADES_TOWER_SPECIAL) ? LockReasons.Of(null) : base.GetLockedReason();

    public override string? GetTooltipTitle() => Exists(specialsContainer) ? specialsContainer.GetTooltipTitle(specialNumber) : null;
    public override string? GetTooltipDescription() => Exists(specialsContainer) ? specialsContainer.GetTooltipDescription(specialNumber) : null;

    public override string? GetTooltipFlavour() => Exists(specialsContainer) ? specialsContainer.GetTooltipFlavour(specialNumber) : null;

    public override string? GetTooltipWarning() =>
        Exists(specialsContainer) && !specialsContainer.CanHitFlyers(specialNumber) ? FlyerWarning.OfSpecial : null;

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (Exists(specialsContainer)) specialsContainer.Upgrade(specialNumber);
        base.ActionConfirmed(quickMenu, button);
    }

    protected override void OnStart() => hideQuickMenuOnConfirm = deselectObjectOnConfirm = false;
}
