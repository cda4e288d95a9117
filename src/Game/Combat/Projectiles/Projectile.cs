using System.Numerics;
using Quellmarch.Engine;

namespace Quellmarch.Combat;

/// <summary>Something on its way. What answers this can have hit effects played for it.</summary>
public interface Projectile : IEngineObject
{
    /// <summary>The point on the ground and the height above it.</summary>
    Vector3 GetPosition();

    /// <summary>With height 0.</summary>
    Vector3 GetGroundPosition();

    /// <summary>As seen on the screen.</summary>
    Vector2 GetDirection();
}
