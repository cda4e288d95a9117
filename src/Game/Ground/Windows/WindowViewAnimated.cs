namespace Quellmarch.Windows;

/// <summary>A window with an opening and a closing animation.</summary>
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
