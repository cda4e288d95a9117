using Quellmarch.Structures;

namespace Quellmarch.Stages;

/// <summary>
/// Posts joined by beams. A switch raises and lowers them, while the beams are turned on and off separately. A barrier doesn't stop anyone
/// from walking through.
/// </summary>
public sealed partial class PeripheralBarrierScript : SwitchableScript
{
    public List<PeripheralBarrierNodeScript> nodes = [];
    public bool startsOn = true, startsAttacking = true;

    public bool IsAttacking { get; private set; }

    public void TurnAttack(bool turnOn)
    {
        if (turnOn == IsAttacking) return;
        IsAttacking = turnOn;
        foreach (var node in nodes)
            if (turnOn) node.TurnAttackOn();
            else node.TurnAttackOff();
    }

    protected override void OnStart()
    {
        state = startsOn ? SwitchState.TurnedOn : SwitchState.TurnedOff;
        IsAttacking = startsAttacking;
        foreach (var node in nodes) node.Configure(startsOn, startsAttacking);
    }

    protected override void OnTurnedOn()
    {
        foreach (var node in nodes) node.TurnOn();
    }

    protected override void OnTurnedOff()
    {
        foreach (var node in nodes) node.TurnOff();
    }
}
