using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>A planned path over the ground. Its owner keeps it and can plan it again and again without allocating memory.</summary>
public sealed class GroundPath
{
    internal readonly List<Vector2> Corners = new(32);

    /// <summary>The number of corners; the first is the start. 0 when there is no path.</summary>
    public int Count => Corners.Count;

    public Vector2 this[int index] => Corners[index];

    /// <summary>Whether the target can't be reached, so that the path ends at the nearest place that can.</summary>
    public bool IsPartial { get; internal set; }

    /// <summary>The kinds of ground that the path may use.</summary>
    public int Mask { get; internal set; }

    /// <summary>The requested target; a partial path ends elsewhere.</summary>
    public Vector2 Target { get; internal set; }

    /// <summary>The last <see cref="WalkableGround.Version"/> for which the path is known to be clear.</summary>
    internal int Version { get; set; }

    /// <summary>The path's length in game units: the sum of the straight distances between its corners.</summary>
    public float Length
    {
        get
        {
            var sum = 0f;
            for (var i = 1; i < Corners.Count; i++)
                sum += Vector2.Distance(Corners[i - 1], Corners[i]);
            return sum;
        }
    }

    public void Clear()
    {
        Corners.Clear();
        IsPartial = false;
    }

    /// <summary>The distance from the place to the nearest point on the path, in game units; infinite when there is no path.</summary>
    public float GetDistance(Vector2 place)
    {
        var nearest = float.PositiveInfinity;
        for (var i = 1; i < Corners.Count; i++)
            nearest = MathF.Min(nearest, Vector2.Distance(place, Outlines.NearestOnSegment(Corners[i - 1], Corners[i], place)));
        return nearest;
    }

    /// <summary>Whether the ground has changed since the path was last known to be clear, but not since the other one was.</summary>
    public bool IsOlderThan(GroundPath other) => Version < other.Version;

    /// <summary>Makes this one path of two: the second begins where the first ends.</summary>
    public void Join(GroundPath first, GroundPath second)
    {
        Corners.Clear();
        Corners.AddRange(first.Corners);
        Corners.RemoveAt(Corners.Count - 1);
        Corners.AddRange(second.Corners);
        (IsPartial, Mask, Target, Version) = (second.IsPartial, second.Mask, second.Target, second.Version);
    }
}
