using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>A part of a window that its tutorial points out. Meanwhile it is in front of the tutorial and can still be used.</summary>
public sealed class TutorialViewElement : Component
{
    private const int OverTutorial = 3; // added to the window's own order

    // These are only set while the element is highlighted.
    private Canvas? canvas;
    private int? formerOrder; // of a canvas that the object had already
    private CanvasRaycaster? graphicRaycaster; // only if the object had none

    public bool IsHighlighted { get; private set; }

    public void Highlight()
    {
        if (IsHighlighted) return;
        IsHighlighted = true;
        canvas = Get<Canvas>();
        if (canvas == null) canvas = Object.Add<Canvas>();
        else formerOrder = canvas.Order;
        canvas.Order = UtilsUI.OrderOf(Object) + OverTutorial;
        if (Get<CanvasRaycaster>() == null) graphicRaycaster = Object.Add<CanvasRaycaster>();
    }

    public void Unhighlight()
    {
        IsHighlighted = false;
        if (graphicRaycaster != null) graphicRaycaster.Destroy();
        if (canvas != null)
        {
            if (formerOrder is { } order) canvas.Order = order;
            else canvas.Destroy();
        }
        (canvas, formerOrder, graphicRaycaster) = (null, null, null);
    }
}
