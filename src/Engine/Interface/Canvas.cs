using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Shows the tree of rectangles, images and texts below it: on the screen over everything else, where it covers the window
/// and counts in reference pixels, or in the world among the sprites. One canvas in another is a layer of its own.
/// </summary>
[Order(-1001)]
public sealed class Canvas : Renderer, IOverlay
{
    [Authored] private CanvasMode mode;

    /// <summary>Higher ones lie in front and are asked first by the pointer.</summary>
    public int Order;

    /// <summary>Its buttons and other elements can be hit. Off, the pointer goes through.</summary>
    public bool TakesPointer = true;

    /// <summary>Shows a canvas in the world and finds what the pointer hits; null lets every camera show it and the main one find.</summary>
    public Camera? Camera;

    private RectTransform? rect;
    private bool isOverlay;

    public CanvasMode Mode
    {
        get => mode;
        set
        {
            if (mode == value) return;
            mode = value;
            if (!Live) return;
            Leave();
            Join();
        }
    }

    public RectTransform Rect
    {
        get
        {
            if (rect == null) rect = RectTransform.Of(Object);
            return rect;
        }
    }

    public override Rect WorldBounds => Bounds;

    /// <summary>The camera through which the pointer reaches a canvas in the world.</summary>
    public Camera? EventCamera => Root.Camera != null ? Root.Camera : Picture.MainCamera;

    int IOverlay.Order => Order;

    /// <summary>Whether it lies on the screen; a canvas in another goes with that.</summary>
    internal bool IsOnScreen => Root.mode == CanvasMode.Screen;

    /// <summary>Around all its elements; those that hang over its edge count too.</summary>
    internal Rect Bounds { get; set; }

    internal bool IsRoot => ReferenceEquals(Root, this);

    private Canvas Root
    {
        get
        {
            var root = this;
            for (var t = Transform.Parent; !ReferenceEquals(t, null); t = t.Parent)
                if (t.Object.Get<Canvas>() is Canvas around) root = around;
            return root;
        }
    }

    void IOverlay.Draw(DrawList list)
    {
        if (Visible) CanvasPainter.Paint(this, list);
    }

    protected internal override void Draw(DrawList list)
    {
        if (Root.Camera == null || ReferenceEquals(Root.Camera.List, list)) CanvasPainter.Paint(this, list);
    }

    /// <summary>A canvas on the screen covers the window.</summary>
    internal void FitScreen()
    {
        if (mode != CanvasMode.Screen || !IsRoot) return;
        var size = new Vector2(Screen.Width, Screen.Height);
        if (Rect.SizeDelta != size) Rect.SizeDelta = size;
        var middle = size * Rect.Pivot;
        if (Rect.AnchoredPosition != middle) Rect.AnchoredPosition = middle;
    }

    internal override void WentLive() => Join();

    internal override void WentDown() => Leave();

    protected override void OnCreate() => FitScreen();

    private void Join()
    {
        FitScreen();
        Canvases.Add(this);
        isOverlay = IsOnScreen;
        if (isOverlay) Picture.Add(this);
        else RendererList.Add(this);
    }

    private void Leave()
    {
        Canvases.Remove(this);
        if (isOverlay) Picture.Remove(this);
        else RendererList.Remove(this);
    }
}

public enum CanvasMode
{
    Screen,
    World,
}
