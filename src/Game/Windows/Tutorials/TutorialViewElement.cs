using Quellmarch.Engine;
using Quellmarch.Engine.Interface;

namespace Quellmarch.Windows;

/// <summary>A part of a window at which its tutorial points: meanwhile it lies over the tutorial, and can still be used.</summary>
public sealed class TutorialViewElement : Component
{
    private const int OverTutorial = 3; // from the window's own order

    private Canvas? canvas; // both only while it is highlighted, and only if the object had none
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
