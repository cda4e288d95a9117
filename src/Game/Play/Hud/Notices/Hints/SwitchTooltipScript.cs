using Quellmarch.Battlefield;
using Quellmarch.Command;
using Quellmarch.Engine.Content;

namespace Quellmarch.Hud;

/// <summary>Explains a switch while the player's soldiers can throw it.</summary>
[Requires(typeof(CapturableScript))]
[Requires(typeof(HotkeyViewElementScript))]
public sealed class SwitchTooltipScript : Component
{
    private CapturableScript capturable = null!; // both are set in OnCreate
    private HotkeyViewElementScript tooltip = null!;

    protected override void OnCreate() => (capturable, tooltip) = (Get<CapturableScript>()!, Get<HotkeyViewElementScript>()!);

    protected override void OnPhysicsStep() =>
        tooltip.Enabled = capturable.Enabled && capturable.IsCapturable() && capturable.currentPlayer != Players.PLAYER_0;
}
