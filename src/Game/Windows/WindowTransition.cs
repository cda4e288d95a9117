using Quellmarch.Engine;

namespace Quellmarch.Windows;

/// <summary>How a window comes and goes. Who asked is told once, when the movement has ended.</summary>
public interface WindowTransition : IEngineObject
{
    void Open(Action<WindowTransition>? completed = null);
    void Close(Action<WindowTransition>? completed = null);
}
