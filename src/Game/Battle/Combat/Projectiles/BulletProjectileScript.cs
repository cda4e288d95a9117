using Quellmarch.Battlefield;
using Quellmarch.Engine.Content;
using Quellmarch.Presentation;

namespace Quellmarch.Combat;

/// <summary>Flies straight at a constant speed to the target's position at the time of the shot.</summary>
public class BulletProjectileScript : ProjectileBaseScript
{
    /// <summary>The visible child, which is moved up by the height.</summary>
    public Transform? projectile;

    /// <summary>World units per second.</summary>
    public float bulletSpeed;

    /// <summary>A random value for each shot that is added to the speed.</summary>
    public readonly Range randomSpeed = new();

    /// <summary>The distance between the origin and the start of the shot.</summary>
    public float startOffset;

    [NameOf("sound")] public string soundName = "";

    private readonly Accumulator startDelay = new();
    private IAudiable sound = null!;
    private NamedAnimationPlayer? animationPlayer;
    private Vector3 origin, destination, currentPosition, speed;
    private float realSpeed;
    private bool destinationReached = true, destinationReachedCalled = true;

    public override Vector3 GetOrigin() => origin;

    /// <summary>The delay is in seconds. The extra offset is a distance by which the shot starts ahead of its origin.</summary>
    public virtual void Fire(Vector3 origin, Vector3 destination, AttackTarget attackTarget, float delayToStart, float extraStartOffset)
    {
        (this.origin, this.destination, currentPosition) = (origin, destination, origin);
        AttackTarget.CopyFromAttackTarget(attackTarget);
        realSpeed = bulletSpeed + randomSpeed.Random();
        var way = destination - origin;
        speed = way.Normalized() * realSpeed;
        destinationReached = destinationReachedCalled = false;

        Transform.Place(origin with { Z = 0 });
        sound.Play(Transform);
        projectileBehaviour!.SetCurrentPosition3d(origin);
        projectileBehaviour.CurrentDirection = way.ProjectFrom3d();
        OnFired();

        var headStart = (startOffset + extraStartOffset) / realSpeed;
        if (headStart > 0) Advance(headStart);
        else Raise();
        if (destinationReached) Arrive(attackTarget);

        if (animationPlayer != null) animationPlayer.PlayAnimation();
        startDelay.total = delayToStart;
        startDelay.Reset();
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        sound = new AudioHandlerSoundGroup(soundName);
        animationPlayer = GetInChildren<NamedAnimationPlayer>();
    }

    protected override void OnPhysicsStep()
    {
        if (destinationReached)
        {
            // This happens one step later, so that the shot is visible at the point of impact.
            if (!destinationReachedCalled) Arrive(AttackTarget);
            return;
        }
        startDelay.Increase(Time.Delta);
        if (!startDelay.IsFull()) return;
        AttackTarget.Update();
        Advance(Time.Delta);
    }

    protected override void OnDestroy() => ClearEvents();

    private void Arrive(AttackTarget target)
    {
        destinationReachedCalled = true;
        OnDestinationReached(target.GetTarget());
    }

    private void Advance(float dt)
    {
        var next = currentPosition + speed * dt;
        if (Vector2.Distance(next.ToVector2(), destination.ToVector2()) < realSpeed * dt)
        {
            next = destination;
            destinationReached = true;
        }
        currentPosition = next;
        Transform.LocalPosition = Transform.LocalPosition.SetFromVector2(next.ToVector2());
        projectileBehaviour!.SetCurrentPosition3d(next);
        projectileBehaviour.CurrentDirection = projectileBehaviour.CurrentPosition - projectileBehaviour.PreviousPosition;
        Raise();
    }

    private void Raise()
    {
        if (projectile != null) projectile.LocalPosition = projectile.LocalPosition with { Y = currentPosition.Z };
    }
}
