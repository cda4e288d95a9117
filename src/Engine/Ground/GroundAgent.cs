using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// Walks its object to a destination and steers around other agents. Speeds and distances are in mesh units. Velocities are
/// measured on the ground, where a move up the screen isn't shortened.
/// </summary>
public sealed class GroundAgent : Component
{
    /// <summary>Two agents closer than this, in mesh units, make way for each other.</summary>
    private const float MakeWayDistance = 0.75f;

    private static readonly Vector2 gameToMesh = GroundScale.Flatten / GroundScale.MeshUnit;
    private static readonly Vector2 meshToGame = GroundScale.Unflatten * GroundScale.MeshUnit;
    private static readonly List<GroundAgent> all = [];

    private readonly GroundPath path = new();
    private int next;

    /// <summary>Mesh units per second.</summary>
    public float Speed = 3.5f;
    public float Radius = 0.25f;
    /// <summary>Agents with a higher number make way for those with a lower one.</summary>
    public int Priority = 50;
    /// <summary>The distance at which the agent counts as having arrived.</summary>
    public float StoppingDistance;
    public int Mask = AreaMask.Walkable;
    /// <summary>Off when something else moves the object and sets <see cref="NextPosition"/>.</summary>
    public bool MovesObject = true;

    /// <summary>Where the agent is, in game coordinates.</summary>
    [NotAuthored] public Vector2 NextPosition;

    public Vector2 Destination => path.Count > 0 ? path[path.Count - 1] : NextPosition;

    public bool HasPath => next < path.Count;

    /// <summary>Whether the path leads all the way to the requested destination.</summary>
    public bool IsPathComplete => path.Count > 0 && !path.IsPartial;

    public bool IsStopped { get; private set; }

    /// <summary>The velocity that it would have without other agents around.</summary>
    public Vector2 DesiredVelocity { get; private set; }

    public Vector2 Velocity { get; private set; }

    public float RemainingDistance
    {
        get
        {
            var sum = 0f;
            var from = NextPosition;
            for (var i = next; i < path.Count; i++)
            {
                sum += ((path[i] - from) * gameToMesh).Length();
                from = path[i];
            }
            return sum;
        }
    }

    /// <summary>Plans a path and returns whether there is one. A stopped agent stays stopped.</summary>
    public bool SetDestination(Vector2 destination)
    {
        if (MovesObject)
            TakePlace(); // pooled objects are moved into place after they were switched on
        next = 0;
        return SceneGround.Current.FindPath(NextPosition, destination, Mask, path);
    }

    public void Stop()
    {
        IsStopped = true;
        DesiredVelocity = Velocity = Vector2.Zero;
    }

    public void Resume() => IsStopped = false;

    internal override void WentLive()
    {
        all.Add(this);
        TakePlace();
    }

    internal override void WentDown()
    {
        all.Remove(this);
        path.Clear();
        DesiredVelocity = Velocity = Vector2.Zero;
    }

    protected override void OnPhysicsStep()
    {
        if (MovesObject)
            TakePlace();
        DesiredVelocity = Velocity = Vector2.Zero;
        if (IsStopped || !HasPath || Speed <= 0) return;
        var ground = SceneGround.Current;
        if (ground.ShouldRenew(path, NextPosition, next) && !SetDestination(path.Target)) return;
        Walk(ground, Speed * Time.Delta);
    }

    private void TakePlace()
    {
        var position = Transform.Position;
        NextPosition = new Vector2(position.X, position.Y);
    }

    private void Walk(WalkableGround ground, float step)
    {
        var start = NextPosition;
        var way = (path[next] - NextPosition) * gameToMesh;
        while (way.Length() <= MathF.Max(step, next == path.Count - 1 ? StoppingDistance : 0))
        {
            // Walks through the corner itself: a short cut would lead into the obstacle that the corner belongs to.
            if (way.Length() <= step)
                MoveTo(path[next]);
            if (++next == path.Count) return;
            step = MathF.Max(0, step - way.Length());
            way = (path[next] - NextPosition) * gameToMesh;
        }
        DesiredVelocity = Vector2.Normalize(way) * Speed;
        if (!MovesObject) return;
        var velocity = MakeWay(DesiredVelocity);
        // An agent that would be pushed into a wall goes straight on instead. It plans a new
        // path if a push has put a corner in that way too.
        if (IsBlocked(ground, velocity * step / Speed, out var end) && IsBlocked(ground, DesiredVelocity * step / Speed, out end))
            SetDestination(path.Target);
        MoveTo(end);
        Velocity = (end - start) * gameToMesh / Time.Delta;
    }

    private bool IsBlocked(WalkableGround ground, Vector2 way, out Vector2 end) =>
        ground.RayCast(NextPosition, NextPosition + way * meshToGame, Mask, out end);

    /// <summary>Turns the velocity away from agents in the way, always to the right, so that two agents that meet pass each other.</summary>
    private Vector2 MakeWay(Vector2 velocity)
    {
        var push = Vector2.Zero;
        foreach (var other in all)
        {
            if (ReferenceEquals(other, this) || (other.HasPath && !other.IsStopped && other.Priority > Priority)) continue;
            var away = (NextPosition - other.NextPosition) * gameToMesh;
            var distance = away.Length();
            var gap = distance - Radius - other.Radius;
            if (gap >= MakeWayDistance || distance == 0 || Vector2.Dot(away, velocity) >= 0) continue;
            away /= distance;
            push += (away + new Vector2(-away.Y, away.X)) * (1 - MathF.Max(gap, 0) / MakeWayDistance);
        }
        if (push == Vector2.Zero) return velocity;
        velocity += push * Speed;
        var speed = velocity.Length();
        return speed > Speed ? velocity * (Speed / speed) : velocity;
    }

    private void MoveTo(Vector2 place)
    {
        if (!MovesObject) return;
        NextPosition = place;
        Transform.Position = new Vector3(place, Transform.Position.Z);
    }
}
