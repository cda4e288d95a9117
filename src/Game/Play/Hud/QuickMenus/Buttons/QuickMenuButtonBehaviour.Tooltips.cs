using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;

namespace Quellmarch.Hud;

// The button's texts: its key, what its action does, and why it isn't possible now.
public sealed partial class QuickMenuButtonBehaviour
{
    public Template? tooltipTemplate;
    public Template? tooltipErrorTemplate;

    /// <summary>The key that presses the button, shown on a badge.</summary>
    public TextMesh? hotkeyText;

    private const float RestSeconds = 0.3f;

    private static QuickMenuButtonBehaviour? explained; // the latest button with a tooltip; a second box would cover the first

    private QuickMenuActionTooltip? tooltip, tooltipError;
    private BasicSpriteTouchBehaviour? area;
    private float restingSeconds;
    private bool saysClickAgain;

    /// <summary>True if the next press would carry out the action.</summary>
    private bool CanConfirm => waitingConfirmation && !action.IsDisabled();

    /// <summary>
    /// The key is given by its name. If it is empty, the badge disappears. An open tooltip is closed, because it belongs to the menu as it was
    /// before.
    /// </summary>
    public void ShowHotkey(string key)
    {
        if (!waitingConfirmation) HideTooltips();
        if (hotkeyText == null) return;
        hotkeyText.Text = key;
        hotkeyText.Transform.Parent!.Object.SetActive(key.Length > 0 && action.IsVisible() && action.HasKey());
    }

    /// <summary>Shows the tooltip when the pointer stays on the button.</summary>
    protected override void OnFrame()
    {
        var wasResting = restingSeconds >= RestSeconds;
        restingSeconds = IsUnderPointer() ? restingSeconds + Time.UnscaledDelta : 0;
        var isResting = restingSeconds >= RestSeconds;
        if (isResting && !wasResting) ShowTooltip();
        else if (wasResting && !isResting && !waitingConfirmation) Hide(ref tooltip);
        if (Exists(tooltip)) Follow(tooltip); // the buttons around it may still be moving apart
        if (!waitingConfirmation || !Exists(tooltip) || saysClickAgain == CanConfirm) return;
        Hide(ref tooltip); // meanwhile, he has enough energy for it, or no longer
        ShowTooltip();
    }

    private bool IsUnderPointer() => IsTouchable && Enabled && action.IsVisible() && !Input.HasFingers && area != null && area.theCamera != null
        && !Pointers.IsOverInterface() && area.EvaluateTouch(area.theCamera.ScreenToWorld(Input.Pointer));

    public void ShowTooltip()
    {
        Hide(ref tooltipError);
        ReplaceOthers();
        var description = action.GetTooltipDescription();
        if (string.IsNullOrEmpty(description)) Hide(ref tooltip);
        if (Exists(tooltip) || string.IsNullOrEmpty(description)) return;
        tooltip = Take(tooltipTemplate);
        if (!Exists(tooltip)) return;
        tooltip.SetTitle(action.GetTooltipTitle());
        tooltip.SetDescription(description);
        tooltip.SetWarning(action.IsLocked() ? null : action.GetTooltipWarning());
        tooltip.SetFlavour(action.IsLocked() ? action.GetLockedReason() : action.GetTooltipFlavour());
        saysClickAgain = CanConfirm;
        tooltip.SetNextStep(saysClickAgain ? action.GetConfirmationText() : null);
        if (hotkeyText != null && action.HasKey()) tooltip.SetHotkey(hotkeyText.Text);
        Follow(tooltip);
        tooltip.Show();
    }

    private void Follow(QuickMenuActionTooltip shown)
    {
        var menu = action.GetTooltipMenu(quickMenu);
        shown.SetFollowingObject(menu.Object, menu.GetButtonsBounds());
    }

    private void ReplaceOthers()
    {
        if (explained != null && explained != this) explained.HideTooltips();
        explained = this;
    }

    private void ShowErrorTooltip()
    {
        Hide(ref tooltip);
        var reason = action.GetTooltipErrorDescription();
        if (string.IsNullOrEmpty(reason)) return; // there is no reason against it
        ReplaceOthers();
        if (!Exists(tooltipError)) tooltipError = Take(tooltipErrorTemplate);
        if (Exists(tooltipError))
        {
            tooltipError.SetDescription(reason);
            Follow(tooltipError);
            tooltipError.Show(HideErrorTooltip);
        }

        var resources = UniqueGameObjects.GetResourcesView();
        if (resources == null) return;
        if (action.GetTooltipErrorType() == PlayerActionPerformResult.ERROR_COMMAND_POINTS) resources.DoCommandPointsNegativeGlow();
        else if (action.GetTooltipErrorType() == PlayerActionPerformResult.ERROR_ENERGY) resources.DoEnergyNegativeGlow();
    }

    private void HideErrorTooltip(QuickMenuActionTooltip shown)
    {
        if (IsActiveAndEnabled) Hide(ref tooltipError);
    }

    private void HideTooltips()
    {
        Hide(ref tooltip);
        Hide(ref tooltipError);
    }

    /// <summary>The mouse may be about to press the button again, so the view must not move below it.</summary>
    private static QuickMenuActionTooltip? Take(Template? template)
    {
        var taken = template == null ? null : PoolManager.Spawn(template);
        var tooltip = taken == null ? null : taken.Get<QuickMenuActionTooltip>();
        if (Exists(tooltip) && !Input.HasFingers) tooltip.KeepView();
        return tooltip;
    }

    private static void Hide(ref QuickMenuActionTooltip? shown)
    {
        if (Exists(shown)) shown.Destroy();
        shown = null;
    }
}
