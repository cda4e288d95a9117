using System.Numerics;

namespace Quellmarch.Engine.Ground;

/// <summary>An area on the battlefield that lines, points and other areas can meet. It pushes nothing.</summary>
public abstract class Collider : Component
{
    private readonly List<Vector2> _outline = [];
    private List<Collider>? _inside;
    private Matrix3x2 _matrix;
    private bool _isDrawn;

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
    internal List<Vector2> Outline => _outline;
    internal Rect CurrentBounds { get; private set; }

    /// <summary>Which cells of the grid know it, and the last search that met it.</summary>
    internal GridPlace Cells;
    internal int Search;

    public bool Contains(Vector2 point) => Bounds.Contains(point) && Outlines.Contains(_outline, point);

    /// <summary>To be called after its size or points were changed by code.</summary>
    public void Reshape() => _isDrawn = false;

    internal override void WentLive() => Colliders.Add(this);

    internal override void WentDown()
    {
        Colliders.Remove(this);
        _inside?.Clear();
    }

    /// <summary>Works the outline out anew if the object moved, and answers whether it did.</summary>
    internal bool Draw()
    {
        var matrix = Transform.Matrix;
        if (_isDrawn && matrix == _matrix)
            return false;
        (_matrix, _isDrawn) = (matrix, true);
        DrawOutline(_outline);
        Vector2 low = new(float.PositiveInfinity), high = new(float.NegativeInfinity);
        for (var i = 0; i < _outline.Count; i++)
        {
            var corner = _outline[i] = Vector2.Transform(_outline[i], matrix);
            low = Vector2.Min(low, corner);
            high = Vector2.Max(high, corner);
        }
        CurrentBounds = _outline.Count > 0 ? Rect.Between(low, high) : default;
        return true;
    }

    /// <summary>Tells the listeners who came and who left since the last time.</summary>
    internal void ReportOverlaps(List<Collider> now)
    {
        if (OverlapBegin.Count + OverlapEnd.Count == 0)
            return;
        _inside ??= [];
        now.Clear();
        Colliders.Overlapping(this, now);
        for (var i = _inside.Count - 1; i >= 0 && i < _inside.Count; i--)
        {
            var other = _inside[i];
            if (now.Contains(other))
                continue;
            _inside.RemoveAt(i);
            if (other.Exists)
                OverlapEnd.Raise(other);
        }
        foreach (var other in now)
        {
            // A handler may have switched this collider or the other one off.
            if (!IsActiveAndEnabled || !other.IsActiveAndEnabled || _inside.Contains(other))
                continue;
            _inside.Add(other);
            OverlapBegin.Raise(other);
        }
    }

    /// <summary>Writes the corners in the object's own coordinates.</summary>
    private protected abstract void DrawOutline(List<Vector2> into);
}
