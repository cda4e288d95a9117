using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Structures;

/// <summary>Where a ray leaves a turning gun.</summary>
internal static class LaserMuzzle
{
    /// <summary>
    /// The offset is that of the gun that points straight down, from its axis, with the height of the muzzle. The axis is a child
    /// of the object at which the ray begins.
    /// </summary>
    public static void Attach(RayTrackerBehaviour ray, SceneObject parent, SceneObject axis, RotationTrackingBehaviour gun, Vector3 offset)
    {
        var turned = offset.ToVector2().Rotate(float.DegreesToRadians(gun.GetTruncatedCurrentAngle(gun.currentAngle)));
        var origin = turned.ApplyGamePerspective() + axis.Transform.LocalPosition.ToVector2();
        ray.parent = parent;
        ray.parentOffset = new Vector3(origin.X, origin.Y - offset.Z, offset.Z);
    }
}
