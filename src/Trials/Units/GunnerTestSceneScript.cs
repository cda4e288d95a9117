using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>A gun and its beam, without a soldier.</summary>
internal sealed class GunnerTestSceneScript : Component
{
    public LaserTowerRayBehaviour ray = null!;
    public GunScript gun = null!;
    public TargetableBehaviour target = null!;
    public Damage damage = new();

    private readonly AttackTarget attackTarget = new();

    protected override void OnStart()
    {
        attackTarget.SetTarget(target);
        var keys = TrialKeys.Of(this);
        keys.Released(Key.Alpha1, "the gun fires", Fire);
        keys.Released(Key.Alpha2, "it stops", Stop);
    }

    protected override void OnFrame()
    {
        attackTarget.Update();
        ray.rayTracker!.target = attackTarget.GetTargetPosition();
    }

    private void Fire()
    {
        ray.TurnOn();
        gun.Get<ProjectileDamageScript>()!.Configure(gun.Object, damage, [Players.PLAYER_1], null);
        gun.StartFiring(attackTarget);
    }

    private void Stop()
    {
        ray.TurnOff();
        gun.StopFiring();
    }
}
