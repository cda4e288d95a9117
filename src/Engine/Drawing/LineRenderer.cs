using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>A line through points.</summary>
public sealed class LineRenderer : Renderer
{
    public float StartWidth = 1;
    public float EndWidth = 1;
    public Color StartColor = Color.White;
    public Color EndColor = Color.White;

    /// <summary>Length of one repetition of the texture; 0 stretches it over the whole line.</summary>
    public float TileLength;

    /// <summary>Points are relative to the object's place instead of the world's origin.</summary>
    public bool IsLocal;

    private readonly List<Vector2> points = [];
    private readonly List<RibbonPoint> drawn = [];
    private readonly Ribbon ribbon = new();

    public Texture? Texture { get; set; }

    /// <summary>New points are at the origin.</summary>
    public int Count
    {
        get => points.Count;
        set => CollectionsMarshal.SetCount(points, value);
    }

    public override Rect WorldBounds
    {
        get
        {
            if (points.Count == 0) return default;
            var (low, high) = (points[0], points[0]);
            foreach (var point in points) (low, high) = (Vector2.Min(low, point), Vector2.Max(high, point));
            var bounds = Rect.Between(low, high).Grown(Math.Max(StartWidth, EndWidth));
            return IsLocal ? bounds.Moved(Transform.ShownMatrix) : bounds;
        }
    }

    public Vector2 Point(int index) => points[index];

    public void SetPoint(int index, Vector2 place) => points[index] = place;

    protected internal override void Draw(DrawList list)
    {
        drawn.Clear();
        var place = IsLocal ? Transform.ShownMatrix : Matrix3x2.Identity;
        for (var i = 0; i < points.Count; i++)
        {
            var t = points.Count > 1 ? (float)i / (points.Count - 1) : 0;
            var color = Color.Lerp(StartColor, EndColor, t).Premultiplied();
            drawn.Add(new RibbonPoint(Vector2.Transform(points[i], place), StartWidth + (EndWidth - StartWidth) * t, color));
        }

        ribbon.Draw(list, Texture, CollectionsMarshal.AsSpan(drawn), TileLength);
    }
}
