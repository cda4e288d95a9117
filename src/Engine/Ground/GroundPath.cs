using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>A planned way over the ground. Its owner keeps it and has it planned again and again without allocations.</summary>
public sealed class GroundPath
{
    internal readonly List<Vector2> Corners = new(32);

    /// <summary>The number of corners; the first is the start. 0 when there is no way.</summary>
    public int Count => Corners.Count;

    public Vector2 this[int index] => Corners[index];

    /// <summary>Whether the target can't be reached, and the path ends at the nearest place that can.</summary>
    public bool IsPartial { get; internal set; }

    /// <summary>The kinds of ground it was planned over.</summary>
    public int Mask { get; internal set; }

    /// <summary>What was asked for; a partial path ends elsewhere.</summary>
    public Vector2 Target { get; internal set; }

    /// <summary>The <see cref="WalkableGround.Version"/> for which it is known to be clear.</summary>
    internal int Version { get; set; }

    /// <summary>The way on the ground in game units: the sum of the plain distances between its corners.</summary>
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
}
