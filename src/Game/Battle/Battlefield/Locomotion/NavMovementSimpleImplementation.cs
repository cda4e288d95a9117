namespace Quellmarch.Battlefield;

/// <summary>Moves straight through everything, for units that dig or are carried. The last step can go slightly too far.</summary>
public sealed class NavMovementSimpleImplementation : NavMovement
{
    private MovementBehaviour? movement;
    private Vector2? destination;
    private Vector2 velocity;
    private Vector2? previousDestination;

    public Event<NavMovementSimpleImplementation> EventDestinationReached { get; } = new();

    public override bool SetDestination(Vector2 destination)
    {
        this.destination = destination;
        return true;
    }

    public override bool IsMoving() => destination != null;
    public override bool IsDestinationReached() => destination == null;

    /// <summary>(0, 0) if it isn't moving.</summary>
    public override Vector2 GetDestination() => destination ?? Vector2.Zero;
    public override Vector2 GetVelocity() => velocity;
    public float GetSpeed() => movement!.GetSpeed();

    public override void Stop()
    {
        previousDestination = destination ?? previousDestination;
        destination = null;
    }

    public override void Resume() => destination = previousDestination;

    public override bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition) =>
        throw new NotImplementedException("Who goes through walls has no use for the ground.");

    protected override void OnCreate() => movement = Get<MovementBehaviour>();

    protected override void OnPhysicsStep()
    {
        if (destination == null) return;
        var way = (destination.Value - Place).UndoGamePerspective();
        var step = GetSpeed() * Time.Delta * Utils.FRAMES_PER_SECOND;
        var length = way.Length();
        velocity = length > 0 ? (way * (step / length)).ApplyGamePerspective() : Vector2.Zero;
        MoveTo(Place + velocity);
        if (length > step) return;
        EventDestinationReached.Raise(this);
        Stop();
    }
}
