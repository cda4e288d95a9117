using Quellmarch.Presentation;

namespace Quellmarch.Combat;

// The start and the destination of a projectile.
public partial class RangeAttackBehaviourWithReloadAndProjectile
{
    protected virtual Vector3 GetOrigin() => Transform.Position with { Z = 0 };

    protected virtual Vector3 GetDestination() => attackTarget.GetGroundTargetPosition();

    protected virtual Vector2 SetFlip(Vector2 offset) => sprite != null && sprite.FlipX ? offset with { X = -offset.X } : offset;

    /// <summary>
    /// Uses the unit's own muzzle position, then that of the projectile type, then the one drawn on the current clip. If there is
    /// none of them, the given offset is used.
    /// </summary>
    protected virtual Vector3 ApplyRangeAttackOffset(Vector3 origin, Vector3 destination, Vector3 projectileOffset)
    {
        var script = rangeAttackOffset != null ? rangeAttackOffset : projectileTemplateRangeAttackOffset;
        if (script == null && animationDelegate != null && animationDelegate.GetCurrentAnimationMetadata() is { } drawn)
        {
            var muzzle = drawn.GetOffset(AnimationsMetadataProvider.OFFSET_ATTACK, 0);
            return origin + (origin.X > destination.X ? muzzle with { X = -muzzle.X } : muzzle);
        }
        var start = script != null ? script.OffsetInDirection(origin, destination) : OffsetInDirection(origin, destination);
        return new Vector3(start.X + projectileOffset.X, start.Y, projectileOffset.Y);
    }

    private Vector3 OffsetInDirection(Vector3 origin, Vector3 destination)
    {
        if (offsetInDirection.maxRange <= 0) return origin;
        var way = (destination - origin).ToVector2();
        var distance = way.Length();
        if (distance == 0) return origin;
        var advance = Math.Min(offsetInDirection.Random(), distance);
        return origin + new Vector3((way * (advance / distance)).ApplyGamePerspective(), 0);
    }

    private float GetFlightTime(Vector3 origin) => useDistanceToTargetForT1
        ? t1 * Math.Max(Vector3.Distance(GetDestination(), origin) / GetRange().maxRange, 0.01f)
        : t1;

    private Vector3 AimArc(float flightTime, bool atGround)
    {
        var scatter = Rng.InUnitSphere() * randomDestinationOffset;
        var place = HasTarget() && useEstimatedPosition ? attackTarget.GetTargetEstimatedPosition(flightTime) : attackTarget.GetTargetPosition();
        var height = HasTarget() ? place.Z : 0;
        return new Vector3(place.X + scatter.X, place.Y + scatter.Y, atGround ? 0 : height + scatter.Z);
    }

    private Vector3 AimStraight() => targetGround ? GetDestination() : attackTarget.GetTargetPosition();
}
