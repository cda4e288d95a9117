namespace Quellmarch.Combat;

/// <summary>A beam that a gun switches on and off.</summary>
public abstract class LaserRayBehaviour : Component
{
    public abstract void TurnOn();

    public abstract void TurnOff();
}
