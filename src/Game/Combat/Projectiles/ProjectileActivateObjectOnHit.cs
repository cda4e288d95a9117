using Quellmarch.Engine;

namespace Quellmarch.Combat.Projectiles;

/// <summary>Switches on, where the projectile hits, what rode along switched off.</summary>
public class ProjectileActivateObjectOnHit : Component
{
    /// <summary>For this flight. Switches the object off.</summary>
    public void AddObjectToActivate(SceneObject o) => throw new NotImplementedException();
}
