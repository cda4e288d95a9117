using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Shows which part of a list is visible, and moves the list when it is pressed or dragged. Its thumb moves along its right edge, and
/// disappears while everything is visible.
/// </summary>
public sealed class ScrollBar : Component, IPointerPress, IPointerDrag, IPointerScroll
{
    public ScrollView View;
    public Image Thumb;

    private const float Margin = 6; // to the ends of the bar
    private const float Width = 8;
    private const float Least = 0.1f; // share of the bar's height

    private float size, low; // of the thumb, as shares of the bar's height
    private float grip; // how far above the thumb's lower end the pointer holds it

    void IPointerPress.OnPointerDown(PointerEvent pointer)
    {
        var at = GetHeight(pointer);
        grip = at >= low && at <= low + size ? at - low : size / 2; // beside the thumb, its middle comes to the pointer
        Follow(pointer);
    }

    void IPointerPress.OnPointerUp(PointerEvent pointer) { }

    void IPointerDrag.OnBeginDrag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.OnDrag(PointerEvent pointer) => Follow(pointer);

    void IPointerDrag.OnEndDrag(PointerEvent pointer) { }

    void IPointerScroll.OnScroll(PointerEvent pointer) => ((IPointerScroll)View).OnScroll(pointer);

    protected override void OnLateFrame()
    {
        if (View == null || View.Content == null) return;
        var share = RectTransform.Of(View.Object).Area.Height / Math.Max(View.Content.Area.Height, 1);
        Thumb.Enabled = Get<Image>()!.TakesPointer = share < 1;
        size = Math.Clamp(share, Least, 1);
        low = Math.Clamp(View.NormalizedPosition.Y, 0, 1) * (1 - size);
        (Thumb.Rect.AnchorMin, Thumb.Rect.AnchorMax) = (new Vector2(1, low), new Vector2(1, low + size));
        (Thumb.Rect.OffsetMin, Thumb.Rect.OffsetMax) = (new Vector2(-Margin - Width, Margin), new Vector2(-Margin, -Margin));
    }

    private void Follow(PointerEvent pointer)
    {
        if (size < 1) View.NormalizedPosition = View.NormalizedPosition with { Y = Math.Clamp((GetHeight(pointer) - grip) / (1 - size), 0, 1) };
    }

    /// <summary>As a share of the bar's height.</summary>
    private float GetHeight(PointerEvent pointer)
    {
        if (!Matrix3x2.Invert(Transform.Matrix, out var back)) return 0;
        var area = RectTransform.Of(Object).Area;
        return (Vector2.Transform(pointer.WorldPosition, back).Y - area.Y) / area.Height;
    }
}
