using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>An action with the looks defined in content. Each time it is carried out, its level goes up by one.</summary>
public class QuickMenuActionBehaviourAdapter : QuickMenuActionBehaviour
{
    [NameOf("sprite")] public string backgroundSprite = "quickmenu_deploy_0034";
    [NameOf("sprite")] public string mainSprite = "";
    [NameOf("sprite")] public string lockedSprite = "quickmenu_deploy_0007";
    [NameOf("sprite")] public string confirmationSprite = "quickmenu_deploy_0036";

    /// <summary>If it is empty, the button fades when the action isn't possible.</summary>
    [NameOf("sprite")] public string? disabledSprite;

    public bool isLocked;
    public int currentUpgradeLevel;
    public int maxUpgradeLevel;
    public int price;
    public bool isConfirmationEnabled = true;
    public int buttonPosition;
    public bool isSubMenuButton;
    public Vector3 highlightScale = Vector3.One;

    public override void ActionSelected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override void ActionConfirmed(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) =>
        currentUpgradeLevel = Math.Min(currentUpgradeLevel + 1, maxUpgradeLevel);

    public override void ActionUnselected(ScreenMenuBehaviour quickMenu, MenuButtonBehaviour button) { }

    public override string GetBackgroundSprite() => backgroundSprite;
    public override bool IsLocked() => isLocked;
    public override string GetLockedSprite() => lockedSprite;
    public override string GetMainSprite() => mainSprite;
    public override bool IsConfirmationEnabled() => isConfirmationEnabled;
    public override string GetConfirmationSprite() => confirmationSprite;
    public override int GetCurrentUpgradeLevel() => currentUpgradeLevel;
    public override int GetMaxUpgradeLevel() => maxUpgradeLevel;
    public override int GetPrice() => price;
    public override int GetButtonPosition() => buttonPosition;
    public override bool IsSubMenuButton() => isSubMenuButton;
    public override bool IsDisabled() => false;
    public override string? GetDisabledSprite() => disabledSprite;
    public override Vector3 GetHighlightScale() => highlightScale;
}
