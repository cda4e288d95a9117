using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>Lets the player choose the planet of the map.</summary>
public interface PlanetSelectionView : MapWindow
{
    void Close();
    void Configure(PlanetSelection planets);
}
