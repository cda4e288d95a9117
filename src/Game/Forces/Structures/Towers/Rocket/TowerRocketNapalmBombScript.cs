using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>Sets the ground on fire where it lands. A different component damages the units that are hit.</summary>
public class TowerRocketNapalmBombScript : Component
{
    [Carries(typeof(FireAreaEffectDamageScript))] public Template fireFloorTemplate = null!;

    private readonly AttackTarget nobody = new();
    private ParabolaBehaviour parabola = null!;
    private GenericAreaDamageConfiguration fire;

    /// <summary>The bomb's damage component determines who gets burned.</summary>
    public void ConfigureFire(in GenericAreaDamageConfiguration configuration) => fire = configuration;

    /// <summary>Flies to a place on the ground, even if it has a target.</summary>
    public void Fire(Vector3 origin, Vector3 destination, AttackTarget? attackTarget = null) =>
        parabola.Fire(origin, destination with { Z = 0 }, attackTarget ?? nobody);

    protected override void OnCreate()
    {
        parabola = Get<ParabolaBehaviour>()!;
        parabola.EventDestinationReached.Add(HandleDestinationReached);
    }

    protected override void OnDestroy() => parabola.EventDestinationReached.Remove(HandleDestinationReached);

    private void HandleDestinationReached(ProjectileBaseScript bomb, TargetableBehaviour? target)
    {
        var floor = PoolManager.Spawn(fireFloorTemplate);
        if (floor == null) return;
        floor.Transform.Place(parabola.Destination with { Z = 0 });
        fire.targetPlayers = Get<ProjectileDamageScript>()!.TargetPlayers;
        fire.targetType = TargetType.All;
        fire.movementSpace = MovementSpaceType.Ground;
        floor.Get<FireAreaEffectDamageScript>()!.Init(fire, null);
    }
}
