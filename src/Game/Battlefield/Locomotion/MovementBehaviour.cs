using Quellmarch.Combat;
using Quellmarch.Engine;
using Quellmarch.Foundation;
using Quellmarch.Settings;

namespace Quellmarch.Battlefield;

/// <inheritdoc cref="Movement"/>
public class MovementBehaviour : Component, Movement, Poolable, IConfigurationReceiver
{
    public float speed;
    /// <summary>Product of all slows and hastes.</summary>
    [NotAuthored] public float speedMultiplier = 1;

    internal readonly StatFactors speedFactors = new();

    private int moveLock;

    public virtual float Speed { get => speed; set => speed = value; }
    public virtual float SpeedMultiplier { get => speedMultiplier; set => speedMultiplier = value; }
    public virtual float GetSpeed() => speed * speedMultiplier;

    public virtual bool CanMove
    {
        get => moveLock < 1;
        set => moveLock += value ? -1 : 1;
    }

    public virtual void OnSpawned() { }

    public virtual void OnPooled()
    {
        speedMultiplier = 1;
        moveLock = 0;
    }

    public void OnConfiguration(Configuration configuration)
    {
        var block = configuration.GetConfiguration("movement", null);
        if (block != null) speed = block.GetFloat("speed");
    }
}
