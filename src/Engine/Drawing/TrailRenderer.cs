using System.Numerics;
using System.Runtime.InteropServices;

namespace Quellmarch.Engine.Drawing;

/// <summary>The band that a moving object leaves behind, which fades with its age.</summary>
public sealed class TrailRenderer : Renderer
{
    /// <summary>When off, the existing trail fades and nothing new is added.</summary>
    public bool Emitting = true;

    /// <summary>Seconds of game time until a point of the trail disappears.</summary>
    public float Lifetime = 0.5f;

    public float StartWidth = 10;
    public float EndWidth;
    public Color StartColor = Color.White;
    public Color EndColor = Color.Clear;

    /// <summary>The length of one repetition of the texture; 0 stretches it over the whole trail.</summary>
    public float TileLength;

    /// <summary>The distance between the points that are stored.</summary>
    public float Spacing = 4;

    private readonly List<(Vector2 Place, double Born)> points = []; // the oldest first
    private readonly List<RibbonPoint> drawn = [];
    private readonly Ribbon ribbon = new();

    public Texture? Texture { get; set; }

    public override Rect WorldBounds
    {
        get
        {
            if (points.Count == 0) return default;
            var (low, high) = (points[0].Place, points[0].Place);
            foreach (var (place, _) in points) (low, high) = (Vector2.Min(low, place), Vector2.Max(high, place));
            return Rect.Between(low, high).Grown(Math.Max(StartWidth, EndWidth));
        }
    }

    /// <summary>Removes the trail, for an object that is moved to a new place.</summary>
    public void Clear() => points.Clear();

    protected override void OnDisable() => Clear();

    protected override void OnFrameSettled()
    {
        var old = 0;
        while (old < points.Count && Time.Now - points[old].Born >= Lifetime) old++;
        points.RemoveRange(0, old);
        if (!Emitting) return;

        // The newest point stays with the object until it is far enough from the previous one.
        var shown = Transform.Shown;
        var place = new Vector2(shown.X, shown.Y);
        var isFar = points.Count < 2 || Vector2.Distance(points[^2].Place, place) >= Spacing;
        if (isFar) points.Add((place, Time.Now));
        else points[^1] = (place, Time.Now);
    }

    protected internal override void Draw(DrawList list)
    {
        drawn.Clear();
        for (var i = points.Count - 1; i >= 0; i--)
        {
            var age = Math.Clamp((float)((Time.Now - points[i].Born) / Lifetime), 0, 1);
            var color = Color.Lerp(StartColor, EndColor, age).Premultiplied();
            drawn.Add(new RibbonPoint(points[i].Place, StartWidth + (EndWidth - StartWidth) * age, color));
        }

        ribbon.Draw(list, Texture, CollectionsMarshal.AsSpan(drawn), TileLength);
    }
}
