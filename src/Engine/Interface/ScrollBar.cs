using System.Numerics;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Shows which part of a list is visible. Its rectangle moves along the right edge of its
/// parent, and disappears while everything is visible.
/// </summary>
public sealed class ScrollBar : Component
{
    public ScrollView View;

    private const float Margin = 6; // to the ends of the parent
    private const float Width = 8;
    private const float Least = 0.1f; // share of the parent's height

    protected override void OnLateFrame()
    {
        if (View == null || View.Content == null) return;
        var share = RectTransform.Of(View.Object).Area.Height / Math.Max(View.Content.Area.Height, 1);
        var image = Get<Image>()!;
        image.Enabled = share < 1;
        var size = Math.Clamp(share, Least, 1);
        var low = Math.Clamp(View.NormalizedPosition.Y, 0, 1) * (1 - size);
        (image.Rect.AnchorMin, image.Rect.AnchorMax) = (new Vector2(1, low), new Vector2(1, low + size));
        (image.Rect.OffsetMin, image.Rect.OffsetMax) = (new Vector2(-Margin - Width, Margin), new Vector2(-Margin, -Margin));
    }
}
