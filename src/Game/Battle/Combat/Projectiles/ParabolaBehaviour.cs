using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Flies in an arc that takes a given time, for shells, grenades and bombs.</summary>
public class ParabolaBehaviour : ProjectileBaseScript
{
    public const float BULLET_PARABOLA_DEFAULT_T1 = 0.73f;
    public const float BULLET_PARABOLA_DEFAULT_G = -900;

    private const float ShortestFlight = 0.01f;

    /// <summary>The visible child, which is moved up by the height.</summary>
    public Transform? projectile;

    /// <summary>The point on the arc where the flight begins, in seconds.</summary>
    public float t0;

    /// <summary>Seconds between launch and landing; launchers set this for each shot.</summary>
    [NotAuthored, PerUse] public float t1 = BULLET_PARABOLA_DEFAULT_T1;

    /// <summary>In world units per s²; launchers set this for each shot.</summary>
    [NotAuthored, PerUse] public float g = BULLET_PARABOLA_DEFAULT_G;

    [NameOf("sound")] public string soundName = "";

    /// <summary>Longer shots take more time, regardless of the launcher's value.</summary>
    public bool timeDependsOnDistance;
    public ParabolaTimeConfiguration timeDistanceConfiguration = new();

    /// <summary>The flight starts this many seconds ahead.</summary>
    [PerUse] public float startDt;

    private IAudiable sound = null!;
    private Vector3 origin, destination, internalSpeed;
    private float t;
    private bool destinationReached = true;

    /// <summary>The point of impact.</summary>
    public Vector3 Destination => destination;

    public override Vector3 GetOrigin() => origin;

    /// <summary>The current position on the arc, in seconds.</summary>
    public float GetT() => t;

    /// <summary>The duration of the next flight in seconds.</summary>
    public float GetTime1()
    {
        if (!timeDependsOnDistance) return t1;
        var (range, time) = (timeDistanceConfiguration.range, timeDistanceConfiguration.time);
        var distance = MathF.Sqrt(Utils.DistancePerspectiveSqr(origin.ToVector2(), destination.ToVector2()));
        // An interval without any width would cause a division by 0.
        return distance <= range.a ? time.a : distance >= range.b ? time.b : time.Lerp(range.GetFactor(distance));
    }

    public float CalculateNextHeight() => origin.Z + internalSpeed.Z * t + g * t * t / 2;

    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget)
    {
        (this.origin, this.destination) = (origin, destination);
        AttackTarget.CopyFromAttackTarget(attackTarget);
        t1 = GetTime1();
        if (Math.Abs(t1 - t0) < ShortestFlight) t1 = t0 + ShortestFlight;
        var way = (destination - origin).ToVector2() / (t1 - t0);
        internalSpeed = new Vector3(way, (destination.Z - origin.Z - g * t1 * t1 / 2) / t1);
        t = t0;
        destinationReached = false;

        var height = CalculateNextHeight();
        Transform.Place(origin);
        Raise(height);
        projectileBehaviour!.CurrentPosition = new Vector2(origin.X, origin.Y + height);
        projectileBehaviour.CurrentHeight = height;
        projectileBehaviour.CurrentDirection = new Vector2(way.X, way.Y + internalSpeed.Z * Utils.RANGE_MULTIPLIER);

        sound.Play(Transform);
        OnFired();
        if (startDt > 0) Advance(startDt);
    }

    /// <summary>Drops from a point in the air, after a level flight to that point. The speed is in world units per 1/30 s.</summary>
    public void Fall(Vector3 origin, Vector3 destination, float speed, AttackTarget attackTarget)
    {
        // Uses the second half of an arc whose highest point is there.
        var ground = origin with { Z = 0 };
        var start = ground + (ground - destination);
        var time = Vector3.Distance(destination, start) / (Utils.FRAMES_PER_SECOND * speed);
        startDt = time / 2;
        t1 = time;
        g = -2 * origin.Z / (startDt * startDt);
        Fire(start, destination, attackTarget);
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
    }

    protected override void OnPhysicsStep()
    {
        if (destinationReached) return;
        AttackTarget.Update();
        Advance(Time.Delta);
    }

    protected override void OnDestroy() => ClearEvents();

    private void Advance(float dt)
    {
        t = Math.Min(t + dt, t1);
        destinationReached = t == t1;
        // Sets the exact end position, because adding up the steps causes rounding errors.
        var place = destinationReached ? destination.ToVector2() : Transform.Position.ToVector2() + internalSpeed.ToVector2() * dt;
        var height = destinationReached ? destination.Z : CalculateNextHeight();
        Transform.Position = new Vector3(place, 0);
        Raise(height);
        projectileBehaviour!.SetCurrentPosition3d(new Vector3(place, height));
        projectileBehaviour.CurrentDirection = projectileBehaviour.CurrentPosition - projectileBehaviour.PreviousPosition;
        if (destinationReached) OnDestinationReached(AttackTarget.GetTarget());
    }

    private void Raise(float height)
    {
        if (projectile != null) projectile.LocalPosition = projectile.LocalPosition with { Y = height };
    }
}
