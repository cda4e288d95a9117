using Quellmarch.Army;
using Quellmarch.Battlefield;
using Quellmarch.Combat;

namespace Quellmarch.Structures;

// New squads wait beside the refinery, and most of them can't hit whoever is on its other side.
public sealed partial class CheckpointArmyStructureScript
{
    private const float WaitingPlaces = 400; // the farthest of them
    private const float Surroundings = 240;  // whoever shoots from farther away would lure them into the field

    protected override void OnEnable()
    {
        base.OnEnable();
        if (health != null) health.EventDamageReceived.Add(CallGuards);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (health != null) health.EventDamageReceived.Remove(CallGuards);
    }

    private void CallGuards(HealthBehaviour refinery, DamageData hit)
    {
        var raider = hit.Source?.Get<TargetableBehaviour>();
        if (raider == null || raider.NavMovementBehaviour == null || UniqueGameObjects.GetWorld() is not { Exists: true } world) return;
        var here = Transform.Position.ToVector2();
        if (!raider.IsAlive() || !Utils.IsInRange(here, raider.GetPosition(), Surroundings)) return;
        foreach (var squad in world.GetSquads())
            if (squad.Get<FirstMarchScript>() is { } guard && Utils.IsInRange(here, squad.Transform.Position.ToVector2(), WaitingPlaces))
                guard.GoCloserTo(raider);
    }
}
