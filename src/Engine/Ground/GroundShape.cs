using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Ground;

/// <summary>An outline that adds ground of one kind, or removes ground. Changes take effect once the ground has applied them.</summary>
public sealed class GroundShape
{
    private const int CapsuleSides = 12;
    private const int Farthest = Triangulation.Limit / Triangulation.StepsPerUnit / 4;

    private List<Vector2> spare = [];
    private bool enabled = true;

    internal GroundShape(WalkableGround ground, int area)
    {
        Ground = ground;
        Area = area;
    }

    /// <summary>One bit of <see cref="AreaMask"/>. For an obstacle this is <see cref="AreaMask.NotWalkable"/>, which leaves only air.</summary>
    public int Area { get; }

    public bool IsObstacle => Area == AreaMask.NotWalkable;

    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            Ground.Changed(opensWays: value != IsObstacle);
        }
    }

    internal WalkableGround Ground { get; }
    internal List<Vector2> Outline { get; private set; } = [];
    internal Vector2 Low { get; private set; }
    internal Vector2 High { get; private set; }

    /// <summary>Any simple polygon, in game coordinates.</summary>
    public void SetPolygon(ReadOnlySpan<Vector2> points)
    {
        spare.Clear();
        foreach (var point in points)
            spare.Add(point);
        TakeSpare();
    }

    /// <summary>A box with this size in mesh units, rotated on the ground.</summary>
    public void SetBox(Vector2 center, Vector2 size, float degrees)
    {
        Outlines.Box(spare, center, size * GroundScale.MeshUnit, degrees, GroundScale.Slant);
        TakeSpare();
    }

    /// <summary>A circle on the ground, with its radius in mesh units. On the screen it is an ellipse.</summary>
    public void SetCapsule(Vector2 center, float radius)
    {
        Outlines.Ellipse(spare, center, radius * GroundScale.MeshUnit * GroundScale.Unflatten, CapsuleSides);
        TakeSpare();
    }

    private void TakeSpare()
    {
        if (CollectionsMarshal.AsSpan(spare).SequenceEqual(CollectionsMarshal.AsSpan(Outline))) return;
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        foreach (var point in spare)
        {
            // Also false for NaN.
            if (!(MathF.Abs(point.X) < Farthest && MathF.Abs(point.Y) < Farthest))
                throw new ArgumentException($"A shape of the ground has a corner at {point}: nothing may lie beyond {Farthest}.");
            low = Vector2.Min(low, point);
            high = Vector2.Max(high, point);
        }
        (Low, High) = (low, high);
        (Outline, spare) = (spare, Outline);
        if (enabled)
            this.Ground.Changed(opensWays: true);
    }

    /// <summary>Whether the point is inside, or so close that nothing could pass between.</summary>
    internal bool Covers(Vector2 point, float slit) =>
        point.X >= Low.X - slit && point.X <= High.X + slit && point.Y >= Low.Y - slit && point.Y <= High.Y + slit
        && (Outlines.Contains(Outline, point) || Outlines.DistanceSquared(Outline, point) <= slit * slit);
}
