using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>All windows with a button over the map. Without its window a button stays away.</summary>
public sealed record MapWindows
{
    public MapWindow? HeroRoom { get; init; }
    public MapWindow? Upgrades { get; init; }
    public MapWindow? Store { get; init; }
    public MapWindow? Achievements { get; init; }
    public MapWindow? Settings { get; init; }
    public MapWindow? PlanetSelection { get; init; }
    public AlternativeModeController? AlternativeModes { get; init; }

    public IEnumerable<MapWindow> All =>
        new[] { HeroRoom, Upgrades, Store, Settings, Achievements, PlanetSelection, AlternativeModes }.OfType<MapWindow>();
}
