using System.Numerics;

namespace Quellmarch.Engine;

/// <summary>An axis-aligned box in space, given by its center and half its size.</summary>
public struct Bounds(Vector3 center, Vector3 size) : IEquatable<Bounds>
{
    // Boxes are compared by position, not by exact numbers: a smaller squared distance than this counts as none.
    private const float SameWithin = 1e-10f;

    public Vector3 Center = center;
    public Vector3 Extents = size / 2;

    public Vector3 Size { readonly get => Extents * 2; set => Extents = value / 2; }
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    public void SetMinMax(Vector3 min, Vector3 max)
    {
        Extents = (max - min) / 2;
        Center = min + Extents;
    }

    public void Encapsulate(Vector3 point) => SetMinMax(Vector3.Min(Min, point), Vector3.Max(Max, point));

    public void Encapsulate(Bounds other)
    {
        Encapsulate(other.Min);
        Encapsulate(other.Max);
    }

    public readonly bool Contains(Vector3 p)
    {
        var d = Vector3.Abs(p - Center);
        return d.X <= Extents.X && d.Y <= Extents.Y && d.Z <= Extents.Z;
    }

    /// <summary>Boxes that only touch count too.</summary>
    public readonly bool Intersects(Bounds o)
    {
        var d = Vector3.Abs(o.Center - Center);
        var reach = Extents + o.Extents;
        return d.X <= reach.X && d.Y <= reach.Y && d.Z <= reach.Z;
    }

    public static bool operator ==(Bounds a, Bounds b) =>
        Vector3.DistanceSquared(a.Center, b.Center) < SameWithin && Vector3.DistanceSquared(a.Extents, b.Extents) < SameWithin;

    public static bool operator !=(Bounds a, Bounds b) => !(a == b);

    public readonly bool Equals(Bounds other) => this == other;
    public override readonly bool Equals(object? other) => other is Bounds b && this == b;
    public override readonly int GetHashCode() => 0; // nearly equal boxes count as equal, so no finer hash would be correct
}
