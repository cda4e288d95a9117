using Quellmarch.Battlefield;
using Quellmarch.Controls;
using Quellmarch.Engine.Interface;
using Quellmarch.Hud;
using Quellmarch.Meta;

namespace Quellmarch.Command;

/// <summary>
/// Explains the button under the pointer, or the thing on the battlefield on which the pointer rests. It also shows the button's key if the
/// player has turned that on.
/// </summary>
public sealed class HotkeysTooltipController : Component
{
    public Template tooltipViewTemplate = null!;

    /// <summary>Null where there are no keys.</summary>
    public StandaloneHotkeysInputController? hotkeysInputController;

    /// <summary>Shows the tooltip. If it isn't set, the battle's HUD does.</summary>
    public SceneObject? canvas;

    private const double RestSeconds = 0.4;

    private readonly Cooldown hoverCheckCooldown = new() { cooldown = 0.1f };
    private HotkeyTooltipViewScript? tooltip;
    private UserSettings userSettings = null!;
    private HotkeyViewElementScript? rested; // the thing under the pointer, and since when it has been there
    private double restedSince;
    private Vector2 pointer;
    private bool hasMoved; // since the last time that it was over the battlefield

    protected override void OnStart()
    {
        userSettings = GameManager.GetInstance().UserSettings;
        if (canvas == null) canvas = UniqueGameObjects.GetGameCanvas();
        if (canvas == null) return;
        tooltip = tooltipViewTemplate.Instantiate(canvas).Get<HotkeyTooltipViewScript>()!; // the last object on the canvas is drawn on top of all others
        tooltip.Hide();
    }

    protected override void OnFrame()
    {
        if (tooltip == null) return;
        // After an order or a power, the player wants to see what happens there.
        if (Input.Pressed(Key.Mouse1) || PlayersHand.IsAiming) restedSince = double.PositiveInfinity;
        hoverCheckCooldown.Update(Time.UnscaledDelta);
        if (!hoverCheckCooldown.IsReady()) return;
        hoverCheckCooldown.Reset();
        var element = HotkeyViewElementScript.Explained is { Exists: true } button ? button : FindThing();
        if (element == null || Time.Scale == 0) tooltip.Hide(); // there is a window over the battle
        else tooltip.Show(GetKey(element), element);
    }

    private HotkeyViewElementScript? FindThing()
    {
        var camera = UniqueGameObjects.GetWorldCamera();
        var isFree = camera != null && BattleNotices.IsTime && Pointers.At(Input.Pointer) == null;
        var thing = isFree ? HotkeyViewElementScript.FindOnBattlefield(camera!.ScreenToWorld(Input.Pointer)) : null;
        hasMoved |= Input.Pointer != pointer;
        pointer = Input.Pointer;
        // What comes to a resting pointer isn't explained: the player didn't ask, and may be watching a fight there.
        if (thing != rested) (rested, restedSince) = (thing, hasMoved ? Time.RealTime : double.PositiveInfinity);
        if (isFree) hasMoved = false;
        if (thing != null && UniqueGameObjects.GetGameBackgroundTouch()?.Selected == thing.Object) return null; // its ring is open
        return Time.RealTime - restedSince < RestSeconds ? null : thing;
    }

    private string GetKey(HotkeyViewElementScript element)
    {
        if (hotkeysInputController == null) return "";
        var binding = hotkeysInputController.GetHotkeysConfiguration().GetKeyConfig(element.actionName.ToString());
        return binding == null || !userSettings.ShowHotkeyTooltips ? "" : HotkeyMapConfiguration.GetKeyName(binding.keyCode);
    }
}
