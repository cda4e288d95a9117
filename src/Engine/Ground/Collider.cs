using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>An area on the battlefield that lines, points and other areas can meet. It pushes nothing.</summary>
public abstract class Collider : Component
{
    private readonly List<Vector2> outline = [];
    private List<Collider>? inside;
    private Matrix3x2 matrix;
    private bool isDrawn;

    /// <summary>Another collider came in, or was already there when this one was switched on. Raised after a physics step.</summary>
    public Event<Collider> OverlapBegin { get; } = new();

    /// <summary>Another collider left or was switched off. A destroyed one leaves without a word.</summary>
    public Event<Collider> OverlapEnd { get; } = new();

    /// <summary>The upright rectangle around it, in world coordinates.</summary>
    public Rect Bounds
    {
        get
        {
            Draw();
            return CurrentBounds;
        }
    }

    /// <summary>World corners as of the last <see cref="Draw"/>.</summary>
    internal List<Vector2> Outline => outline;
    internal Rect CurrentBounds { get; private set; }

    /// <summary>Which cells of the grid know it, and the last search that met it.</summary>
    internal GridPlace Cells;
    internal int Search;

    public bool Contains(Vector2 point) => Bounds.Contains(point) && Outlines.Contains(outline, point);

    /// <summary>To be called after its size or points were changed by code.</summary>
    public void Reshape() => isDrawn = false;

    internal override void WentLive() => Colliders.Add(this);

    internal override void WentDown()
    {
        Colliders.Remove(this);
        inside?.Clear();
    }

    /// <summary>Works the outline out anew if the object moved, and answers whether it did.</summary>
    internal bool Draw()
    {
        var matrix = Transform.Matrix;
        if (isDrawn && matrix == this.matrix)
            return false;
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

    /// <summary>Tells the listeners who came and who left since the last time.</summary>
    internal void ReportOverlaps(List<Collider> now)
    {
        if (OverlapBegin.Count + OverlapEnd.Count == 0)
            return;
        inside ??= [];
        now.Clear();
        Colliders.Overlapping(this, now);
        for (var i = inside.Count - 1; i >= 0 && i < inside.Count; i--)
        {
            var other = inside[i];
            if (now.Contains(other))
                continue;
            inside.RemoveAt(i);
            if (other.Exists)
                OverlapEnd.Raise(other);
        }
        foreach (var other in now)
        {
            // A handler may have switched this collider or the other one off.
            if (!IsActiveAndEnabled || !other.IsActiveAndEnabled || inside.Contains(other))
                continue;
            inside.Add(other);
            OverlapBegin.Raise(other);
        }
    }

    /// <summary>Writes the corners in the object's own coordinates.</summary>
    private protected abstract void DrawOutline(List<Vector2> into);
}
