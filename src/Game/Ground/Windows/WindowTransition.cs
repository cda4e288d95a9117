namespace Quellmarch.Windows;

/// <summary>The opening and closing animation of a window. The caller is told once, at the end of the animation.</summary>
public interface WindowTransition : IEngineObject
{
    void Open(Action<WindowTransition>? completed = null);
    void Close(Action<WindowTransition>? completed = null);
}
