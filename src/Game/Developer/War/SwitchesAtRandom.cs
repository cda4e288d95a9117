using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>Turns traps, barriers and turrets on and off without waiting for them. Switched off itself, it leaves them off.</summary>
internal sealed class SwitchesAtRandom : Component
{
    private readonly List<SwitchableScript> switches = [];
    private readonly Accumulator pause = new() { total = 0.4f };

    protected override void OnPhysicsStep()
    {
        pause.Increase(Time.Delta);
        if (!pause.IsFull()) return;
        pause.Reset();
        Collect();
        if (switches.Count == 0) return;
        var chosen = switches[Rng.Range(0, switches.Count)];
        var on = Rng.Range(0, 2) == 0;
        if (chosen is PeripheralBarrierScript barrier && Rng.Range(0, 2) == 0) barrier.TurnAttack(on);
        else chosen.Turn(on);
    }

    protected override void OnDisable()
    {
        Collect();
        foreach (var each in switches) each.TurnOff();
    }

    private void Collect()
    {
        switches.Clear(); // turrets fall, and others take their places
        SceneObject.FindAll(switches);
    }
}
