using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Extends the tree to the full width of a desktop window, which the player can resize at any time.</summary>
public sealed class StandaloneUpgradesViewAdapter : Component
{
    public RectTransform scrollViewContent = null!;

    /// <summary>The part of the window's width that stays free.</summary>
    public float scrollViewPadding = 405;

    public void Fit()
    {
        var width = Screen.Width - scrollViewPadding;
        if (scrollViewContent.Width != width) scrollViewContent.Width = width;
    }

    protected override void OnCreate() => Fit();

    protected override void OnFrame() => Fit();
}
