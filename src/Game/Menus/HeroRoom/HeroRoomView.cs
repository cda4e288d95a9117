using Quellmarch.Windows;

namespace Quellmarch.Menus;

/// <summary>The window in which the player selects and trains heroes.</summary>
public interface HeroRoomView : MapWindow
{
    void Close();
}
