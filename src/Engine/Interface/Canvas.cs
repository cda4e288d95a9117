using System.Numerics;
using Quellmarch.Engine.Drawing;

namespace Quellmarch.Engine.Interface;

/// <summary>
/// Shows the tree of rectangles, images and texts below it. A canvas inside another one is a separate layer. The pointer only
/// finds canvases with a <see cref="CanvasRaycaster"/>.
/// </summary>
[Order(-1001)]
public sealed class Canvas : Renderer, IOverlay
{
    [Authored] private CanvasMode mode;

    /// <summary>Higher ones are in front, and the pointer checks them first.</summary>
    public int Order;

    /// <summary>
    /// Shows a canvas that isn't on the screen, and finds what the pointer hits. If null, every camera shows it and the main
    /// camera finds hits.
    /// </summary>
    public Camera? Camera;

    private RectTransform? rect;
    private bool isDrawn, isOverlay;
    private double appearedAt;

    public CanvasMode Mode
    {
        get => mode;
        set
        {
            if (mode == value) return;
            mode = value;
            if (!Live) return;
            FitView();
            JoinDrawing();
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

    /// <summary>Whether it is on the screen. An inner canvas follows the one around it.</summary>
    internal bool IsOnScreen => Root.mode == CanvasMode.Screen;

    /// <summary>The area of all its elements, including those beyond its edge.</summary>
    internal Rect Bounds { get; set; }

    internal bool IsRoot => ReferenceEquals(Root, this);

    /// <summary>On the pointers' clock. An inner canvas is as old as the one around it: it may only lift something that was there before.</summary>
    internal double AppearedAt => Root.appearedAt;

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

    internal bool TakesPointer => Visible && Get<CanvasRaycaster>() is { Enabled: true };

    internal bool SharesPresses => Get<CanvasRaycaster>() is { SharesPresses: true };

    /// <summary>Covers the window or the camera's view, if it should.</summary>
    internal void FitView()
    {
        if (mode == CanvasMode.World || !IsRoot) return;
        if (mode == CanvasMode.Screen) Cover(new Rect(0, 0, Screen.Width, Screen.Height));
        else if (Camera != null) Cover(Camera.View);
    }

    /// <summary>Registers the canvas to be drawn by the screen or by cameras. Which of them draws it can change with the canvas around it.</summary>
    internal void JoinDrawing()
    {
        if (isDrawn && isOverlay == IsOnScreen) return;
        LeaveDrawing();
        (isDrawn, isOverlay) = (true, IsOnScreen);
        if (isOverlay) Picture.Add(this);
        else RendererList.Add(this);
    }

    internal override void WentLive()
    {
        appearedAt = Pointers.Now;
        FitView();
        Canvases.Add(this);
        JoinDrawing();
    }

    internal override void WentDown()
    {
        Canvases.Remove(this);
        LeaveDrawing();
    }

    protected override void OnCreate() => FitView();

    private void LeaveDrawing()
    {
        if (!isDrawn) return;
        isDrawn = false;
        if (isOverlay) Picture.Remove(this);
        else RendererList.Remove(this);
    }

    private void Cover(Rect view)
    {
        if (Rect.SizeDelta != view.Size) Rect.SizeDelta = view.Size;
        var place = new Vector2(view.X, view.Y) + view.Size * Rect.Pivot;
        Transform.Position = new Vector3(place, Transform.Position.Z);
    }
}

public enum CanvasMode
{
    /// <summary>Covers the window, in front of everything else, in reference pixels.</summary>
    Screen,

    /// <summary>Has its own size and place among the sprites.</summary>
    World,

    /// <summary>Is among the sprites too, but covers its camera's view.</summary>
    View,
}
