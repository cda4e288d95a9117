using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// The rectangle of an object in a canvas, anchored to points of its parent's rectangle. It places the object's transform. If
/// something else moves the transform, such as a tween, the rectangle follows.
/// </summary>
[Order(-1000)]
public sealed class RectTransform : Component, IAnchored
{
    [Authored] private Vector2 anchorMin = new(0.5f);
    [Authored] private Vector2 anchorMax = new(0.5f);
    [Authored] private Vector2 pivot = new(0.5f);
    [Authored, PerUse] private Vector2 anchoredPosition;
    [Authored] private Vector2 sizeDelta = new(100);

    [PerUse] private Vector2? placedAt; // the last local position that we set or read
    private RectTransform? outer;
    private Transform? outerOf; // the parent to which outer belongs

    /// <summary>The lower left of the two points (0 to 1) in the parent's rectangle to which this one is anchored.</summary>
    public Vector2 AnchorMin { get => anchorMin; set => Set(ref anchorMin, value); }

    /// <summary>The upper right anchor. If it differs from the lower left one, the rectangle stretches with its parent.</summary>
    public Vector2 AnchorMax { get => anchorMax; set => Set(ref anchorMax, value); }

    /// <summary>The point of the rectangle (0 to 1) that is the object's place, around which it rotates and grows.</summary>
    public Vector2 Pivot { get => pivot; set => Set(ref pivot, value); }

    /// <summary>The offset from the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            FollowTransform();
            return anchoredPosition;
        }
        set => Set(ref anchoredPosition, value);
    }

    /// <summary>How much larger the rectangle is than the space between its anchors. If these are a single point, this is its size.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Set(ref sizeDelta, value); }

    public Vector2 Size
    {
        get => Area.Size;
        set => SizeDelta = value - OuterArea.Size * (anchorMax - anchorMin);
    }

    public float Width { get => Size.X; set => Size = Size with { X = value }; }
    public float Height { get => Size.Y; set => Size = Size with { Y = value }; }

    /// <summary>The rectangle, relative to the object's place.</summary>
    public Rect Area => AreaIn(anchorMin == anchorMax ? default : OuterArea);

    /// <summary>The offset from the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The offset from the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => AnchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>Null at the top of a canvas.</summary>
    [Living]
    public RectTransform? Outer
    {
        get
        {
            var parent = Transform.Parent;
            if (ReferenceEquals(parent, outerOf) && (ReferenceEquals(outer, null) || outer.Exists)) return outer;
            outerOf = parent;
            outer = parent == null ? null : parent.Object.Get<RectTransform>();
            return outer;
        }
    }

    private Rect OuterArea => Outer is { } around ? around.Area : default;

    /// <summary>An object's rectangle, which is added if it has none.</summary>
    public static RectTransform Of(SceneObject o)
    {
        var own = o.Get<RectTransform>();
        return own != null ? own : o.Add<RectTransform>();
    }

    /// <summary>Fills the parent's rectangle, with margins.</summary>
    public void Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        FollowTransform();
        (anchorMin, anchorMax) = (Vector2.Zero, Vector2.One);
        SetOffsets(new Vector2(left, bottom), new Vector2(-right, -top));
    }

    /// <summary>Anchors the rectangle to one point of its parent, by the same point of its own.</summary>
    public void Pin(Vector2 point, Vector2 offset, Vector2 size)
    {
        anchorMin = anchorMax = pivot = point;
        (anchoredPosition, sizeDelta) = (offset, size);
        Apply();
    }

    /// <summary>Moves the transform to where the rectangle belongs in its parent's, and returns its own rectangle.</summary>
    internal Rect Settle(in Rect around)
    {
        FollowTransform(around);
        Apply(around);
        return AreaIn(around);
    }

    protected override void OnCreate() => Apply();

    protected override void OnEnable() => Settle(OuterArea);

    private void Set(ref Vector2 field, Vector2 value)
    {
        FollowTransform();
        field = value;
        Apply();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        sizeDelta = max - min;
        anchoredPosition = min + sizeDelta * pivot;
        Apply();
    }

    private void FollowTransform()
    {
        if (placedAt != null) FollowTransform(OuterArea);
    }

    private void FollowTransform(in Rect around)
    {
        if (placedAt is not { } before) return;
        var now = Transform.LocalPosition;
        if (now.X == before.X && now.Y == before.Y) return;
        var moved = new Vector2(now.X, now.Y);
        placedAt = moved;
        anchoredPosition = moved - AnchorPoint(around);
    }

    private void Apply() => Apply(OuterArea);

    private void Apply(in Rect around)
    {
        if (!Object.InScene) return; // a template's transforms stay as they are
        var place = AnchorPoint(around) + anchoredPosition;
        if (placedAt == place) return;
        placedAt = place;
        Transform.LocalPosition = new Vector3(place, Transform.LocalPosition.Z);
    }

    private Vector2 AnchorPoint(in Rect around) =>
        new Vector2(around.X, around.Y) + around.Size * (anchorMin + (anchorMax - anchorMin) * pivot);

    private Rect AreaIn(in Rect around)
    {
        var size = around.Size * (anchorMax - anchorMin) + sizeDelta;
        return new Rect(-pivot.X * size.X, -pivot.Y * size.Y, size.X, size.Y);
    }
}
