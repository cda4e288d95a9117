using Quellmarch.Battlefield;

namespace Quellmarch.Toolbox;

/// <summary>For units that make way for each other while they walk. Their agent does all the work.</summary>
public sealed class NavMovementNavMeshImplementation : NavMovement
{
    public NavMeshAgent2d? navMeshAgent;
    public MovementBehaviour? movement;

    private readonly FloatMonitor speedMonitor = new(-1);
    private readonly Accumulator considerIsMovingDelay = new() { total = 0.1f };
    private bool movementRequested;

    public override bool SetDestination(Vector2 destination)
    {
        movementRequested = navMeshAgent!.SetDestination(destination);
        if (movementRequested) considerIsMovingDelay.Deplete();
        return movementRequested;
    }

    /// <summary>Also true right after it was sent somewhere, before it has any speed.</summary>
    public override bool IsMoving() =>
        navMeshAgent!.Velocity != Vector2.Zero || movementRequested && (!considerIsMovingDelay.IsFull() || navMeshAgent.HasPath);

    public override bool IsDestinationReached() => navMeshAgent!.IsPathCompleted();
    public override Vector2 GetDestination() => navMeshAgent!.Destination;
    public override Vector2 GetVelocity() => navMeshAgent!.Velocity.ApplyGamePerspective();

    public override void Stop()
    {
        navMeshAgent!.Stop();
        movementRequested = false;
    }

    public override void Resume()
    {
        navMeshAgent!.Resume();
        movementRequested = true;
    }

    public override bool CheckStraightNavPath(Vector3 source, Vector3 destination, out Vector3 samplePosition) =>
        NavMesh2dUtils.CheckStraightNavPath(source, destination, out samplePosition, navMeshAgent!.NavMeshAgent.Mask);

    protected override void OnEnable()
    {
        if (navMeshAgent == null) navMeshAgent = Get<NavMeshAgent2d>();
        if (movement == null) movement = Get<MovementBehaviour>();
    }

    protected override void OnPhysicsStep()
    {
        considerIsMovingDelay.Increase(Time.Delta);
        speedMonitor.Update(movement!.GetSpeed());
        if (speedMonitor.WasChanged()) navMeshAgent!.Speed = speedMonitor.GetCurrentValue();
    }
}
