using Quellmarch.Combat;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <inheritdoc cref="Movement"/>
public partial class MovementBehaviour : Component, Movement, Poolable
{
    [Setting("movement?.speed")] public float speed;
    /// <summary>The product of all factors that slow or speed up the unit.</summary>
    [NotAuthored] public float speedMultiplier = 1;

    /// <summary>A speed limit for units that walk in a group.</summary>
    [NotAuthored] public float pace = float.PositiveInfinity;

    /// <summary>The share of its speed that a unit has reached. Less than 1 while it sets off or slows down.</summary>
    [NotAuthored] public float momentum = 1;

    internal readonly StatFactors speedFactors = new();

    private int moveLock;

    public virtual float Speed { get => speed; set => speed = value; }
    public virtual float SpeedMultiplier { get => speedMultiplier; set => speedMultiplier = value; }
    public float TopSpeed => speed * speedMultiplier;
    public virtual float GetSpeed() => Math.Min(TopSpeed * momentum, pace);

    public virtual bool CanMove
    {
        get => moveLock < 1;
        set => moveLock += value ? -1 : 1;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        speedMultiplier = momentum = 1;
        pace = float.PositiveInfinity;
        moveLock = 0;
    }
}
