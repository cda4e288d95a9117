using Quellmarch.Stages;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>
/// Turns traps, barriers, turrets and tentacles on and off without waiting for them. When it is switched off, it turns all of them off.
/// </summary>
internal sealed class SwitchesAtRandom : Component
{
    private readonly List<SwitchableScript> switches = [];
    private readonly List<PeripheralTentacleMonsterController> tentacles = [];
    private readonly Accumulator pause = new() { total = 0.4f };

    protected override void OnPhysicsStep()
    {
        if (!pause.IsDue(Time.Delta)) return;
        Collect();
        foreach (var tentacle in tentacles) Wake(tentacle, Rng.Range(0, 2) == 0);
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
        foreach (var tentacle in tentacles) Wake(tentacle, false);
    }

    private static void Wake(PeripheralTentacleMonsterController tentacle, bool awake)
    {
        if (awake) tentacle.Activate();
        else tentacle.Deactivate();
    }

    private void Collect()
    {
        switches.Clear(); // turrets are destroyed and replaced
        SceneObject.FindAll(switches);
        tentacles.Clear();
        SceneObject.FindAll(tentacles);
    }
}
