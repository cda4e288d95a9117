using Quellmarch.Engine.Ground;

namespace Quellmarch.Toolbox;

/// <summary>Moves its object with an agent of the ground that avoids other agents. Lengths are in mesh units.</summary>
public sealed class NavMeshAgent2d : Component
{
    public float radius = 0.25f;

    /// <summary>The agent with the higher number gives way.</summary>
    public int obstacleAvoidancePriority = 1;
    public bool fixedObstacleAvoidance;

    /// <summary>If the agent gets stuck this close to its destination, it stops.</summary>
    public float stopMovingIfStaleDistance = 1;

    private readonly Accumulator stopMovingIfStaleDelay = new() { total = 0.1f };
    private readonly FloatMonitor remainingDistanceMonitor = new(0);
    private GroundAgent? navMeshAgent;

    public GroundAgent NavMeshAgent => navMeshAgent!;

    public Vector2 Destination
    {
        get => NavMeshAgent.Destination;
        set => SetDestination(value);
    }

    /// <summary>The speed on the ground, in mesh units per second.</summary>
    public Vector2 Velocity => NavMeshAgent.Velocity;

    public bool HasPath => NavMeshAgent.HasPath;

    /// <summary>Uses the unit of a unit's speed: game units per 1/30 s have the same value as mesh units per second.</summary>
    public float Speed { get => NavMeshAgent.Speed; set => NavMeshAgent.Speed = value; }

    public bool SetDestination(Vector2 destination)
    {
        stopMovingIfStaleDelay.Deplete();
        if (!NavMeshAgent.SetDestination(destination)) return false;
        NavMeshAgent.Resume();
        return true;
    }

    public void Stop() => NavMeshAgent.Stop();

    public void Resume()
    {
        NavMeshAgent.Resume();
        stopMovingIfStaleDelay.Deplete();
    }

    public bool IsPathCompleted() => NavMeshAgent.IsPathComplete && NavMeshAgent.RemainingDistance <= NavMeshAgent.StoppingDistance;

    public void SetObstacleAvoidancePriority(int priority)
    {
        if (!fixedObstacleAvoidance) NavMeshAgent.Priority = obstacleAvoidancePriority = priority;
    }

    protected override void OnCreate()
    {
        navMeshAgent = Object.AddComponentIfNotExist<GroundAgent>();
        navMeshAgent.Radius = radius;
        navMeshAgent.Priority = obstacleAvoidancePriority;
    }

    protected override void OnEnable() => NavMeshAgent.Enabled = true;

    protected override void OnDisable() => NavMeshAgent.Enabled = false;

    protected override void OnPhysicsStep()
    {
        if (!HasPath || NavMeshAgent.RemainingDistance > stopMovingIfStaleDistance) return;
        if (NavMeshAgent.DesiredVelocity == Vector2.Zero && Velocity == Vector2.Zero) return;
        remainingDistanceMonitor.Update(NavMeshAgent.RemainingDistance);
        if (remainingDistanceMonitor.WasChanged())
        {
            stopMovingIfStaleDelay.Deplete();
            return;
        }
        stopMovingIfStaleDelay.Increase(Time.Delta);
        if (!stopMovingIfStaleDelay.IsFull()) return;
        SetDestination(Transform.Position.ToVector2());
        Stop();
    }
}
