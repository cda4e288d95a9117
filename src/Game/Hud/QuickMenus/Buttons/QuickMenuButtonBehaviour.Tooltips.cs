using Quellmarch.Engine;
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

    private QuickMenuActionTooltip? tooltip, tooltipError;

    /// <summary>By its name; an empty one takes the badge away.</summary>
    public void ShowHotkey(string key)
    {
        if (hotkeyText == null) return;
        hotkeyText.Text = key;
        hotkeyText.Transform.Parent!.Object.SetActive(key.Length > 0 && action.IsVisible());
    }

    private void ShowTooltip()
    {
        Hide(ref tooltipError);
        var description = action.GetTooltipDescription();
        if (Exists(tooltip) || string.IsNullOrEmpty(description)) return;
        tooltip = Take(tooltipTemplate);
        if (!Exists(tooltip)) return;
        tooltip.SetTitle(action.GetTooltipTitle());
        tooltip.SetDescription(description);
        tooltip.SetFlavour(action.GetTooltipFlavour());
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
        else resources.DoEnergyNegativeGlow();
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
