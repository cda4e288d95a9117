using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Squads;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Does for a set piece what else the script of a stage does.</summary>
internal sealed class TrialHands : Component
{
    private readonly Accumulator timer = new() { total = 8 };

    /// <summary>Charges a battery, or takes a dish.</summary>
    public void RunTimer()
    {
        timer.Deplete();
        if (Get<ArmyBatteryBehaviour>() is var battery && battery != null) battery.Init(timer);
        if (Get<ArmyStructureSatcomScript>() is var satcom && satcom != null) satcom.StartCapture(timer);
    }

    /// <summary>The key is that of the action in the settings.</summary>
    public void Deploy(string action)
    {
        var deployer = Get<UnitDeployerScript>()!;
        if (Get<PlayerActionsContainer>()!.GetAction<PlayerAction>(action) is { } squad && deployer.CanPerformAction(squad) == PlayerActionPerformResult.OK)
            deployer.PerformAction(squad, null);
    }

    protected override void OnPhysicsStep()
    {
        if (timer.IsFull()) return;
        timer.Increase(Time.Delta);
        if (timer.IsFull() && Get<ArmyStructureSatcomScript>() is var satcom && satcom != null) satcom.StopCapture();
    }
}
