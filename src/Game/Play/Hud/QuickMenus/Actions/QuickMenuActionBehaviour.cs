using Quellmarch.Army;
using Quellmarch.Battlefield;

namespace Quellmarch.Hud;

/// <summary>
/// One action for a selected object: what its button in the quick menu shows, and what pressing the button does. Sprites are given by name.
/// </summary>
public abstract class QuickMenuActionBehaviour : Component
{
    /// <summary>If true, the menu closes after the action.</summary>
    public bool hideQuickMenuOnConfirm = true;

    /// <summary>If true, nothing is selected after the action.</summary>
    public bool deselectObjectOnConfirm = true;

    private ArmyPlayerController? player;

    protected ArmyPlayerController? Player
    {
        get
        {
            if (player == null) player = UniqueGameObjects.GetMainPlayer() as ArmyPlayerController;
            return player;
        }
    }

    /// <summary>Called at the first press.</summary>
    public abstract void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    /// <summary>Called at the second press, which carries out the action.</summary>
    public abstract void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    /// <summary>Called when a different button was pressed instead, or when the menu closes.</summary>
    public abstract void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    public abstract string GetBackgroundSprite();

    /// <summary>True if the action is only shown and can't be used.</summary>
    public abstract bool IsLocked();

    /// <summary>Says why the action is locked, and until when.</summary>
    public virtual string GetLockedReason() => Localization.GetLocalizedString(LockReasons.NotNow);

    public abstract string GetLockedSprite();
    public abstract string GetMainSprite();

    /// <summary>True if the action needs two presses.</summary>
    public virtual bool IsConfirmationEnabled() => true;

    /// <summary>Tells the player that nothing has happened yet. Null if a second press does nothing either.</summary>
    public virtual string? GetConfirmationText() => Localization.GetLocalizedString("TOOLTIP_CLICK_AGAIN");

    /// <summary>Replaces the main sprite until the second press.</summary>
    public abstract string GetConfirmationSprite();

    public abstract int GetCurrentUpgradeLevel();

    /// <summary>0 for an action without levels.</summary>
    public abstract int GetMaxUpgradeLevel();

    public virtual bool IsAtMaxUpgradeLevel() => GetMaxUpgradeLevel() == GetCurrentUpgradeLevel();

    /// <summary>In energy. With 0, no price is shown.</summary>
    public abstract int GetPrice();

    /// <summary>Shown instead of the price. With null, the number is shown.</summary>
    public virtual string? GetPriceString() => null;

    /// <summary>The index in the menu's table of positions.</summary>
    public abstract int GetButtonPosition();

    /// <summary>Replaces the position from the table.</summary>
    public virtual Vector2? GetCustomButtonPosition() => null;

    public virtual bool IsSubMenuButton() => true;

    /// <summary>True if the action can't be carried out right now. Pressing the button says why.</summary>
    public abstract bool IsDisabled();

    public virtual bool IsVisible() => true;

    /// <summary>Replaces the main sprite while the action is disabled. With an empty name the button fades, and with null nothing changes.</summary>
    public virtual string? GetDisabledSprite() => null;

    /// <summary>Null for the menu's default button.</summary>
    public virtual Template? GetActionDefaultButtonTemplate() => null;

    public virtual string? GetTooltipTitle() => null;

    /// <summary>Null for no tooltip.</summary>
    public virtual string? GetTooltipDescription() => null;

    /// <summary>The menu above which the tooltip appears, so that it covers none of its buttons.</summary>
    public virtual ScreenMenuBehaviour GetTooltipMenu(ScreenMenuBehaviour own) => own;

    /// <summary>What the player should know before paying, in a color of its own.</summary>
    public virtual string? GetTooltipWarning() => null;

    public virtual string? GetTooltipFlavour() => null;

    /// <summary>Says why the action can't be carried out.</summary>
    public virtual string? GetTooltipErrorDescription() => GetTooltipErrorType() switch
    {
        PlayerActionPerformResult.ERROR_ENERGY => Localization.GetLocalizedString("TOOLTIP_ERROR_NOT_ENOUGH_VOZOVADU"),
        PlayerActionPerformResult.ERROR_COMMAND_POINTS => Localization.GetLocalizedString("TOOLTIP_ERROR_NOT_ENOUGH_COMMAND_POINTS"),
        _ => null,
    };

    public virtual PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.ERROR_ENERGY;

    /// <summary>True if the action can be switched on and off. A lamp shows its state.</summary>
    public virtual bool HasActivation() => false;

    public virtual bool IsActivationEnabled() => false;

    public virtual Vector3 GetHighlightScale() => Vector3.One;

    public virtual int GetCommandPointsCost() => 0;

    /// <summary>False while pressing it would do nothing.</summary>
    public virtual bool HasKey() => true;

    // The background of the price. If the action is locked, there is no number on it.
    public virtual string GetCostBackgroundLockedSprite() => "quickmenu_deploy_0039";
    public virtual string GetCostBackgroundEnabledSprite() => "quickmenu_deploy_0037";
    public virtual string GetCostBackgroundDisabledSprite() => "quickmenu_deploy_0033";
}
