using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A window with a button on the map. It is created when it is first needed, or earlier if there is time.</summary>
/// <param name="template">Null if the window already exists.</param>
public sealed class MapRoom(Template? template, Func<MapWindow> make)
{
    private MapWindow? window;

    /// <summary>Raised once, when the window has been created and hidden.</summary>
    public Event<MapWindow> Made { get; } = new();

    public void Open() => Make().Open();

    /// <summary>Returns the existing window if it has already been created.</summary>
    public MapWindow Make()
    {
        if (Exists(window)) return window;
        window = make();
        window.StartDisabled();
        Made.Raise(window);
        return window;
    }

    /// <summary>Does the first half of the work: reading the template.</summary>
    public void Read() => _ = template?.Root;
}
