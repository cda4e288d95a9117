using Quellmarch.Battlefield;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>A family of squads. Its button opens the menu of squads that can be deployed, and shows their price: it is the same for all of them.</summary>
public sealed class QuickMenuNewDeployMenuScript : QuickMenuActionBehaviourAdapter
{
    private const float OpenDelay = 0.04f;

    public SquadFamily squadType;
    public QuickMenuManagerBehaviour? quickSubMenu;
    public QuickMenuNewDeployManagerBehaviour menuDeployManager = null!;

    /// <summary>The key of the structure's action that defines the price.</summary>
    public string actionConfigurationKey = "";

    private PlayerAction? playerAction;
    private int opening;

    private bool IsOpen => quickSubMenu != null && quickSubMenu.IsShowing();

    public SquadFamily GetSquadType() => squadType;

    public void SetPlayerActionsProcessor(SceneObject structure) =>
        playerAction = structure.Get<PlayerActionsContainer>()!.GetAction<PlayerAction>(actionConfigurationKey);

    public override bool IsLocked() => quickSubMenu == null || quickSubMenu.IsLocked();

    /// <summary>The reason is that of the family's first squad, because it is the first to become available.</summary>
    public override string GetLockedReason() => quickSubMenu == null ? base.GetLockedReason() : quickSubMenu.actions[0].GetLockedReason();

    public override bool IsDisabled() => quickSubMenu == null;

    public override string? GetConfirmationText() => null; // the tooltip already says what the next click does
    public override string GetConfirmationSprite() => GetMainSprite(); // the first press has already opened it
    public override bool HasKey() => !IsOpen; // the keys are for its squads
    public override int GetPrice() => playerAction == null ? 0 : (int)MathF.Round(playerAction.EnergyCost);
    public override int GetCommandPointsCost() => playerAction?.CommandPointCost ?? 0;

    /// <summary>None while its squads are about to open, because it would cover them.</summary>
    public override string? GetTooltipDescription() =>
        menuDeployManager.HasOpenFamily && menuDeployManager.OpenSquads == null ? null : Localization.GetLocalizedString($"TOOLTIP_FAMILY_{squadType}");

    public override ScreenMenuBehaviour GetTooltipMenu(ScreenMenuBehaviour own) => menuDeployManager.OpenSquads is { Exists: true } squads ? squads : own;

    public override string GetCostBackgroundLockedSprite() => "quickmenu_deploy_0055";
    public override string GetCostBackgroundEnabledSprite() => "quickmenu_deploy_0053";
    public override string GetCostBackgroundDisabledSprite() => "quickmenu_deploy_0054";

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button)
    {
        if (IsDisabled()) return;
        menuDeployManager.SetSelected(this);
        if (!quickSubMenu!.IsShowing()) opening = Work.Call(this, OpenDelay, ShowQuickMenu);
    }

    /// <summary>If its squads are only about to open, they open now.</summary>
    public void FinishOpening()
    {
        if (!Work.IsRunning(opening)) return;
        Work.Cancel(opening);
        ShowQuickMenu();
    }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) => menuDeployManager.ResetPositions();

    public void ShowQuickMenu()
    {
        if (quickSubMenu != null) quickSubMenu.ShowQuickMenu();
    }

    /// <summary>Also cancels a menu that was only about to open.</summary>
    public void HideSubMenu()
    {
        Work.Cancel(opening);
        if (quickSubMenu != null) quickSubMenu.HideQuickMenu();
    }

    protected override void OnStart() => hideQuickMenuOnConfirm = deselectObjectOnConfirm = false;
}
