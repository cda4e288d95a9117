using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;
using Quellmarch.Engine.Sprites;

namespace Quellmarch.Windows;

/// <summary>Makes the picture on the same object cover the window, whatever its shape. The parts outside need no memory.</summary>
[Requires(typeof(PackedPicture))]
public sealed class FillsWindow : Component
{
    /// <summary>The size of the central part that is always visible, in pixels. The rest is only shown if there is room.</summary>
    public Vector2 core;

    protected override void OnEnable() => Fit();

    // The player can resize the window at any time.
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var picture = Get<PackedPicture>()!;
        var size = picture.Size;
        if (size == default || core.X <= 0 || core.Y <= 0) return;
        var window = new Vector2(Screen.Width, Screen.Height);
        var whole = Math.Min(window.X / core.X, window.Y / core.Y);
        var scale = Math.Max(whole, Math.Max(window.X / size.X, window.Y / size.Y));
        var place = Get<RectTransform>()!;
        place.SizeDelta = size * scale;

        // It is anchored to the window at its pivot.
        var seen = Vector2.Min(window / scale, size);
        var corner = (size - seen) * new Vector2(place.Pivot.X, 1 - place.Pivot.Y);
        var (left, top) = ((int)corner.X, (int)corner.Y);
        var end = Vector2.Min(corner + seen + Vector2.One, size);
        picture.Keep(new PixelRect(left, top, (int)end.X - left, (int)end.Y - top));
    }
}
