using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

/// <summary>
/// One thing to do with a selected object: what its button in the quick menu shows, and what a press on it does. Sprites are
/// given by name.
/// </summary>
public abstract class QuickMenuActionBehaviour : Component
{
    /// <summary>The menu closes once the action is done.</summary>
    public bool hideQuickMenuOnConfirm = true;

    /// <summary>Nothing is selected any more once the action is done.</summary>
    public bool deselectObjectOnConfirm = true;

    /// <summary>The first press.</summary>
    public abstract void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    /// <summary>The second press, which does it.</summary>
    public abstract void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    /// <summary>Another button was pressed instead, or the menu closes.</summary>
    public abstract void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button);

    public abstract string GetBackgroundSprite();

    /// <summary>Only shown, never done.</summary>
    public abstract bool IsLocked();

    /// <summary>Why, and until when.</summary>
    public virtual string GetLockedReason() => Localization.GetLocalizedString(LockReasons.NotNow);

    public abstract string GetLockedSprite();
    public abstract string GetMainSprite();

    /// <summary>Whether it takes two presses.</summary>
    public virtual bool IsConfirmationEnabled() => true;

    /// <summary>Instead of the main one, until the second press.</summary>
    public abstract string GetConfirmationSprite();

    public abstract int GetCurrentUpgradeLevel();

    /// <summary>0 for an action without levels.</summary>
    public abstract int GetMaxUpgradeLevel();

    public virtual bool IsAtMaxUpgradeLevel() => GetMaxUpgradeLevel() == GetCurrentUpgradeLevel();

    /// <summary>In energy; none is shown for 0.</summary>
    public abstract int GetPrice();

    /// <summary>Shown instead of the price; null shows the number.</summary>
    public virtual string? GetPriceString() => null;

    /// <summary>Index in the menu's table of places.</summary>
    public abstract int GetButtonPosition();

    /// <summary>Instead of the place in the table.</summary>
    public virtual Vector2? GetCustomButtonPosition() => null;

    public virtual bool IsSubMenuButton() => true;

    /// <summary>Can't be done now; a press says why.</summary>
    public abstract bool IsDisabled();

    public virtual bool IsVisible() => true;

    /// <summary>Instead of the main one while it is disabled; an empty name fades the button, null changes nothing.</summary>
    public virtual string? GetDisabledSprite() => null;

    /// <summary>Null for the button that the menu gives to all.</summary>
    public virtual Template? GetActionDefaultButtonTemplate() => null;

    public virtual string? GetTooltipTitle() => null;

    /// <summary>Without it there is no tooltip.</summary>
    public virtual string? GetTooltipDescription() => null;

    public virtual string? GetTooltipFlavour() => null;

    /// <summary>Why it is refused.</summary>
    public virtual string? GetTooltipErrorDescription() => GetTooltipErrorType() switch
    {
        PlayerActionPerformResult.ERROR_ENERGY => Localization.GetLocalizedString("TOOLTIP_ERROR_NOT_ENOUGH_VOZOVADU"),
        PlayerActionPerformResult.ERROR_COMMAND_POINTS => Localization.GetLocalizedString("TOOLTIP_ERROR_NOT_ENOUGH_COMMAND_POINTS"),
        _ => null,
    };

    public virtual PlayerActionPerformResult GetTooltipErrorType() => PlayerActionPerformResult.ERROR_ENERGY;

    /// <summary>Can be switched on and off; a lamp shows which.</summary>
    public virtual bool HasActivation() => false;

    public virtual bool IsActivationEnabled() => false;

    public virtual Vector3 GetHighlightScale() => Vector3.One;

    public virtual int GetCommandPointsCost() => 0;

    // What the price lies on.
    public virtual string GetCostBackgroundEnabledSprite() => "quickmenu_deploy_0037";
    public virtual string GetCostBackgroundDisabledSprite() => "quickmenu_deploy_0033";
}
