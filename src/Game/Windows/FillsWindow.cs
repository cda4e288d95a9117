using System.Numerics;
using Quellmarch.Engine;
using Quellmarch.Engine.Content;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>Lets the picture beside it cover the window, whatever its shape.</summary>
[Requires(typeof(PackedPicture))]
public sealed class FillsWindow : Component
{
    /// <summary>So many pixels of the picture are always seen; the rest only where there is room.</summary>
    public Vector2 core;

    protected override void OnEnable() => Fit();

    // The player may draw the window to any shape.
    protected override void OnFrame() => Fit();

    private void Fit()
    {
        var size = Get<PackedPicture>()!.Size;
        if (size == default || core.X <= 0 || core.Y <= 0) return;
        var whole = Math.Min(Screen.Width / core.X, Screen.Height / core.Y);
        Get<RectTransform>()!.SizeDelta = size * Math.Max(whole, Math.Max(Screen.Width / size.X, Screen.Height / size.Y));
    }
}
