namespace Quellmarch.Battlefield;

// The position and size of the body. Boxes are relative to the position.
public partial class TargetableBehaviour
{
    /// <summary>The point to aim at, relative to the position; its y is also the height above the ground.</summary>
    public Vector2 targetPoint;

    /// <summary>The body as it is drawn.</summary>
    public Bounds bounds;

    /// <summary>If a part of this box is in sight, the target is visible.</summary>
    public Bounds visionBounds = new(Vector3.Zero, new Vector3(45, 45, 0));

    /// <summary>The box that attacks have to reach; without a size it is a point.</summary>
    public Bounds attackBounds;

    private bool IsPoint => attackBounds.Extents == Vector3.Zero;

    /// <summary>Whether it is one of several parts of the same enemy, for example of a boss who has different ones in the air and on the ground.</summary>
    public bool IsPartOfSeveral => Exists(GetInParents<MultipleTargetsProvider>());

    /// <summary>The body's box at its current position.</summary>
    public static Bounds TargetableToBounds(TargetableBehaviour targetable)
    {
        var body = targetable.bounds;
        body.Center += new Vector3(targetable.GetPosition(), 0);
        return body;
    }

    /// <summary>The body together with what attacks have to reach, which is on the ground, far below a flyer's body.</summary>
    public static Bounds TargetableToSearchBounds(TargetableBehaviour targetable)
    {
        var area = targetable.bounds;
        area.Encapsulate(targetable.attackBounds);
        area.Center += new Vector3(targetable.GetPosition(), 0);
        return area;
    }

    /// <summary>The part of the same enemy that can be hit now; null if there is none, or if it has no other parts.</summary>
    [Living]
    public TargetableBehaviour? FindActivePart()
    {
        if (GetInParents<MultipleTargetsProvider>() is not { } several) return null;
        foreach (var part in several.GetMultipleTargets())
            if (part != null && part.IsActiveAndEnabled) return part;
        return null;
    }

    public Bounds GetBounds() => visionBounds;

    public Vector2 GetPosition() => Transform.Position.ToVector2();

    public Vector2 GetTargetPoint() => GetPosition() + targetPoint;

    /// <summary>The position on the ground and the height above it.</summary>
    public Vector3 GetTargetPoint3d() => new(GetPosition(), targetPoint.Y);

    /// <summary>Whether any part of the body is within a range of a point.</summary>
    public bool CollidesRange(Vector2 point, float range)
    {
        if (IsPoint) return Utils.IsInRange(GetPosition(), point, range);
        var (min, max) = PlacedAttackBounds();
        var reach = new Vector2(range, range * Utils.RANGE_MULTIPLIER);
        if (max.X < point.X - reach.X || min.X > point.X + reach.X || max.Y < point.Y - reach.Y || min.Y > point.Y + reach.Y) return false;
        return Utils.IsInRange(point, Vector2.Clamp(point, min, max), range);
    }

    /// <summary>Whether the whole body is within a range of a point.</summary>
    public bool InsideRange(Vector2 point, float range)
    {
        if (IsPoint) return Utils.IsInRange(GetPosition(), point, range);
        var (min, max) = PlacedAttackBounds();
        return Utils.IsInRange(point, new Vector2(farest(point.X, min.X, max.X), farest(point.Y, min.Y, max.Y)), range);
    }

    public Vector2 NearestPositionInBounds(Vector2 point)
    {
        if (IsPoint) return GetPosition();
        var (min, max) = PlacedAttackBounds();
        return Vector2.Clamp(point, min, max);
    }

    /// <summary>The number itself if it is between the bounds, otherwise the nearer bound.</summary>
    public static float nearest(float x, float a, float b) => x >= a && x <= b ? x : Math.Abs(x - a) < Math.Abs(x - b) ? a : b;

    /// <summary>The bound that is farther away; the first one if both are equally far.</summary>
    public static float farest(float x, float a, float b) => Math.Abs(x - a) >= Math.Abs(x - b) ? a : b;

    private (Vector2 Min, Vector2 Max) PlacedAttackBounds()
    {
        var centre = GetPosition() + attackBounds.Center.ToVector2();
        var half = attackBounds.Extents.ToVector2();
        return (centre - half, centre + half);
    }
}
