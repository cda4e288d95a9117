using Quellmarch.Command;
using Quellmarch.Engine.Content;
using Quellmarch.Structures;

namespace Quellmarch.Hud;

/// <summary>Explains free crystals. A building on them explains itself.</summary>
[Requires(typeof(CheckpointScript))]
[Requires(typeof(HotkeyViewElementScript))]
public sealed class CrystalsTooltipScript : Component
{
    protected override void OnStart()
    {
        var (crystals, tooltip) = (Get<CheckpointScript>()!, Get<HotkeyViewElementScript>()!);
        tooltip.Enabled = crystals.GetStructure() == null;
        crystals.RaiseControlPointStructureBuiltEvent.Add(_ => tooltip.Enabled = false);
        crystals.RaiseControlPointDeathEvent.Add((_, _) => tooltip.Enabled = true);
    }
}
