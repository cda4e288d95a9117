using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The window with the upgrades as seen by the campaign map.</summary>
public interface UpgradesView : MapWindow
{
    void Close();
}
