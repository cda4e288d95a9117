using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>Stops a squad where it is.</summary>
public sealed class QuickMenuStopSquadScript : QuickMenuSquadActionBehaviour
{
    public int buttonPosition = 3;

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (squad == null || Player == null) return;
        Player.StopSquad(squad);
        squad.UnselectFromBackground();
    }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override bool IsConfirmationEnabled() => false;
    public override bool IsLocked() => false;
    public override int GetButtonPosition() => buttonPosition;
    public override string GetTooltipDescription() => Localization.GetLocalizedString("TOOLTIP_STOP_UNIT");
    public override string GetBackgroundSprite() => "quickmenu_icons_0001";
    public override string GetMainSprite() => "quickmenu_icons_0010";
    public override string GetConfirmationSprite() => "quickmenu_icons_0003";
    public override string GetLockedSprite() => "quickmenu_icons_main_0002";
}
