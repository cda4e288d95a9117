using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Structures;

/// <summary>
/// One beam. It burns its target while its end moves around. If it was configured with a turning gun, it starts there, otherwise at
/// its own position.
/// </summary>
public sealed class LaserGunScript : GunScript
{
    [Carries(typeof(LaserRayBehaviour))] public Template rayTemplate = null!;

    /// <summary>Relative to the axis of a gun that points straight down, including the height of the muzzle.</summary>
    public Vector3 laserSourceOffset;

    private RotationTrackingBehaviour? rotationTracking;
    private SceneObject? gun, axis;
    private SceneObject? laserRay;
    private RayTrackerBehaviour rayTracker = null!; // these are set together with the ray
    private LaserRayBehaviour laser = null!;
    private Vector2 endPosition;

    /// <summary>The visible ray, which exists while the gun is in use.</summary>
    public SceneObject? LaserRay => laserRay;

    public bool HasTargetPosition => attackTarget != null;

    public void SetLaserOffset(Vector2 offset) => laserSourceOffset = new Vector3(offset, laserSourceOffset.Z);

    /// <summary>The damage tick is the time between two hits in seconds.</summary>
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
