using Quellmarch.Engine;
using Quellmarch.Engine.Drawing;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Menus;

/// <summary>Spreads the tree over the whole width of a desktop window, whose shape the player may change at any time.</summary>
public sealed class StandaloneUpgradesViewAdapter : Component
{
    public RectTransform scrollViewContent = null!;

    /// <summary>How much of the window's width it leaves free.</summary>
    public float scrollViewPadding = 405;

    public void Fit()
    {
        var width = Screen.Width - scrollViewPadding;
        if (scrollViewContent.Width != width) scrollViewContent.Width = width;
    }

    protected override void OnCreate() => Fit();

    protected override void OnFrame() => Fit();
}
