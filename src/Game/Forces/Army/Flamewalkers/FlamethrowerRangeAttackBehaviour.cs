using Quellmarch.Combat;
using Quellmarch.Engine.Content;

namespace Quellmarch.Army;

/// <summary>Sprays fire at the expected position of the target. The damage comes from the burning ground there.</summary>
[Requires(typeof(MechaFlamethrowerIgniterScript))]
public class FlamethrowerRangeAttackBehaviour : RangeAttackBehaviour
{
    /// <summary>The distance between the nozzle and the visible start of the stream.</summary>
    public int originOffsetValue = 30;

    /// <summary>How far ahead it aims at a moving target, in seconds.</summary>
    public float estimatePositionValue = 0.7f;

    /// <summary>If the target is closer than this, no stream is shown.</summary>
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

    /// <summary>The pose doesn't change during the burst.</summary>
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
