namespace Quellmarch.Toolbox;

public sealed class Vector3Monitor(Vector3 initial, float epsilon = 1) : Monitor<Vector3>(initial)
{
    protected override bool Changed(Vector3 a, Vector3 b) => Vector3.DistanceSquared(a, b) > epsilon * epsilon;
}

/// <summary>Reports every difference, no matter how small.</summary>
public sealed class BoundsMonitor(Bounds initial) : Monitor<Bounds>(initial)
{
    protected override bool Changed(Bounds a, Bounds b) => a.Center != b.Center || a.Extents != b.Extents;
}
