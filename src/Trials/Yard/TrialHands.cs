using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Does for a set piece what a stage's script would normally do.</summary>
internal sealed class TrialHands : Component
{
    private readonly Accumulator timer = new() { total = 8 };

    /// <summary>Charges a battery or captures a dish.</summary>
    public void RunTimer()
    {
        timer.Deplete();
        Get<ArmyBatteryBehaviour>()?.Init(timer);
        Get<ArmyStructureSatcomScript>()?.StartCapture(timer);
    }

    protected override void OnPhysicsStep()
    {
        if (timer.IsFull()) return;
        timer.Increase(Time.Delta);
        if (timer.IsFull() && Get<ArmyStructureSatcomScript>() is { } satcom) satcom.StopCapture();
    }
}
