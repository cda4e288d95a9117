namespace Quellmarch.Toolbox;

/// <summary>Moves an object straight to a place, optionally with acceleration.</summary>
public sealed class LinearMovement
{
    private Vector2 destination;
    private float speed, acceleration;
    private Transform? transform;
    private Action<LinearMovement>? destinationReachedFunc;

    public bool DestinationReached { get; private set; }

    public void Start(Vector2 destination, float speed, Transform transform, float acceleration, Action<LinearMovement>? destinationReachedFunc)
    {
        (this.destination, this.speed, this.transform, this.acceleration) = (destination, speed, transform, acceleration);
        this.destinationReachedFunc = destinationReachedFunc;
        DestinationReached = false;
    }

    public void SetDestination(Vector2 destination) => this.destination = destination;

    /// <summary>Returns whether the object has arrived.</summary>
    public bool Update(float deltaTime)
    {
        if (DestinationReached || transform == null) return DestinationReached;
        speed += acceleration * deltaTime;
        var place = transform.Position;
        var way = destination - place.ToVector2();
        var step = speed * deltaTime;
        if (way.Length() > step)
        {
            transform.Position = place + (Vector2.Normalize(way) * step).ToVector3();
            return false;
        }
        transform.Position = destination.ToVector3();
        DestinationReached = true;
        destinationReachedFunc?.Invoke(this);
        return true;
    }

    public void Destroy() => destinationReachedFunc = null;
}
