using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Moves content that is larger than its own rectangle, by dragging or with the wheel. A <see cref="Mask"/> on the same object
/// hides the rest.
/// </summary>
public sealed class ScrollView : Component, IPointerDrag, IPointerScroll
{
    public RectTransform Content;
    public bool Horizontal;
    public bool Vertical = true;

    /// <summary>How far one notch of the wheel moves the content, in units.</summary>
    public float WheelStep = 60;

    /// <summary>The share of its speed that released content keeps after a second; 0 stops it immediately.</summary>
    public float Glide = 0.1f;

    // Beyond its ends, the content follows the pointer only partly, and comes back at this speed (share of the distance per second).
    private const float Resistance = 0.4f;
    private const float Return = 12;
    private const float Still = 5; // units per second

    private bool isDragged;
    private Vector2 moved; // by the pointer, in this frame

    /// <summary>Raised when the content has moved.</summary>
    public Event Scrolled { get; } = new();

    /// <summary>Units per second.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>0 is the left and lower end, 1 the right and upper end.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (low, high) = Limits();
            return new Vector2(Share(Content.Transform.LocalPosition.X, high.X, low.X), Share(Content.Transform.LocalPosition.Y, high.Y, low.Y));

            static float Share(float at, float from, float to) => from == to ? 0 : (at - from) / (to - from);
        }
        set
        {
            var (low, high) = Limits();
            Velocity = Vector2.Zero;
            MoveTo(high + (low - high) * value);
        }
    }

    void IPointerDrag.OnBeginDrag(PointerEvent pointer)
    {
        isDragged = true;
        Velocity = Vector2.Zero;
    }

    void IPointerDrag.OnDrag(PointerEvent pointer)
    {
        var scale = Transform.WorldScale;
        var by = pointer.WorldDelta / new Vector2(scale.X, scale.Y);
        moved += by;
        var excess = Excess();
        MoveBy(new Vector2(excess.X * by.X > 0 ? by.X * Resistance : by.X, excess.Y * by.Y > 0 ? by.Y * Resistance : by.Y));
    }

    void IPointerDrag.OnEndDrag(PointerEvent pointer) => isDragged = false;

    void IPointerScroll.OnScroll(PointerEvent pointer)
    {
        Velocity = Vector2.Zero;
        MoveBy(Vertical ? new Vector2(0, -pointer.Scroll * WheelStep) : new Vector2(pointer.Scroll * WheelStep, 0));
        MoveBy(-Excess());
    }

    protected override void OnLateFrame()
    {
        var seconds = Time.UnscaledDelta; // menus scroll while the game is paused
        if (Content == null || seconds <= 0) return;
        if (isDragged)
        {
            Velocity = Vector2.Lerp(Velocity, moved / seconds, 0.5f);
            moved = Vector2.Zero;
            return;
        }

        Velocity *= MathF.Pow(Glide, seconds);
        if (Velocity.LengthSquared() < Still * Still) Velocity = Vector2.Zero;
        var excess = Excess();
        if (excess.X != 0) Velocity = Velocity with { X = 0 };
        if (excess.Y != 0) Velocity = Velocity with { Y = 0 };
        var back = excess.LengthSquared() < 0.1f ? excess : excess * Math.Min(Return * seconds, 1);
        if (Velocity != Vector2.Zero || back != Vector2.Zero) MoveBy(Velocity * seconds - back);
    }

    protected override void OnDisable()
    {
        isDragged = false;
        Velocity = moved = Vector2.Zero;
    }

    private void MoveBy(Vector2 by)
    {
        var place = Content.Transform.LocalPosition;
        MoveTo(new Vector2(place.X, place.Y) + by);
    }

    private void MoveTo(Vector2 to)
    {
        var place = Content.Transform.LocalPosition;
        var next = new Vector3(Horizontal ? to.X : place.X, Vertical ? to.Y : place.Y, place.Z);
        if (next == place) return;
        Content.Transform.LocalPosition = next;
        Scrolled.Raise();
    }

    /// <summary>How far the content is beyond its ends.</summary>
    private Vector2 Excess()
    {
        var (low, high) = Limits();
        var place = Content.Transform.LocalPosition;
        var at = new Vector2(place.X, place.Y);
        var excess = at - Vector2.Min(Vector2.Max(at, low), high);
        return new Vector2(Horizontal ? excess.X : 0, Vertical ? excess.Y : 0);
    }

    /// <summary>The content's lowest and highest positions. Content smaller than the view stays at its upper left.</summary>
    private (Vector2 Low, Vector2 High) Limits()
    {
        var view = RectTransform.Of(Object).Area;
        var content = Content.Area;
        var scale = new Vector2(Content.Transform.LocalScale.X, Content.Transform.LocalScale.Y);
        var atLowerLeft = new Vector2(view.X, view.Y) - new Vector2(content.X, content.Y) * scale;
        var atUpperRight = new Vector2(view.Right, view.Top) - new Vector2(content.Right, content.Top) * scale;
        return (new Vector2(Math.Min(atUpperRight.X, atLowerLeft.X), atUpperRight.Y), new Vector2(atLowerLeft.X, Math.Max(atLowerLeft.Y, atUpperRight.Y)));
    }
}
