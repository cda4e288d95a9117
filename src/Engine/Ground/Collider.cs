using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>An area on the battlefield that can overlap with lines, points and other areas. It pushes nothing away.</summary>
public abstract class Collider : Component
{
    private readonly List<Vector2> outline = [];
    private List<Collider>? inside;
    private Matrix3x2 matrix;
    private bool isDrawn;

    /// <summary>Another collider entered, or was already there when this one was switched on. Raised after a physics step.</summary>
    public Event<Collider> OverlapBegin { get; } = new();

    /// <summary>Another collider left or was switched off. Not raised for a destroyed one.</summary>
    public Event<Collider> OverlapEnd { get; } = new();

    /// <summary>The axis-aligned rectangle around it, in world coordinates.</summary>
    public Rect Bounds
    {
        get
        {
            Draw();
            return CurrentBounds;
        }
    }

    /// <summary>The corners in the world at the last <see cref="Draw"/>.</summary>
    internal List<Vector2> Outline => outline;
    internal Rect CurrentBounds { get; private set; }

    /// <summary>The grid cells that list this collider, and the last search that found it.</summary>
    internal GridPlace Cells;
    internal int Search;

    public bool Contains(Vector2 point) => Bounds.Contains(point) && Outlines.Contains(outline, point);

    /// <summary>Call this after code has changed the collider's size or points.</summary>
    public void Reshape() => isDrawn = false;

    internal override void WentLive() => Colliders.Add(this);

    internal override void WentDown()
    {
        Colliders.Remove(this);
        inside?.Clear();
    }

    /// <summary>Recalculates the outline if the object moved, and returns whether it did.</summary>
    internal bool Draw()
    {
        var matrix = Transform.Matrix;
        if (isDrawn && matrix == this.matrix) return false;
        (this.matrix, isDrawn) = (matrix, true);
        DrawOutline(outline);
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        for (var i = 0; i < outline.Count; i++)
        {
            var corner = outline[i] = Vector2.Transform(outline[i], matrix);
            low = Vector2.Min(low, corner);
            high = Vector2.Max(high, corner);
        }
        CurrentBounds = outline.Count > 0 ? Rect.Between(low, high) : default;
        return true;
    }

    /// <summary>Tells listeners which colliders entered and left since the last call.</summary>
    internal void ReportOverlaps(List<Collider> now)
    {
        if (OverlapBegin.Count + OverlapEnd.Count == 0) return;
        inside ??= [];
        now.Clear();
        Colliders.Overlapping(this, now);
        for (var i = inside.Count - 1; i >= 0 && i < inside.Count; i--)
        {
            var other = inside[i];
            if (now.Contains(other)) continue;
            inside.RemoveAt(i);
            if (other.Exists)
                OverlapEnd.Raise(other);
        }
        foreach (var other in now)
        {
            // A handler may have switched this collider or the other one off.
            if (!IsActiveAndEnabled || !other.IsActiveAndEnabled || inside.Contains(other)) continue;
            inside.Add(other);
            OverlapBegin.Raise(other);
        }
    }

    /// <summary>Writes the corners, in the object's own coordinates.</summary>
    private protected abstract void DrawOutline(List<Vector2> into);
}
