using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Sells a tower.</summary>
public sealed class QuickMenuRecallTowerActionBehaviour : QuickMenuActionBehaviour
{
    public int buttonPosition = 4;

    /// <summary>If it isn't set, the tower on the same object is used.</summary>
    public TowerScript? tower;

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (tower != null && UniqueGameObjects.GetMainPlayer() is ArmyPlayerController player) player.RecallTower(tower);
    }

    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override string GetBackgroundSprite() => "quickmenu_deploy_0029";
    public override string GetMainSprite() => "quickmenu_deploy_0029";
    public override string GetConfirmationSprite() => "quickmenu_deploy_0030";
    public override string GetLockedSprite() => "quickmenu_deploy_0007";

    public override int GetPrice() => 0;
    public override int GetCurrentUpgradeLevel() => 0;
    public override int GetMaxUpgradeLevel() => 0;
    public override int GetButtonPosition() => buttonPosition;

    public override bool IsLocked() => tower == null || tower.GetTowerHolder() == null;
    public override bool IsVisible() => tower != null && tower.IsRecallEnabled();
    public override bool IsDisabled() => false;

    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_SELL_TOWER");

    protected override void OnEnable()
    {
        if (tower == null) tower = Get<TowerScript>();
    }
}
