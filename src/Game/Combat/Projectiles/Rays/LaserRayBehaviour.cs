using Quellmarch.Engine;

namespace Quellmarch.Combat.Projectiles;

/// <summary>A beam that a gun turns on and off.</summary>
public abstract class LaserRayBehaviour : Component
{
    public abstract void TurnOn();

    public abstract void TurnOff();
}
