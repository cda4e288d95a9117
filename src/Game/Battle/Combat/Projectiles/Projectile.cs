namespace Quellmarch.Combat;

/// <summary>Something in flight for which hit effects can be shown.</summary>
public interface Projectile : IEngineObject
{
    /// <summary>The point on the ground and the height above it.</summary>
    Vector3 GetPosition();

    /// <summary>The position with height 0.</summary>
    Vector3 GetGroundPosition();

    /// <summary>As displayed on the screen.</summary>
    Vector2 GetDirection();
}
