using Quellmarch.Battlefield;
using Quellmarch.Structures;

namespace Quellmarch.Developer;

/// <summary>The laser of a tower without the tower. It burns its target from wherever the user clicks.</summary>
internal sealed class LaserTowerTestSceneScript : Component
{
    public LaserGunScript laserGun = null!;
    public TargetableBehaviour target = null!;

    private readonly AttackTarget attackTarget = new();

    protected override void OnStart()
    {
        var keys = TrialKeys.Of(this);
        keys.Pressed(Key.Mouse0, "while it is held, the laser fires from here", Fire);
        keys.Released(Key.Mouse0, "it stops", laserGun.StopFiring);
    }

    protected override void OnFrame()
    {
        attackTarget.Update();
        laserGun.SetEndLaserPosition(attackTarget.GetTargetPosition().ToVector2());
    }

    private void Fire()
    {
        laserGun.Transform.Position = new Vector3(TrialField.Pointer, laserGun.Transform.Position.Z);
        attackTarget.SetTarget(target);
        laserGun.StartFiring(attackTarget);
    }
}
