namespace Quellmarch.Hud;

/// <summary>An action that costs energy. Its disc and the sign for the second click show whether it is possible now.</summary>
public abstract class QuickMenuPurchaseActionBehaviour : QuickMenuActionBehaviourAdapter
{
    /// <summary>True if the highest level has been bought.</summary>
    private bool IsComplete => GetMaxUpgradeLevel() > 0 && IsAtMaxUpgradeLevel();

    public override string GetBackgroundSprite() => IsDisabled() && !IsComplete ? "quickmenu_deploy_0032" : backgroundSprite;
    public override string GetConfirmationText() => Localization.GetLocalizedString("TOOLTIP_CLICK_AGAIN_TO_BUY");
    public override string GetConfirmationSprite() => IsDisabled() ? "quickmenu_deploy_0035" : "quickmenu_deploy_0036";
    public override string GetLockedSprite() => "quickmenu_deploy_0038";
    public override string? GetDisabledSprite() => null;
}
