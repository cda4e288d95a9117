using Quellmarch.Combat;

namespace Quellmarch.Structures;

/// <summary>Calculates where a ray leaves a turning gun.</summary>
internal static class LaserMuzzle
{
    /// <summary>
    /// The offset is relative to the axis of a gun that points straight down, and includes the height of the muzzle. The axis is a
    /// child of the object where the ray starts.
    /// </summary>
    public static void Attach(RayTrackerBehaviour ray, SceneObject parent, SceneObject axis, RotationTrackingBehaviour gun, Vector3 offset)
    {
        var turned = offset.ToVector2().Rotate(float.DegreesToRadians(gun.GetTruncatedCurrentAngle(gun.currentAngle)));
        var origin = turned.ApplyGamePerspective() + axis.Transform.LocalPosition.ToVector2();
        ray.parent = parent;
        ray.parentOffset = new Vector3(origin.X, origin.Y - offset.Z, offset.Z);
    }
}
