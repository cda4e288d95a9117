using System.Numerics;
using Quellmarch.Battlefield;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Flies in an arc that takes a given time: shells, grenades, bombs.</summary>
public class ParabolaBehaviour : ProjectileBaseScript
{
    public const float BULLET_PARABOLA_DEFAULT_T1 = 0.73f;
    public const float BULLET_PARABOLA_DEFAULT_G = -900;

    private const float ShortestFlight = 0.01f;

    /// <summary>The child that is seen; it is raised by the height.</summary>
    public Transform? projectile;

    /// <summary>When on the arc the flight begins, in seconds.</summary>
    public float t0;

    /// <summary>Seconds from launch to landing; launchers set it for each shot.</summary>
    [NotAuthored, PerUse] public float t1 = BULLET_PARABOLA_DEFAULT_T1;

    /// <summary>World units per s²; launchers set it for each shot.</summary>
    [NotAuthored, PerUse] public float g = BULLET_PARABOLA_DEFAULT_G;

    [NameOf("sound")] public string soundName = "";

    /// <summary>Far shots take longer, whatever the launcher says.</summary>
    public bool timeDependsOnDistance;
    public ParabolaTimeConfiguration timeDistanceConfiguration = new();

    /// <summary>Seconds by which the flight is ahead when it is fired.</summary>
    [PerUse] public float startDt;

    private IAudiable sound = null!;
    private Vector3 origin, destination, internalSpeed;
    private float t;
    private bool destinationReached = true;

    /// <summary>Where it lands.</summary>
    public Vector3 Destination => destination;

    public override Vector3 GetOrigin() => origin;

    /// <summary>Where on the arc it is, in seconds.</summary>
    public float GetT() => t;

    /// <summary>Seconds that the next flight takes.</summary>
    public float GetTime1()
    {
        if (!timeDependsOnDistance) return t1;
        var (range, time) = (timeDistanceConfiguration.range, timeDistanceConfiguration.time);
        var distance = MathF.Sqrt(Utils.DistancePerspectiveSqr(origin.ToVector2(), destination.ToVector2()));
        // Without a width the range has no factor.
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

    /// <summary>Drops off a point in the air, having moved level until there. The speed is in world units per 1/30 s.</summary>
    public void Fall(Vector3 origin, Vector3 destination, float speed, AttackTarget attackTarget)
    {
        // The second half of an arc whose top is that point.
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
        // The sum of the steps misses the end by rounding.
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
