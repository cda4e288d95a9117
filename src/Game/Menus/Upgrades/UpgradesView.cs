using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The tree of upgrades, as the campaign map knows it.</summary>
public interface UpgradesView : MapWindow
{
    void Close();
}
