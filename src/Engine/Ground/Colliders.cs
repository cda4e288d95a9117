using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>
/// Searches the colliders of the running scene. They are where their objects were at the end of the last physics step. Masks have
/// one bit for each object layer.
/// </summary>
public static class Colliders
{
    public const int AllLayers = -1;
    public const int RaycastLayers = ~(1 << Layers.IgnoreRaycast);

    private static readonly List<Collider> all = [], fresh = [], near = [], overlaps = [], turn = [];
    private static ColliderGrid grid = new();

    /// <summary>The collider over this point; the oldest if there are several.</summary>
    public static Collider? OverlapPoint(Vector2 point, int layers = AllLayers)
    {
        Collider? found = null;
        foreach (var collider in NearTo(Rect.Between(point, point)))
        {
            if (IsOn(collider, layers) && (ReferenceEquals(found, null) || collider.InstanceId < found.InstanceId)
                && Outlines.Contains(collider.Outline, point))
                found = collider;
        }
        return found;
    }

    /// <summary>Adds all colliders over this point.</summary>
    public static void OverlapPoint(Vector2 point, List<Collider> into, int layers = AllLayers)
    {
        foreach (var collider in NearTo(Rect.Between(point, point)))
        {
            if (IsOn(collider, layers) && Outlines.Contains(collider.Outline, point))
                into.Add(collider);
        }
    }

    /// <summary>Adds all colliders that overlap the polygon.</summary>
    public static void OverlapArea(List<Vector2> outline, List<Collider> into, int layers = AllLayers)
    {
        if (outline.Count == 0) return;
        Vector2 low = outline[0], high = outline[0];
        foreach (var corner in outline)
            (low, high) = (Vector2.Min(low, corner), Vector2.Max(high, corner));
        foreach (var collider in NearTo(Rect.Between(low, high)))
        {
            if (IsOn(collider, layers) && Outlines.Overlap(outline, collider.Outline))
                into.Add(collider);
        }
    }

    /// <summary>
    /// Writes where the ray enters colliders, nearest first, until the span is full, and returns how many there are. A collider
    /// that contains the origin isn't entered, so a unit's own collider doesn't stop its ray.
    /// </summary>
    public static int RayCast(Vector2 origin, Vector2 direction, float distance, Span<ColliderHit> hits, int layers = AllLayers)
    {
        var length = direction.Length();
        return length > 0 ? Cast(origin, origin + direction * (distance / length), hits, layers) : 0;
    }

    /// <summary>The first collider that the line enters. Without a mask, the line passes through the layer "Ignore Raycast".</summary>
    public static bool LineCast(Vector2 from, Vector2 to, out ColliderHit hit, int layers = RaycastLayers)
    {
        hit = default;
        return Cast(from, to, new Span<ColliderHit>(ref hit), layers) > 0;
    }

    internal static void Overlapping(Collider collider, List<Collider> into)
    {
        foreach (var other in NearTo(collider.CurrentBounds))
        {
            if (!ReferenceEquals(other, collider) && Outlines.Overlap(collider.Outline, other.Outline))
                into.Add(other);
        }
    }

    internal static void Add(Collider collider)
    {
        all.Add(collider);
        fresh.Add(collider);
    }

    internal static void Remove(Collider collider)
    {
        all.Remove(collider);
        fresh.Remove(collider);
        grid.Remove(collider);
    }

    internal static void Follow()
    {
        fresh.Clear();
        foreach (var collider in all)
            Place(collider);
    }

    internal static void ReportOverlaps()
    {
        // Handlers may switch colliders on and off.
        turn.Clear();
        turn.AddRange(all);
        foreach (var collider in turn)
        {
            if (collider.IsActiveAndEnabled)
                collider.ReportOverlaps(overlaps);
        }
    }

    internal static void Reset()
    {
        all.Clear();
        fresh.Clear();
        grid = new ColliderGrid();
    }

    private static int Cast(Vector2 from, Vector2 to, Span<ColliderHit> hits, int layers)
    {
        var count = 0;
        var length = Vector2.Distance(from, to);
        foreach (var collider in NearTo(Rect.Between(from, to)))
        {
            if (!IsOn(collider, layers) || !Outlines.Enters(collider.Outline, from, to, out var part)) continue;
            var hit = new ColliderHit(collider, Vector2.Lerp(from, to, part), part * length);
            var at = count;
            while (at > 0 && hits[at - 1].Distance > hit.Distance)
                at--;
            if (at == hits.Length) continue;
            if (count < hits.Length)
                count++;
            hits[at..(count - 1)].CopyTo(hits[(at + 1)..]);
            hits[at] = hit;
        }
        return count;
    }

    /// <summary>A shared list, valid until the next search.</summary>
    private static List<Collider> NearTo(in Rect area)
    {
        // The code that creates an object only moves it into place afterward.
        foreach (var collider in fresh)
            Place(collider);
        near.Clear();
        grid.Collect(area, all, near);
        return near;
    }

    private static void Place(Collider collider)
    {
        if (collider.Draw() || !collider.Cells.IsListed)
            grid.Put(collider);
    }

    private static bool IsOn(Collider collider, int layers) => (layers & 1 << collider.Object.Layer) != 0;
}
