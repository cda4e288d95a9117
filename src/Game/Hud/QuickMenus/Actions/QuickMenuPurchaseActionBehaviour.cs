namespace Quellmarch.Hud;

/// <summary>An action that costs energy: its disc and its tick tell whether it can be done now.</summary>
public abstract class QuickMenuPurchaseActionBehaviour : QuickMenuActionBehaviourAdapter
{
    /// <summary>Bought to the end.</summary>
    private bool IsComplete => GetMaxUpgradeLevel() > 0 && IsAtMaxUpgradeLevel();

    public override string GetBackgroundSprite() => IsDisabled() && !IsComplete ? "quickmenu_deploy_0032" : backgroundSprite;
    public override string GetConfirmationSprite() => IsDisabled() ? "quickmenu_deploy_0035" : "quickmenu_deploy_0036";
    public override string GetLockedSprite() => "quickmenu_deploy_0038";
    public override string? GetDisabledSprite() => null;
}
