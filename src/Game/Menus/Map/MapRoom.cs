using Quellmarch.Engine;
using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>A window with a button over the map. It is made when it is first wanted, or before when there is time.</summary>
/// <param name="template">Null when somebody else has made the window.</param>
public sealed class MapRoom(Template? template, Func<MapWindow> make)
{
    private MapWindow? window;

    /// <summary>Raised once, when the window has been made and hidden.</summary>
    public Event<MapWindow> Made { get; } = new();

    public void Open() => Make().Open();

    /// <summary>Does nothing when it has been made.</summary>
    public MapWindow Make()
    {
        if (Exists(window)) return window;
        window = make();
        window.StartDisabled();
        Made.Raise(window);
        return window;
    }

    /// <summary>The first half of the work.</summary>
    public void Read() => _ = template?.Root;
}
