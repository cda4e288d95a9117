using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Sends a squad home for a partial refund.</summary>
public class QuickMenuDisbandSquadScript : QuickMenuSquadActionBehaviour
{
    private const int Place = 5;

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) => Recall();

    public override bool IsVisible() => Player == null || Player.actionsConfiguration == null || Player.actionsConfiguration.squadsDismissEnable;
    public override bool IsLocked() => squad != null && squad.Get<SquadActionsConfiguration>() is { } allowed && !allowed.canSell;

    /// <summary>For example while somebody is just joining it.</summary>
    public override bool IsDisabled() => squad != null && !squad.CanRecall();

    public override PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.OK;
    public override string? GetTooltipErrorDescription() => base.GetTooltipErrorDescription() ?? Localization.GetLocalizedString(LockReasons.NotNow);
    public override int GetButtonPosition() => Place;
    public override string GetBackgroundSprite() => "quickmenu_deploy_0031";
    public override string GetMainSprite() => "quickmenu_deploy_0031";
    public override string GetConfirmationSprite() => "quickmenu_deploy_0030";
    public override string GetLockedSprite() => "quickmenu_deploy_0038";
    public override string? GetTooltipTitle() => Localization.GetLocalizedString("TOOLTIP_SELL_UNIT_TITLE");
    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_SELL_UNIT");

    /// <summary>False if the squad can't leave now.</summary>
    protected bool Recall()
    {
        var isGoing = squad != null && Player != null && Player.RecallSquad(squad);
        UniqueGameObjects.GetGameBackgroundTouch()?.UnselectObject();
        return isGoing;
    }
}
