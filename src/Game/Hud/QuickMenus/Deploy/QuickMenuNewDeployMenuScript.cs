using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>A family of squads: its button opens the menu with those that can be deployed. Its price is theirs.</summary>
public sealed class QuickMenuNewDeployMenuScript : QuickMenuActionBehaviourAdapter
{
    private const float OpenDelay = 0.04f;

    public SquadFamily squadType;
    public QuickMenuManagerBehaviour? quickSubMenu;
    public QuickMenuNewDeployManagerBehaviour menuDeployManager = null!;

    /// <summary>Which of the actions that the structure offers says what it costs.</summary>
    public string actionConfigurationKey = "";

    private PlayerAction? playerAction;
    private int opening;

    public SquadFamily GetSquadType() => squadType;

    public void SetPlayerActionsProcessor(SceneObject structure) =>
        playerAction = structure.Get<PlayerActionsContainer>()!.GetAction<PlayerAction>(actionConfigurationKey);

    public override bool IsLocked() => quickSubMenu == null || quickSubMenu.IsLocked();

    /// <summary>That of its first squad, which comes first.</summary>
    public override string GetLockedReason() => quickSubMenu == null ? base.GetLockedReason() : quickSubMenu.actions[0].GetLockedReason();

    public override bool IsDisabled() => quickSubMenu == null;
    public override string GetConfirmationSprite() => GetMainSprite(); // the first press has opened it already
    public override int GetPrice() => playerAction == null ? 0 : (int)MathF.Round(playerAction.EnergyCost);
    public override int GetCommandPointsCost() => playerAction?.CommandPointCost ?? 0;

    /// <summary>Not once the squads of a family lie where it would be.</summary>
    public override string? GetTooltipDescription() => menuDeployManager.HasOpenFamily ? null : Localization.GetLocalizedString($"TOOLTIP_FAMILY_{squadType}");

    public override string GetCostBackgroundEnabledSprite() => "quickmenu_deploy_0053";
    public override string GetCostBackgroundDisabledSprite() => "quickmenu_deploy_0054";

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (IsDisabled()) return;
        menuDeployManager.SetSelected(this);
        if (!quickSubMenu!.IsShowing()) opening = Work.Call(this, OpenDelay, ShowQuickMenu);
    }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) => menuDeployManager.ResetPositions();

    public void ShowQuickMenu()
    {
        if (quickSubMenu != null) quickSubMenu.ShowQuickMenu();
    }

    /// <summary>Also when it was only about to open.</summary>
    public void HideSubMenu()
    {
        Work.Cancel(opening);
        if (quickSubMenu != null) quickSubMenu.HideQuickMenu();
    }

    protected override void OnStart() => hideQuickMenuOnConfirm = deselectObjectOnConfirm = false;
}
