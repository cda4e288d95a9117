using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Foundation;

namespace Quellmarch.Heroes;

/// <summary>Moves something straight to a place, faster and faster. Whoever keeps it calls it in each step.</summary>
public class LinearMovement
{
    public float speed;
    public float acceleration;

    private Vector2 destination;
    private Transform? transform;

    public bool DestinationReached { get; private set; }

    /// <summary>Once, when it is there.</summary>
    public Event<LinearMovement> DestinationReachedFunc { get; } = new();

    public void Start(Vector2 destination, float speed, Transform transform, float acceleration, Action<LinearMovement>? destinationReachedFunc)
    {
        (this.speed, this.transform, this.acceleration) = (speed, transform, acceleration);
        SetDestination(destination);
        if (destinationReachedFunc != null) DestinationReachedFunc.Add(destinationReachedFunc);
    }

    public void SetDestination(Vector2 destination) => (this.destination, DestinationReached) = (destination, false);

    /// <summary>Whether it is there.</summary>
    public bool Update(float deltaTime)
    {
        if (DestinationReached || transform == null) return true;
        speed += acceleration * deltaTime;
        var (way, step) = (destination - transform.Position.ToVector2(), speed * deltaTime);
        if (way.Length() > step)
        {
            transform.Position += (Vector2.Normalize(way) * step).ToVector3();
            return false;
        }
        transform.Position = destination.ToVector3();
        DestinationReached = true;
        DestinationReachedFunc.Raise(this);
        return true;
    }

    public void Destroy() => DestinationReachedFunc.Clear();
}
