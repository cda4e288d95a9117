using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>A window that comes and goes with a movement.</summary>
public class WindowViewAnimated : WindowViewScript
{
    [Authored] private WindowTransitionAnimatorImpl? windowTransition;

    public override void OpenWindow()
    {
        base.OpenWindow();
        if (windowTransition != null) windowTransition.Open();
    }

    public override void Close()
    {
        if (windowTransition != null) windowTransition.Close(_ => HideWindow());
        else HideWindow();
    }
}
