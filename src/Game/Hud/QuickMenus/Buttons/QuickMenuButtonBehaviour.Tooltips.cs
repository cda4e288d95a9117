using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Text;
using Quellmarch.Foundation;
using Quellmarch.Squads;

namespace Quellmarch.Hud;

// What the button says: its key, what its action does, and why not now.
public partial class QuickMenuButtonBehaviour
{
    public Template? tooltipTemplate;
    public Template? tooltipErrorTemplate;

    /// <summary>The key that presses it, on a badge.</summary>
    public TextMesh? hotkeyText;

    private const float RestSeconds = 0.3f;

    private static QuickMenuButtonBehaviour? explained; // the last one: two boxes would lie over each other

    private QuickMenuActionTooltip? tooltip, tooltipError;
    private BasicSpriteTouchBehaviour? area; // from its creation on
    private float restingSeconds;

    /// <summary>By its name; an empty one takes the badge away.</summary>
    public void ShowHotkey(string key)
    {
        if (hotkeyText == null) return;
        hotkeyText.Text = key;
        hotkeyText.Transform.Parent!.Object.SetActive(key.Length > 0 && action.IsVisible());
    }

    /// <summary>Who rests on a button asks what it does.</summary>
    protected override void OnFrame()
    {
        var wasResting = restingSeconds >= RestSeconds;
        restingSeconds = IsUnderPointer() ? restingSeconds + Time.UnscaledDelta : 0;
        var isResting = restingSeconds >= RestSeconds;
        if (isResting && !wasResting) ShowTooltip(keepsView: true);
        else if (wasResting && !isResting && !waitingConfirmation) Hide(ref tooltip);
    }

    private bool IsUnderPointer() => IsTouchable && Enabled && action.IsVisible() && !Input.HasFingers && area != null && area.theCamera != null
        && !Pointers.IsOverInterface() && area.EvaluateTouch(area.theCamera.ScreenToWorld(Input.Pointer));

    private void ShowTooltip(bool keepsView = false)
    {
        Hide(ref tooltipError);
        if (explained != null && explained != this) explained.HideTooltips();
        explained = this;
        var description = action.GetTooltipDescription();
        if (string.IsNullOrEmpty(description)) Hide(ref tooltip);
        if (Exists(tooltip) || string.IsNullOrEmpty(description)) return;
        tooltip = Take(tooltipTemplate);
        if (!Exists(tooltip)) return;
        if (keepsView) tooltip.KeepView();
        tooltip.SetTitle(action.GetTooltipTitle());
        tooltip.SetDescription(description);
        tooltip.SetFlavour(action.IsLocked() ? action.GetLockedReason() : action.GetTooltipFlavour());
        if (hotkeyText != null) tooltip.SetHotkey(hotkeyText.Text);
        tooltip.SetFollowingObject(quickMenu.Object, quickMenu.GetButtonsBounds());
        tooltip.Show();
    }

    private void ShowErrorTooltip()
    {
        Hide(ref tooltip);
        var reason = action.GetTooltipErrorDescription();
        if (string.IsNullOrEmpty(reason)) return; // nothing is missing
        if (!Exists(tooltipError)) tooltipError = Take(tooltipErrorTemplate);
        if (Exists(tooltipError))
        {
            tooltipError.SetDescription(reason);
            tooltipError.SetFollowingObject(quickMenu.Object, quickMenu.GetButtonsBounds());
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

    private static QuickMenuActionTooltip? Take(Template? template)
    {
        var taken = template == null ? null : PoolManager.Spawn(template);
        return taken == null ? null : taken.Get<QuickMenuActionTooltip>();
    }

    private static void Hide(ref QuickMenuActionTooltip? shown)
    {
        if (Exists(shown)) shown.Destroy();
        shown = null;
    }
}
