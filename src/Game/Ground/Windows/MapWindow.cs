namespace Quellmarch.Windows;

/// <summary>A window that a button on the campaign map opens.</summary>
public interface MapWindow : IEngineObject
{
    Event<WindowViewScript> EventWindowOpen { get; }
    Event<WindowViewScript> EventWindowClosed { get; }

    void Open();
    void StartDisabled();
}
