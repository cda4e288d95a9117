using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// The lock of a core. Each console that belongs to the player lights a lamp on the processor. While all lamps are lit, the barriers around
/// the core are down and the core's own console can be captured. If a lamp goes out, the progress on that console is lost.
/// </summary>
public sealed class CoreSwitches : SwitchableScript
{
    public List<CapturableScript> consoles = [];

    /// <summary>The console in the core.</summary>
    public CapturableScript lastConsole = null!;

    public PeripheralProcessorController processor = null!;
    public List<PeripheralBarrierScript> barriers = [];

    public static bool IsOurs(CapturableScript console) => console.currentPlayer == Players.PLAYER_0;

    protected override void OnStart()
    {
        state = SwitchState.TurnedOff;
        lastConsole.Enabled = false;
    }

    protected override void OnPhysicsStep()
    {
        if (processor.State >= PeripheralProcessorController.ProcessorState.ACTIVATING) return;
        var taken = 0;
        foreach (var console in consoles)
            if (IsOurs(console)) taken++;
        if (taken > 0) processor.OpenDoors();
        if (processor.LightsOnCounter < taken) processor.IncreaseLightCounter(); // only once the doors are open
        else if (processor.LightsOnCounter > taken) processor.DeacreaseLightCounter();
        Turn(processor.LightsOnCounter == consoles.Count);
    }

    protected override void OnTurnedOn()
    {
        lastConsole.Enabled = true;
        barriers.ForEach(static barrier => barrier.TurnOff());
    }

    protected override void OnTurnedOff()
    {
        lastConsole.Enabled = false; // so that its switch doesn't count this as a capture
        lastConsole.Capture("");
        barriers.ForEach(static barrier => barrier.TurnOn());
    }
}
