using Quellmarch.Battlefield;

namespace Quellmarch.Structures;

/// <summary>The path along which the end of a beam moves while it burns its target.</summary>
public sealed class BeamTracer
{
    /// <summary>How far it aims ahead of a moving target, in seconds.</summary>
    public float traceEstimationDeltaTime = 0.5f;

    /// <summary>To each side of the target.</summary>
    public float traceMaxLength = 30;

    public bool useEstimatedPosition = true;

    private const float Moved = 1;

    private readonly Vector2[] rayTracePoints = new Vector2[2];

    public BeamTracer() { }

    public BeamTracer(BeamTracer other) =>
        (traceEstimationDeltaTime, traceMaxLength, useEstimatedPosition) = (other.traceEstimationDeltaTime, other.traceMaxLength, other.useEstimatedPosition);

    public Vector2 Middle => (rayTracePoints[0] + rayTracePoints[1]) / 2;

    /// <summary>The first and the last point.</summary>
    public ReadOnlySpan<Vector2> GetRayTracePoints() => rayTracePoints;

    /// <summary>The part goes from 0 to 1.</summary>
    public Vector2 GetPoint(float part) => Vector2.Lerp(rayTracePoints[0], rayTracePoints[1], Math.Clamp(part, 0, 1));

    /// <summary>
    /// For a moving target, the beam approaches from ahead and passes over it. For others, it sweeps across the line of fire,
    /// starting at the side given by the direction: −1 or 1.
    /// </summary>
    public void RecalculateTrace(Vector2 origin, AttackTarget target, float traceDirection)
    {
        var place = target.GetTargetPosition().ToVector2();
        var ahead = useEstimatedPosition ? target.GetTargetEstimatedPosition(traceEstimationDeltaTime).ToVector2() : place;
        if (Vector2.DistanceSquared(ahead, place) > Moved)
            (rayTracePoints[0], rayTracePoints[1]) = (ahead, place + Vector2.Normalize(place - ahead) * traceMaxLength);
        else Sweep(origin, place, traceDirection * 90);
    }

    /// <summary>The angle between the path and the line of fire is in degrees. With clip, the path ends at the edge of the ground.</summary>
    public void RecalculateTraceWithAngle(Vector2 origin, AttackTarget target, float traceDirection, float angle, bool clip)
    {
        var place = target.GetTargetPosition().ToVector2();
        Sweep(origin, place, traceDirection * angle);
        if (!clip) return;
        for (var i = 0; i < rayTracePoints.Length; i++)
        {
            NavMesh2dUtils.CheckStraightNavPath(place.ToVector3(), rayTracePoints[i].ToVector3(), out var end, NavMeshAreaMasks.Walkable);
            rayTracePoints[i] = end.ToVector2();
        }
    }

    private void Sweep(Vector2 origin, Vector2 place, float angle)
    {
        var side = new Vector2(traceMaxLength, 0).Rotate((place - origin).CCPToAngle() + float.DegreesToRadians(angle));
        (rayTracePoints[0], rayTracePoints[1]) = (place + side, place - side);
    }
}
