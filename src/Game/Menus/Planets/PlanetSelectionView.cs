using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The window in which the player selects a planet.</summary>
public interface PlanetSelectionView : MapWindow
{
    void Close();
    void Configure(PlanetSelection planets);
}
