using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Explains free crystals. A building on them explains itself, and where nothing can be built any more, there are none.</summary>
[Requires(typeof(CheckpointScript))]
[Requires(typeof(HotkeyViewElementScript))]
public sealed class CrystalsTooltipScript : Component
{
    private CheckpointScript crystals = null!; // both are set in OnCreate
    private HotkeyViewElementScript tooltip = null!;

    protected override void OnCreate() => (crystals, tooltip) = (Get<CheckpointScript>()!, Get<HotkeyViewElementScript>()!);

    protected override void OnPhysicsStep() => tooltip.Enabled = crystals.Enabled && crystals.GetStructure() == null;
}
