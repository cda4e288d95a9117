using System.Numerics;
using Quellmarch.Combat;
using Quellmarch.Engine.Content;
using Quellmarch.Foundation;

namespace Quellmarch.Army;

/// <summary>Sprays fire to where the target will be. What strikes and burns is the ground that it lights there.</summary>
[Requires(typeof(MechaFlamethrowerIgniterScript))]
public class FlamethrowerRangeAttackBehaviour : RangeAttackBehaviour
{
    /// <summary>From the nozzle to where the stream is seen first.</summary>
    public int originOffsetValue = 30;

    /// <summary>Seconds by which it aims ahead of a walking target.</summary>
    public float estimatePositionValue = 0.7f;

    /// <summary>At whoever is this near, no stream is seen.</summary>
    public float minVisibleRange = 50;

    private MechaFlamethrowerIgniterScript igniter = null!;
    private RangeAttackOffsetScript? attackOffset;

    public override void OnStopRunning()
    {
        base.OnStopRunning();
        igniter.ShutDown();
        remainingBullets = 0;
        damageCooldown.Reset();
        fireTimeCooldown.Reset();
        firePerformed = false;
    }

    public override bool Fire()
    {
        fireCount++;
        var aim = GetEstimatedTargetPosition();
        var destination = aim.ToVector3();
        var nozzle = GetIgniterPosition(destination);
        var way = destination - nozzle;
        var origin = nozzle + way.Normalized() * originOffsetValue;
        var isNear = minVisibleRange > 0 && Utils.IsInRange(GetPosition(), aim, minVisibleRange);
        igniter.SetVisible(!isNear && Vector3.DistanceSquared(origin, nozzle) <= way.LengthSquared());
        igniter.StartFire(origin, destination);
        CheckFlipIgniterPosition(origin);
        return true;
    }

    /// <summary>The point on the ground and the height above it.</summary>
    public virtual Vector3 GetIgniterPosition(Vector3 destination)
    {
        var position = GetPosition().ToVector3();
        return attackOffset == null ? position : attackOffset.OffsetInDirection(position, destination);
    }

    public virtual void CheckFlipIgniterPosition(Vector3 igniterPosition)
    {
        if (animationDelegate != null) animationDelegate.FlipX(igniterPosition.X < GetPosition().X);
    }

    public Vector2 GetEstimatedTargetPosition() => attackTarget.GetTargetEstimatedPosition(estimatePositionValue).ToVector2();

    /// <summary>While it burns, it keeps its pose.</summary>
    protected override void UpdateAnimation()
    {
        if (!firePerformed) base.UpdateAnimation();
    }

    protected override void OnCreate()
    {
        igniter = Get<MechaFlamethrowerIgniterScript>()!;
        attackOffset = Get<RangeAttackOffsetScript>();
        base.OnCreate();
    }
}
