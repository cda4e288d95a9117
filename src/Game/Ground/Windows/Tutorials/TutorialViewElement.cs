using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>A part of a window that its tutorial points out. Meanwhile it is in front of the tutorial and can still be used.</summary>
public sealed class TutorialViewElement : Component
{
    private const int OverTutorial = 3; // added to the window's own order

    private Canvas? canvas; // only set while the element is highlighted, and only if the object had none
    private CanvasRaycaster? graphicRaycaster;

    public bool IsHighlighted { get; private set; }

    public void Highlight()
    {
        IsHighlighted = true;
        if (Get<Canvas>() == null)
        {
            canvas = Object.Add<Canvas>();
            canvas.Order = UtilsUI.OrderOf(Object) + OverTutorial;
        }
        if (Get<CanvasRaycaster>() == null) graphicRaycaster = Object.Add<CanvasRaycaster>();
    }

    public void Unhighlight()
    {
        IsHighlighted = false;
        if (graphicRaycaster != null) graphicRaycaster.Destroy();
        if (canvas != null) canvas.Destroy();
        (canvas, graphicRaycaster) = (null, null);
    }
}
