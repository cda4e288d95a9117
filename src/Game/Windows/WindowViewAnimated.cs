using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>A window that comes and goes with a movement.</summary>
public class WindowViewAnimated : WindowViewScript
{
    [Authored] private WindowTransitionAnimatorImpl? _windowTransition;

    public override void OpenWindow()
    {
        base.OpenWindow();
        if (_windowTransition != null) _windowTransition.Open();
    }

    public override void Close()
    {
        if (_windowTransition != null) _windowTransition.Close(_ => HideWindow());
        else HideWindow();
    }
}
