using Quellmarch.Effects;
using Quellmarch.Units;

namespace Quellmarch.Bosses;

/// <summary>Flies a minion of the Peripherals' boss to its destination.</summary>
public sealed class EnemyPeripheralBossMinionMovement : ActionBehaviour, Poolable
{
    private const float Push = 100;

    /// <summary>Its maximum speed and force come from content.</summary>
    public Particle3d particle = new();

    /// <summary>Raised by the height at which it flies.</summary>
    public Transform modelTransform = null!;

    /// <summary>The initial speed of the next flight, in world units per second.</summary>
    [NotAuthored] public float initialSpeed;

    private Vector3 destination, modelOriginalPosition;
    private Action<EnemyPeripheralBossMinionMovement>? onActionCompleted;
    private bool isMoving;

    public bool IsMoving => isMoving;

    /// <summary>Calls back on arrival, but not if the flight is interrupted.</summary>
    public void MoveTo(Vector3 destination, Action<EnemyPeripheralBossMinionMovement>? onActionCompleted)
    {
        (this.destination, this.onActionCompleted) = (destination, onActionCompleted);
        isMoving = true;
        particle.position = GetPosition3d();
        particle.velocity = (destination - particle.position).Normalized() * initialSpeed;
    }

    public Vector3 GetPosition3d() => new(Transform.Position.ToVector2(), modelTransform.LocalPosition.Y);

    public override string GetActionPriorityKey() => ActionsPriorities.PRIORITY_KEY_SPECIAL_ATTACK_1;

    public override bool Run()
    {
        if (!isMoving) return false;
        particle.force += (destination - GetPosition3d()).Normalized() * Push;
        particle.Tick(Time.Delta);
        var step = particle.velocity * Time.Delta;
        var arrived = Vector3.DistanceSquared(particle.position, destination) < step.LengthSquared();
        if (arrived) particle.position = destination;
        Transform.Position = particle.position with { Z = 0 };
        modelTransform.LocalPosition = new Vector3(0, particle.position.Z, 0);
        if (!arrived) return true;
        StopRunning();
        onActionCompleted?.Invoke(this);
        return isMoving;
    }

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        isMoving = false;
        particle.velocity = Vector3.Zero;
    }

    public void OnPooled()
    {
        OnStopRunning();
        particle.force = Vector3.Zero;
        modelTransform.LocalPosition = modelOriginalPosition;
        onActionCompleted = null;
    }

    protected override void OnCreate() => modelOriginalPosition = modelTransform.LocalPosition;
}
