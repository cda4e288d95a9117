using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Enemies;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Explains a switch while the player's soldiers can throw it.</summary>
[Requires(typeof(CapturableScript))]
[Requires(typeof(HotkeyViewElementScript))]
public sealed class SwitchTooltipScript : Component
{
    [NameOf("text")] private const string Bridge = "TOOLTIP_SWITCH_BRIDGE";

    private CapturableScript capturable = null!; // both are set in OnCreate
    private HotkeyViewElementScript tooltip = null!;

    protected override void OnCreate()
    {
        (capturable, tooltip) = (Get<CapturableScript>()!, Get<HotkeyViewElementScript>()!);
        if (Get<ArmyPeripheralSwitchScript>() is { } console && console.switchables.Exists(static part => part.switchable is PeripheralBridgeScript))
            tooltip.descriptionKey = Bridge;
    }

    protected override void OnPhysicsStep() =>
        tooltip.Enabled = capturable.Enabled && capturable.IsCapturable() && capturable.currentPlayer != Players.PLAYER_0;
}
