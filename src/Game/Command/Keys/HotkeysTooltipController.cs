using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Command;

/// <summary>Shows the key of the button under the pointer, if the player wants to see keys.</summary>
public sealed class HotkeysTooltipController : Component
{
    public Template tooltipViewTemplate = null!;
    public StandaloneHotkeysInputController hotkeysInputController = null!;

    private readonly Cooldown hoverCheckCooldown = new() { cooldown = 0.1f };
    private HotkeyTooltipViewScript? tooltip;
    private UserSettings userSettings = null!; // from the start on

    protected override void OnStart()
    {
        userSettings = GameManager.GetInstance().GetUserSettings();
        var canvas = UniqueGameObjects.GetGameCanvas();
        if (canvas == null) return;
        tooltip = tooltipViewTemplate.Instantiate(canvas).Get<HotkeyTooltipViewScript>()!; // the last on the canvas, so over all others
        tooltip.Hide();
    }

    protected override void OnFrame()
    {
        if (tooltip == null) return;
        hoverCheckCooldown.Update(Time.UnscaledDelta);
        if (!hoverCheckCooldown.IsReady()) return;
        hoverCheckCooldown.Reset();
        var element = userSettings.ShowHotkeyTooltips ? HotkeyViewElementScript.MouseOver : null;
        var binding = element == null ? null : hotkeysInputController.GetHotkeysConfiguration().GetKeyConfig(element.actionName.ToString());
        if (binding == null) tooltip.Hide();
        else tooltip.Show(binding, element!);
    }
}
