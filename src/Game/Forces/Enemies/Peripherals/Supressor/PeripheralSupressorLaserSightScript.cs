using Quellmarch.Army;
using Quellmarch.Combat;

namespace Quellmarch.Enemies;

/// <summary>Starts at the muzzle of a gun that has a clip for each direction.</summary>
public sealed class PeripheralSupressorLaserSightScript : LaserSightScript
{
    protected override Vector3 GetOffset(out float height)
    {
        var muzzle = rotationTracking is RotationTrackingAnimatedBehaviour gun ? gun.GetMuzzle() : Vector3.Zero;
        height = muzzle.Z;
        return muzzle with { Z = 0 };
    }
}
