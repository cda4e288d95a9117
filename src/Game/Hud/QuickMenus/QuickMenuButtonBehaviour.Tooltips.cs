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

    public void ShowHotkey(int number)
    {
        if (hotkeyText == null) return;
        hotkeyText.Text = $"{number}";
        hotkeyText.Transform.Parent!.Object.SetActive(true);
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
        if (!Exists(tooltipError)) tooltipError = Take(tooltipErrorTemplate);
        if (Exists(tooltipError))
        {
            tooltipError.SetDescription(action.GetTooltipErrorDescription());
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
