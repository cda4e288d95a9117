namespace Quellmarch.Foundation;

/// <summary>Box tests on the ground plane, without depth.</summary>
public static class MathExtensionMethods
{
    /// <summary>Whether the inner box is strictly inside: one that touches the outer edge isn't contained.</summary>
    public static bool Contains(in Bounds outer, in Bounds inner)
    {
        var (outerMin, outerMax, innerMin, innerMax) = (outer.Min, outer.Max, inner.Min, inner.Max);
        return innerMin.X > outerMin.X && innerMin.Y > outerMin.Y && innerMax.X < outerMax.X && innerMax.Y < outerMax.Y;
    }

    /// <summary>Boxes that only touch count as intersecting.</summary>
    public static bool Intersects(in Bounds a, in Bounds b)
    {
        var (aMin, aMax, bMin, bMax) = (a.Min, a.Max, b.Min, b.Max);
        return aMin.X <= bMax.X && aMin.Y <= bMax.Y && aMax.X >= bMin.X && aMax.Y >= bMin.Y;
    }
}
