using Quellmarch.Controls;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Meta;

namespace Quellmarch.Command;

/// <summary>Explains the button under the pointer. It also shows the key if the player has turned that on.</summary>
public sealed class HotkeysTooltipController : Component
{
    public Template tooltipViewTemplate = null!;
    public StandaloneHotkeysInputController hotkeysInputController = null!;

    private readonly Cooldown hoverCheckCooldown = new() { cooldown = 0.1f };
    private HotkeyTooltipViewScript? tooltip;
    private UserSettings userSettings = null!;

    protected override void OnStart()
    {
        userSettings = GameManager.GetInstance().GetUserSettings();
        var canvas = UniqueGameObjects.GetGameCanvas();
        if (canvas == null) return;
        tooltip = tooltipViewTemplate.Instantiate(canvas).Get<HotkeyTooltipViewScript>()!; // the last object on the canvas is drawn on top of all others
        tooltip.Hide();
    }

    protected override void OnFrame()
    {
        if (tooltip == null) return;
        hoverCheckCooldown.Update(Time.UnscaledDelta);
        if (!hoverCheckCooldown.IsReady()) return;
        hoverCheckCooldown.Reset();
        var element = HotkeyViewElementScript.MouseOver;
        if (element == null || Time.Scale == 0) tooltip.Hide(); // there is a window over the battle
        else tooltip.Show(GetKey(element), element);
    }

    private string GetKey(HotkeyViewElementScript element)
    {
        var binding = hotkeysInputController.GetHotkeysConfiguration().GetKeyConfig(element.actionName.ToString());
        return binding == null || !userSettings.ShowHotkeyTooltips ? "" : HotkeyMapConfiguration.GetKeyName(binding.keyCode);
    }
}
