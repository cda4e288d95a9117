using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>One beam. It burns its target while its end moves about, and begins at a turning gun, if it is configured with one, or at itself.</summary>
public class LaserGunScript : GunScript
{
    [Carries(typeof(LaserRayBehaviour))] public Template rayTemplate = null!;

    /// <summary>From the axis of the gun when it points straight down, with the height of the muzzle.</summary>
    public Vector3 laserSourceOffset;

    private RotationTrackingBehaviour? rotationTracking;
    private SceneObject? gun, axis;
    private SceneObject? laserRay;
    private RayTrackerBehaviour rayTracker = null!; // these with the ray
    private LaserRayBehaviour laser = null!;
    private Vector2 endPosition;

    /// <summary>What is seen of it, while the gun is there.</summary>
    public SceneObject? LaserRay => laserRay;

    public bool HasTargetPosition => attackTarget != null;

    public void SetLaserOffset(Vector2 offset) => laserSourceOffset = new Vector3(offset, laserSourceOffset.Z);

    /// <summary>It strikes every so many seconds.</summary>
    public void Configure(RotationTrackingBehaviour rotationTracking, SceneObject gun, SceneObject axis, float damageTick)
    {
        (this.rotationTracking, this.gun, this.axis) = (rotationTracking, gun, axis);
        if (rateDamage != null) rateDamage.Rate = damageTick;
    }

    public void SetEndLaserPosition(Vector2 position) => endPosition = position;

    protected override void OnEnable()
    {
        if (laserRay != null) return;
        laserRay = PoolManager.Spawn(rayTemplate)!;
        laserRay.Transform.Place(Transform.Position);
        rayTracker = laserRay.Get<RayTrackerBehaviour>()!;
        laser = laserRay.Get<LaserRayBehaviour>()!;
    }

    protected override void OnDisable()
    {
        StopFiring();
        if (laserRay != null) PoolManager.ReturnToPoolOrDestroy(laserRay);
        laserRay = null;
    }

    protected override void OnPhysicsStep()
    {
        if (!IsFiring || !HasTargetPosition)
        {
            laser.TurnOff();
            return;
        }
        if (rotationTracking != null) LaserMuzzle.Attach(rayTracker, gun!, axis!, rotationTracking, laserSourceOffset);
        else (rayTracker.parent, rayTracker.parentOffset) = (Object, laserSourceOffset);
        rayTracker.target = endPosition.ToVector3();
        laser.TurnOn();
    }
}
